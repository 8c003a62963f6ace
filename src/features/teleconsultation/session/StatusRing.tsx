import { View } from 'react-native';
import { ProgressRing } from '@/components/atoms/ProgressRing';

const SIZE = 90;
const THICKNESS = 12;

export const StatusRing = ({ color, isTurning }: { color: string; isTurning: boolean }) => (
  <View style={{ width: SIZE, height: SIZE }}>
    {isTurning ? (
      <ProgressRing size={SIZE} thickness={THICKNESS} color={color} />
    ) : (
      <View
        style={{ flex: 1, borderRadius: SIZE / 2, borderWidth: THICKNESS, borderColor: color, opacity: 0.5 }}
      />
    )}
  </View>
);
