import { StyleSheet, View } from 'react-native';
import Animated, { ZoomInDown } from 'react-native-reanimated';
import { Text } from '@/components/atoms/Text';
import { TextIcon } from '@/components/atoms/TextIcon';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import type { CardHcd } from '@/models/CardHcd';
import { t } from '@/services/translation';
import type { ChosenSlot } from '@/store/slices/tunnel';
import { colors } from '@/theme/colors';
import { sizes, TOUCH_TARGET } from '@/theme/metrics';
import type { AvailabilitySlot } from '@/models/records';
import { FOLDED_SLOTS, slotsToShow } from './availabilities';
import { ListViewTime } from './ListViewTime';
import { SubstitutePhrase } from './SubstitutePhrase';

interface DaySlotsProps {
  slots: readonly AvailabilitySlot[];
  /** The day's place in the list. */
  position: number;
  selected: Partial<AvailabilitySlot> | false;
  item: CardHcd;
  isTlc: boolean;
  isExpanded: boolean;
  onExpand: () => void;
  onPress: (slot: ChosenSlot) => void;
}

/** The free slots of an open day, of which a long day shows the first ones. */
export function DaySlots(props: DaySlotsProps) {
  const { slots, position, selected, item, isTlc, isExpanded, onExpand, onPress } = props;
  return (
    <Animated.View entering={ZoomInDown.duration(600)} style={styles.content}>
      <View style={styles.mode}>
        <TextIcon
          iconName={isTlc ? 'video-camera' : 'building'}
          iconSize={14}
          iconColor={colors.txtDarkGrey}
          styleText={styles.modeText}
        >
          {t(isTlc ? 'RDV_TYPE_LABEL_TLC' : 'RDV_TYPE_LABEL_CABINET')}
        </TextIcon>
      </View>
      <View style={styles.slots}>
        {slotsToShow(slots, isExpanded).map((slot, index) => (
          <ListViewTime
            key={slot.id}
            item={slot}
            selected={selected}
            cardHcd={item}
            isTlc={isTlc}
            index={`${position}-${index}`}
            onPress={onPress}
          />
        ))}
      </View>
      {slots.length > FOLDED_SLOTS ? (
        <>
          <SubstitutePhrase slots={slots} />
          <TouchableOpacity
            testID="AvailabilityPicker/Button/Expand"
            aria-expanded={isExpanded}
            onPress={onExpand}
            style={styles.toggle}
          >
            <Text center underline style={styles.toggleText}>
              {t(isExpanded ? 'getLess' : 'getMore')}
            </Text>
          </TouchableOpacity>
        </>
      ) : null}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  content: { padding: 8, paddingBottom: 12 },
  mode: { alignItems: 'center', marginBottom: 4 },
  modeText: { fontSize: sizes.smallFont },
  slots: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  toggle: { minHeight: TOUCH_TARGET, justifyContent: 'center' },
  toggleText: { fontSize: sizes.smallFont, color: colors.txtDarkGrey },
});
