import { Rect, Svg, type SvgProps } from '@/platform/drawing';

interface CategoryPictureProps extends SvgProps {
  background: string;
  backgroundOpacity?: number;
}

/** The ground that the pictures of the categories are drawn on. The category's name stands beside them. */
export const CategoryPicture = ({
  background,
  backgroundOpacity,
  children,
  ...props
}: CategoryPictureProps) => (
  <Svg viewBox="0 0 168 90" width={168} height={90} aria-hidden {...props}>
    <Rect width={168} height={90} fill={background} opacity={backgroundOpacity} />
    {children}
  </Svg>
);
