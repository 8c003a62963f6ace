import { Path, type SvgProps } from '@/platform/drawing';
import { Illustration } from './Illustration';
import { ink } from './palette';
import { Portrait } from './Portrait';

/** The practitioners around a patient. For light screens. */
export function CareTeam(props: SvgProps) {
  return (
    <Illustration {...props}>
      <Path
        d="M34 150C20 82 84 30 160 30C240 30 300 84 288 152C278 214 222 236 156 234C92 232 46 206 34 150Z"
        fill={ink.mist}
      />
      <Portrait isPractitioner hair={ink.umber} transform="translate(44 92) scale(1.12)" />
      <Portrait isPractitioner skin={ink.umber} transform="translate(164 92) scale(1.12)" />
      <Portrait clothes={ink.pink} transform="translate(98 100) scale(1.26)" />
    </Illustration>
  );
}
