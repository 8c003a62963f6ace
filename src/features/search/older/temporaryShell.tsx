import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { View } from 'react-native';
import type { RestingSheetHandle } from '@/components/organisms/RestingSheet';
import type { CardHcd } from '@/models/CardHcd';

export const MapFilter = (_: { items: CardHcd[]; onPress: (card: CardHcd) => void }) => null;
export function ResultsShell(props: {
  ref?: Ref<RestingSheetHandle>;
  map?: ReactNode;
  children: ReactNode;
  lowHeight?: number;
  onChange?: (index: number) => void;
}) {
  const [index, setIndex] = useState(1);
  useImperativeHandle(props.ref, () => ({
    snapToIndex: (to) => {
      setIndex(to);
      props.onChange?.(to);
    },
  }));
  return <View style={{ flex: 1 }}>{index === 1 ? props.children : props.map}</View>;
}
