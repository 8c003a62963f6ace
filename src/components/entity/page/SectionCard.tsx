// Only the gallery uses this file.
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { TransitionView } from '@/components/atoms/TransitionView';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { sizes, TOUCH_TARGET } from '@/theme/metrics';

export interface CenterNode {
  name: string;
  childCenters?: CenterNode[];
}

export interface SectionCardProps {
  /** The chosen centre's name. */
  text: string;
  centers: CenterNode[];
  onCenterPress: () => void;
  onPress: (center: CenterNode) => void;
}

interface Row {
  center: CenterNode;
  depth: number;
}

const rowsOf = (centers: CenterNode[], depth = 0): Row[] =>
  centers.flatMap((center) => [{ center, depth }, ...rowsOf(center.childCenters ?? [], depth + 1)]);

/** Chooses a place among centres that may hold others. */
export function SectionCard({ text, centers, onCenterPress, onPress }: SectionCardProps) {
  const [isOpen, setOpen] = useState(true);
  const rows = rowsOf(centers);
  return (
    <View>
      <View style={styles.line}>
        <TouchableOpacity testID="SectionCard/place" onPress={() => onCenterPress()} style={styles.target}>
          <Text style={styles.text}>{`${t('place')} :`}</Text>
        </TouchableOpacity>
        <TouchableOpacity
          testID="SectionCard/toggle"
          aria-expanded={isOpen}
          onPress={() => setOpen(!isOpen)}
          style={[styles.target, styles.choice]}
        >
          <Text bold numberOfLines={1} style={styles.text}>
            {text}
          </Text>
          {rows.length > 1 ? <Icon name={isOpen ? 'arrow-up' : 'arrow-down'} color={colors.primary} /> : null}
        </TouchableOpacity>
      </View>
      {isOpen ? (
        <TransitionView animDuration={400}>
          <ScrollView style={styles.list}>
            {rows.map(({ center, depth }, index) => (
              <TouchableOpacity
                key={index}
                aria-selected={center.name === text}
                onPress={() => {
                  setOpen(false);
                  onPress(center);
                }}
                style={[styles.target, { paddingLeft: 24 + 16 * depth }]}
              >
                <Text
                  bold={center.name === text}
                  style={[styles.text, center.name === text && styles.chosen]}
                >
                  {center.name}
                </Text>
              </TouchableOpacity>
            ))}
          </ScrollView>
        </TransitionView>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 8 },
  target: { minHeight: TOUCH_TARGET, justifyContent: 'center' },
  choice: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  list: { maxHeight: 5 * TOUCH_TARGET },
  text: { flexShrink: 1, fontSize: sizes.smallFont, color: colors.txtDarkGrey },
  chosen: { color: colors.secondary },
});
