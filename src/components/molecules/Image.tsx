import { View } from 'react-native';
import {
  ImageWithCacheAndProgressive,
  type ImageWithCacheAndProgressiveProps,
} from './ImageWithCacheAndProgressive';

export interface ImageProps extends ImageWithCacheAndProgressiveProps {
  nativeID?: string;
}

/** The app's picture view. */
export function Image({ nativeID, type = 'png', ...rest }: ImageProps) {
  return (
    <View nativeID={nativeID}>
      <ImageWithCacheAndProgressive {...rest} type={type} />
    </View>
  );
}
