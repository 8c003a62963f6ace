import { useEffect, useEffectEvent, useState } from 'react';
import { Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useAppState } from '@/hooks/useAppState';
import { convertSecondsToMinuteHour, serverNow } from '@/services/dates';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

export interface TimerProps {
  startDate?: Date | string | number | null;
  /** The length of a countdown; it may have a fraction. */
  numberOfMinutes?: number;
  /** Counts down instead of up. */
  reverse?: boolean;
  onTimerEnd?: () => void;
  /** After its end, a countdown with `onTimerEnd` starts again. */
  infinite?: boolean;
  /** Only the container is drawn. */
  hide?: boolean;
  styleContainer?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
}

/** The platform set the date, and may be a second ahead of what is known of its clock. */
const secondsSince = (date: NonNullable<TimerProps['startDate']>) =>
  Math.max(0, Math.trunc((serverNow() - new Date(date).getTime()) / 1000));

/** A fraction of a minute must come to whole seconds: the count would miss 0 otherwise. */
const toSeconds = (minutes = 0) => Math.round(minutes * 60);

/** What is left of a countdown, or what has gone by, in whole seconds. */
function measure({ startDate, numberOfMinutes, reverse }: TimerProps) {
  const total = toSeconds(numberOfMinutes);
  if (!startDate) return reverse && total ? total : 1;
  const elapsed = secondsSince(startDate);
  return reverse ? Math.max(1, total - elapsed) : elapsed;
}

/** Minutes and seconds, up from a date or down to a call-back. */
export function Timer(props: TimerProps) {
  const { startDate, numberOfMinutes, reverse, onTimerEnd, infinite, hide, styleContainer, styleText } =
    props;
  const { isActive } = useAppState();
  const [count, setCount] = useState(() => measure(props));
  const isOver = !!reverse && count === 0;

  const tick = useEffectEvent(() => {
    const next = count + (reverse && numberOfMinutes ? -1 : 1);
    const isEnd = !!reverse && next === 0;
    if (isEnd) onTimerEnd?.();
    setCount(isEnd && infinite && onTimerEnd ? toSeconds(numberOfMinutes) : next);
  });
  useEffect(() => {
    if (isOver) return;
    const timer = setInterval(tick, 1000);
    return () => clearInterval(timer);
  }, [isOver]);

  // Ticks are lost while the app is away: what counts up is set right when it comes back.
  const [wasActive, setWasActive] = useState(false);
  if (isActive !== wasActive) {
    setWasActive(isActive);
    if (isActive && !reverse && !numberOfMinutes) setCount(startDate ? secondsSince(startDate) : 0);
  }

  return (
    <View style={[{ marginTop: 10 }, styleContainer]}>
      {hide ? null : (
        <Text
          accessibilityRole="timer"
          style={[
            { color: colors.grey, fontFamily: fonts.regular, fontVariant: ['tabular-nums'] },
            styleText,
          ]}
        >
          {convertSecondsToMinuteHour(count)}
        </Text>
      )}
    </View>
  );
}
