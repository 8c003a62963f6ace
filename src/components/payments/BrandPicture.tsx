/*
 * Draws a 30 by 19 card sign for a brand name. The name, in lower case, picks a background and a
 * drawing from a table; the background fills a rounded frame and the drawing lies on top.
 */
import { Circle, Path, Rect, Svg, Text } from '@/platform/drawing';
import { ink } from '@/assets/illustrations/palette';

/**
 * x 15 is the middle of the 30-unit width, and the middle anchor centres the letters there
 * whatever their number.
 */
const lettering = (letters: string, color: string) => (
  <Text
    x={15}
    y={12.7}
    fontSize={8.5}
    fontWeight="bold"
    fontFamily="sans-serif"
    textAnchor="middle"
    fill={color}
  >
    {letters}
  </Text>
);

/**
 * Built once at load and shared between renders. Keys must be lower case to be found.
 */
const pictures = {
  visa: { background: ink.paper, drawing: lettering('VISA', '#1A1F71') },
  amex: { background: '#2E77BC', drawing: lettering('AMEX', ink.paper) },
  mastercard: {
    background: ink.paper,
    drawing: (
      <>
        <Circle cx={12} cy={9.5} r={5.5} fill="#EB001B" />
        <Circle cx={18} cy={9.5} r={5.5} fill="#F79E1B" fillOpacity={0.9} />
      </>
    ),
  },
  unknown: {
    background: ink.mist,
    drawing: <Path d="M1 5H29V8.5H1ZM4 13H13" fill={ink.deep} stroke={ink.deep} />,
  },
};

/** The card's brand at a glance; its name stands beside it. */
export function BrandPicture({ brand }: { brand?: string }) {
  const key = brand?.toLowerCase() ?? '';
  // 'Visa' finds `visa`, while a missing brand becomes '' and falls to `unknown`. The own-key
  // check matters for a name such as 'constructor', which a plain lookup would find on the
  // prototype.
  const { background, drawing } = Object.hasOwn(pictures, key)
    ? pictures[key as keyof typeof pictures]
    : pictures.unknown;
  return (
    <Svg width={30} height={19} viewBox="0 0 30 19" aria-hidden>
      <Rect x={0.5} y={0.5} width={29} height={18} rx={3} fill={background} stroke={ink.haze} />
      {drawing}
    </Svg>
  );
}
