import { Circle, Path, Rect, type SvgProps } from '@/platform/drawing';
import { Illustration } from './Illustration';
import { ink } from './palette';
import { Portrait } from './Portrait';

/** A patient and a practitioner who talk to each other. For coloured screens. */
export function HomeGreeting(props: SvgProps) {
  return (
    <Illustration {...props}>
      <Circle cx={160} cy={134} r={118} fill={ink.paper} opacity={0.16} />
      <Rect x={60} y={62} width={96} height={150} rx={18} fill={ink.mist} />
      <Rect x={164} y={62} width={96} height={150} rx={18} fill={ink.blush} />
      <Portrait clothes={ink.pink} transform="translate(62 107) scale(0.92)" />
      <Portrait isPractitioner hair={ink.umber} transform="translate(166 107) scale(0.92)" />
      <Path
        d="M92 30H142A12 12 0 0 1 154 42V58A12 12 0 0 1 142 70H122L108 82V70H92A12 12 0 0 1 80 58V42A12 12 0 0 1 92 30Z"
        fill={ink.paper}
      />
      <Path d="M96 44H138M96 56H124" stroke={ink.haze} strokeWidth={5} strokeLinecap="round" />
      <Circle cx={246} cy={58} r={22} fill={ink.teal} />
      <Path d="M246 47V69M235 58H257" stroke={ink.paper} strokeWidth={6} strokeLinecap="round" />
    </Illustration>
  );
}
