import { memo } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { Typography } from '@/components/atoms/Typography';
import { appointmentTime } from '@/models/appointmentTime';
import type { CardHcd } from '@/models/CardHcd';
import type { SubstituteRecord } from '@/models/records';
import { stringifyHour } from '@/services/dates';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize } from '@/theme/metrics';
import { fullName } from './firstDay';

export interface TimeLabelProps {
  /** The slot's start; nothing for a blank label. */
  value?: string | null;
  /** With whom the slot is. */
  item?: CardHcd;
  isTlc?: boolean;
  hasSubstitute?: SubstituteRecord | null;
  size?: number;
  style?: StyleProp<TextStyle>;
}

/** The time of a free slot, to look at. */
export const TimeLabel = memo(function TimeLabel(props: TimeLabelProps) {
  const { value, item, isTlc, hasSubstitute, size, style } = props;
  // Lists are full of these, so each is a single text unless it needs its dot.
  const label = (
    <Typography
      aria-hidden={!value}
      color={colors.trueWhite}
      fontSize={size ? normalize(size) : 12}
      fontFamily={fonts.semiBold}
      style={[styles.box, value ? styles.free : undefined, style]}
    >
      {value ? stringifyHour(appointmentTime(value, item, isTlc)) : '-'}
    </Typography>
  );
  if (!value || !fullName(hasSubstitute)) return label;
  return (
    <View>
      {label}
      <View style={styles.dot} />
    </View>
  );
});

const HEIGHT = 28;

const styles = StyleSheet.create({
  box: {
    // A browser's larger letters stay in the middle of a line that is then too high.
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 60,
    height: HEIGHT,
    paddingHorizontal: 3,
    borderRadius: HEIGHT / 2,
    overflow: 'hidden',
    lineHeight: HEIGHT,
    textAlign: 'center',
    backgroundColor: colors.grey,
  },
  free: { backgroundColor: colors.pink },
  dot: {
    position: 'absolute',
    top: -3,
    right: -1,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: colors.black,
  },
});
