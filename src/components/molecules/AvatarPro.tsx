// Only the gallery uses this file.
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { useImageHeader } from '@/hooks/useImageHeader';
import { getAppProAvatarURL } from '@/services/pictures';
import { randomColorsArray } from '@/theme/colors';
import { Badge } from './Badge';
import { Image } from './Image';

export interface AvatarProProps {
  user?: { userProInformation?: { firstName?: string } };
  /** The stored picture; without one, the initial is shown. */
  s3id?: string;
  style?: StyleProp<ViewStyle & ImageStyle>;
  sizeBadge?: number;
}

export function AvatarPro({ user, s3id, style, sizeBadge = 25 }: AvatarProProps) {
  const { headers } = useImageHeader();
  if (s3id) {
    return (
      <Image
        source={{ uri: getAppProAvatarURL(s3id), headers }}
        resizeMode="cover"
        style={[{ width: 30, height: 30, borderRadius: 15 }, style]}
      />
    );
  }
  const initial = user?.userProInformation?.firstName?.charAt(0) ?? '';
  return <Badge value={initial} color={randomColorsArray[3]} size={sizeBadge} style={style} />;
}
