import type { Ref } from 'react';
import {
  ScrollView as PlatformScrollView,
  type ScrollViewProps as PlatformScrollViewProps,
} from 'react-native';

export interface ScrollViewProps extends PlatformScrollViewProps {
  ref?: Ref<PlatformScrollView>;
}

export function ScrollView(props: ScrollViewProps) {
  return (
    <PlatformScrollView
      showsVerticalScrollIndicator={false}
      showsHorizontalScrollIndicator={false}
      nestedScrollEnabled
      {...props}
    />
  );
}
