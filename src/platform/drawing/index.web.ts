import type { ComponentType, ReactElement } from 'react';
// @ts-expect-error Part of the browser's side alone, so the types don't know it.
import { unstable_createElement } from 'react-native';
import type {
  CircleProps,
  ClipPathProps,
  GProps,
  LinearGradientProps,
  PathProps,
  RectProps,
  StopProps,
  SvgProps,
  TextProps,
} from 'react-native-svg';

const createElement = unstable_createElement as (tag: string, props: object) => ReactElement;

/** A browser knows these shapes itself; the phones' library would only translate them, and delay the first screen. */
const shape =
  <Props extends object>(tag: string): ComponentType<Props> =>
  (props) =>
    createElement(tag, props);

export const Circle = shape<CircleProps>('circle');
export const ClipPath = shape<ClipPathProps>('clipPath');
export const Defs = shape('defs');
export const G = shape<GProps>('g');
export const LinearGradient = shape<LinearGradientProps>('linearGradient');
export const Path = shape<PathProps>('path');
export const Rect = shape<RectProps>('rect');
export const Stop = shape<StopProps>('stop');
export const Svg = shape<SvgProps>('svg');
export const Text = shape<TextProps>('text');
export type { GProps, SvgProps };
