import { useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Icon } from '@/components/atoms/Icon';
import { Spinner } from '@/components/atoms/Spinner';
import { ViewCenter } from '@/components/atoms/ViewCenter';
import { useCipherDecryptFile, type ImageSource } from '@/hooks/useCipherDecryptFile';
import { isOwnAddress } from '@/services/fileCache';
import { colors } from '@/theme/colors';

export interface ImageWithCacheAndProgressiveProps extends Omit<
  ComponentProps<typeof Animated.Image>,
  'source' | 'onError'
> {
  source?: ImageSource;
  /** Shown in place of anything that isn't on a server. */
  defaultImage?: ImageSource | false;
  /** The extension of the local copy. */
  type?: string;
  /** Called when what was fetched is no picture. */
  onError?: () => void;
}

/** For the view that loads the address itself, as no copy could be had. */
const withoutForeignLogin = (source?: ImageSource): ImageSource | undefined =>
  typeof source === 'object' && !isOwnAddress(source.uri ?? '') ? { ...source, headers: undefined } : source;

/** A picture from its local copy, under a spinner until that is there. */
export function ImageWithCacheAndProgressive({
  source: given,
  defaultImage = false,
  type,
  style,
  onError,
  ...rest
}: ImageWithCacheAndProgressiveProps) {
  const { source, isLoading, failed } = useCipherDecryptFile(given, defaultImage, { type });
  const shown = failed ? withoutForeignLogin(given) : source;
  const address = typeof shown === 'object' ? shown.uri : undefined;
  const [brokenAddress, setBrokenAddress] = useState<string>();
  const isBroken = !!address && address === brokenAddress;
  return (
    <View>
      {isLoading ? (
        <View style={[StyleSheet.absoluteFill, styles.above]}>
          <ViewCenter>
            <Spinner size="small" color={colors.grey} />
          </ViewCenter>
        </View>
      ) : null}
      <Animated.Image
        {...rest}
        source={isBroken ? defaultImage || undefined : shown}
        onError={() => {
          setBrokenAddress(address);
          onError?.();
        }}
        style={[style, isLoading && styles.hidden]}
      />
      {isBroken && !defaultImage ? (
        <View style={[StyleSheet.absoluteFill, styles.missing]}>
          <Icon name="image-outline" size={24} color={colors.textGray} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  above: { zIndex: 1 },
  hidden: { opacity: 0 },
  missing: { alignItems: 'center', justifyContent: 'center' },
});
