import { useState } from 'react';
import { Image, StyleSheet, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';
import { getAvatarURL, getDefaultImage } from '@/services/pictures';
import { colors } from '@/theme/colors';

export interface AvatarProPatProps {
  /** The stored picture's id. */
  source?: string | null;
  /** A card's type, in capitals or not. */
  type?: string;
  /** Shown without a picture, in place of the one that belongs to the type. */
  standIn?: ImageSourcePropType;
  style?: StyleProp<ImageStyle>;
}

/**
 * The round picture of a practitioner or centre. These pictures are public and many: the system's own view loads and
 * keeps them at less cost than the one for patients' files.
 */
export function AvatarProPat({ source, type, standIn, style }: AvatarProPatProps) {
  const uri = getAvatarURL(source);
  const [failedUri, setFailedUri] = useState<string>();
  const isStored = uri !== '' && uri !== failedUri;
  return (
    <Image
      source={isStored ? { uri } : (standIn ?? getDefaultImage(type?.toLowerCase()))}
      resizeMode="cover"
      onError={() => setFailedUri(uri)}
      style={[styles.picture, style]}
    />
  );
}

const styles = StyleSheet.create({
  picture: { width: 60, height: 60, borderRadius: 30, backgroundColor: colors.lightBlue },
});
