import { Circle, G, Path, type GProps } from '@/platform/drawing';
import { ink } from './palette';

export interface PortraitProps extends GProps {
  skin?: string;
  hair?: string;
  clothes?: string;
  /** With a white coat and a stethoscope. */
  isPractitioner?: boolean;
}

/** Head and shoulders, 100 wide and 110 high. */
export function Portrait({
  skin = ink.skin,
  hair = ink.night,
  clothes = ink.pink,
  isPractitioner,
  ...rest
}: PortraitProps) {
  return (
    <G {...rest}>
      <Path d="M24 44C20 12 40 2 54 4C76 4 82 22 77 46C76 58 70 62 66 62H34C28 60 25 54 24 44Z" fill={hair} />
      <Path d="M41 56H59V76H41Z" fill={skin} />
      <Path
        d="M4 110C6 84 22 74 41 72C44 80 56 80 59 72C78 74 94 84 96 110Z"
        fill={isPractitioner ? ink.paper : clothes}
      />
      {isPractitioner ? (
        <>
          <Path d="M39 72L50 94L61 72C57 80 43 80 39 72Z" fill={ink.teal} />
          <Path
            d="M30 75C28 92 34 100 42 100M70 75V90"
            fill="none"
            stroke={ink.night}
            strokeWidth={3.5}
            strokeLinecap="round"
          />
          <Circle cx={70} cy={95} r={5} fill={ink.pink} />
        </>
      ) : null}
      <Path d="M32 36C32 22 68 22 68 36V46C68 70 32 70 32 46Z" fill={skin} />
      <Path d="M31 40C30 20 42 14 52 14C64 14 70 22 69 40C64 34 60 30 57 25C50 33 40 35 31 40Z" fill={hair} />
      <Circle cx={42} cy={44} r={2} fill={ink.night} />
      <Circle cx={58} cy={44} r={2} fill={ink.night} />
      <Path
        d="M45 53C48 56 52 56 55 53"
        fill="none"
        stroke={ink.night}
        strokeWidth={2}
        strokeLinecap="round"
      />
    </G>
  );
}
