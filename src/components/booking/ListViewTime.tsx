import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import type { CardHcd } from '@/models/CardHcd';
import { appointmentTime } from '@/models/appointmentTime';
import { stringifyHour } from '@/services/dates';
import type { ChosenSlot } from '@/store/slices/tunnel';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { sizes, TOUCH_TARGET } from '@/theme/metrics';
import type { AvailabilitySlot } from '@/models/records';
import { SubstituteDot } from './SubstitutePhrase';

interface ListViewTimeProps {
  item: AvailabilitySlot;
  /** The slot that the patient has chosen. */
  selected: Partial<AvailabilitySlot> | false;
  cardHcd: CardHcd;
  /** What is booked is a video call. */
  isTlc: boolean;
  /** The day's place and the slot's, as "0-3". */
  index: string;
  onPress: (slot: ChosenSlot) => void;
}

/** One slot as a button. */
export const ListViewTime = memo(function ListViewTime({
  item,
  selected,
  cardHcd,
  isTlc,
  index,
  onPress,
}: ListViewTimeProps) {
  const time = stringifyHour(appointmentTime(item.startDateTime, cardHcd, isTlc));
  const isSelected = selected !== false && selected.startDateTime === item.startDateTime;
  const hints = [item.isTlc && 'en vidéo', item.substituteUserId && 'avec un remplaçant'];
  return (
    <View style={styles.cell}>
      <TouchableOpacity
        testID={`ListViewTime/${index}`}
        analyticsID="SelectDate"
        accessibilityLabel={[time, ...hints].filter(Boolean).join(', ')}
        aria-selected={isSelected}
        style={[styles.button, isSelected && styles.selected]}
        onPress={() => {
          const startDateInPractitionerTimeZone = appointmentTime(item.startDateTime, cardHcd).format();
          onPress({ ...item, startDateInPractitionerTimeZone });
        }}
      >
        <Text numberOfLines={1} style={styles.time}>
          {time}
        </Text>
        {item.substituteUserId ? (
          <View style={styles.corner}>
            <SubstituteDot />
          </View>
        ) : null}
        {item.isTlc ? <Icon name="videocam" size={13} color={colors.primary} style={styles.video} /> : null}
      </TouchableOpacity>
    </View>
  );
});

const styles = StyleSheet.create({
  // Five in a row, or fewer when large letters need the room.
  cell: { minWidth: '20%', padding: 4 },
  button: {
    minWidth: 50,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: sizes.smallBorderRadius,
    borderWidth: 2,
    borderColor: colors.transparent,
    backgroundColor: colors.timeSlot,
  },
  selected: { borderColor: colors.secondary },
  time: { fontSize: sizes.smallFont, fontFamily: fonts.semiBold, color: colors.black },
  corner: { position: 'absolute', top: -4, right: -4 },
  video: { position: 'absolute', top: -9, right: -9 },
});
