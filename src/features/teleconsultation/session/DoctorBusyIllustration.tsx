import type { StyleProp, ViewStyle } from 'react-native';
import { Defs, G, LinearGradient, Path, Rect, Stop, Svg, Text } from '@/platform/drawing';

interface DoctorBusyIllustrationProps {
  width: number;
  height: number;
  style?: StyleProp<ViewStyle>;
}

const words = { fill: '#f68092', fontSize: 33, fontWeight: 'bold', letterSpacing: '0.05em' } as const;

/** A sign on the surgery's door. It adds nothing to the words below it: screen readers pass it over. */
export const DoctorBusyIllustration = (props: DoctorBusyIllustrationProps) => (
  <Svg viewBox="0 0 197.765 208.625" aria-hidden {...props}>
    <Defs>
      <LinearGradient id="busy-card" x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor="#d0e9f0" />
        <Stop offset="1" stopColor="#9ad3d6" />
      </LinearGradient>
      <LinearGradient id="busy-tab" x1="0" y1="0" x2="1" y2="0">
        <Stop offset="0" stopColor="#69c1be" />
        <Stop offset="1" stopColor="#3eb6ab" />
      </LinearGradient>
    </Defs>
    <G transform="rotate(-12.79 98.9 104.3)">
      <Path d="M62 62L99 24L136 62" fill="none" stroke="#3eb6ab" strokeWidth={4} strokeLinejoin="round" />
      <Rect x={12} y={58} width={174} height={112} rx={16} fill="url(#busy-card)" />
      <Rect x={84} y={14} width={30} height={16} rx={6} fill="url(#busy-tab)" opacity={0.7} />
      <Text x={99} y={110} textAnchor="middle" {...words}>
        Docteur
      </Text>
      <Text x={99} y={148} textAnchor="middle" {...words}>
        en RDV
      </Text>
    </G>
  </Svg>
);
