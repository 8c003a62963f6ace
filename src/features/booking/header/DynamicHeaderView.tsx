import type { Dayjs } from 'dayjs';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { SlideInUp, ZoomIn } from 'react-native-reanimated';
import { Icon } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { stringUpperCaseFirst } from '@/services/strings';
import { t } from '@/services/translation';
import type { TunnelState } from '@/store/slices/tunnel';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { MIN_CONTENT } from '@/theme/metrics';
import { css } from '@/theme/styles';
import { HeaderPicture } from './HeaderPicture';

interface DynamicHeaderViewProps {
  /** In milliseconds, before everything that moves in. */
  animStartDelay?: number;
  title: string;
  substituteFullName?: string;
  subtitle: string;
  /** The chosen slot's start. */
  date?: Dayjs;
  isTlc: boolean;
  isCenter: boolean;
  s3Id?: string;
  patient?: TunnelState['patient'];
}

const written = (date: Dayjs, pattern: string) => stringUpperCaseFirst(date.format(pattern).toLowerCase());

/** Who, why, for whom and when. */
export function DynamicHeaderView(props: DynamicHeaderViewProps) {
  const {
    animStartDelay = 0,
    title,
    substituteFullName,
    subtitle,
    date,
    isTlc,
    isCenter,
    s3Id,
    patient,
  } = props;
  // Only what the header opens with waits for its turn; what an answer adds comes at once.
  const [isOpening, setOpening] = useState(true);
  useEffect(() => {
    const opened = setTimeout(() => setOpening(false), 100);
    return () => clearTimeout(opened);
  }, []);
  const inTurn = (delay: number) => (isOpening ? animStartDelay + delay : 0);
  return (
    <View style={styles.band} testID="DynamicHeader">
      <View style={styles.left}>
        {patient ? (
          <HeaderPicture
            s3Id={s3Id}
            isCenter={isCenter}
            isSubstitute={!!substituteFullName}
            patient={patient}
            badgeDelay={inTurn(0)}
          />
        ) : null}
      </View>

      <View style={styles.middle}>
        <Text bold numberOfLines={1} style={styles.title}>
          {substituteFullName ?? title}
        </Text>
        {substituteFullName ? (
          <Text numberOfLines={1} style={styles.substitute}>
            {t('substituteOf', { substituteFullName: title })}
          </Text>
        ) : null}
        {subtitle ? (
          <Animated.View
            entering={ZoomIn.duration(800).delay(inTurn(500))}
            style={styles.reason}
            accessible
            accessibilityLabel={`${subtitle}, ${t(isTlc ? 'IN_VIDEO' : 'IN_OFFICE')}`}
          >
            <Icon
              name={isTlc ? 'videocam' : 'building'}
              type={isTlc ? 'Ionicons' : 'FontAwesome'}
              size={15}
              color="black"
              style={styles.reasonIcon}
            />
            <Text numberOfLines={1} style={styles.subtitle}>
              {stringUpperCaseFirst(subtitle)}
            </Text>
          </Animated.View>
        ) : null}
      </View>

      <View style={styles.right}>
        {date ? (
          <>
            <Animated.View entering={SlideInUp.duration(1000).delay(inTurn(800))} style={styles.line} />
            <Animated.View entering={ZoomIn.duration(800).delay(inTurn(1700))} style={styles.date}>
              <Text center style={styles.time}>
                {date.format('HH:mm')}
              </Text>
              <Text center style={styles.day}>
                {written(date, 'ddd DD')}
              </Text>
              <Text center style={styles.day}>
                {written(date, 'MMMM')}
              </Text>
            </Animated.View>
          </>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    ...css.shadows.floattingBlockVeryLight,
    zIndex: 1,
    flexDirection: 'row',
    width: '100%',
    backgroundColor: colors.trueWhite,
  },
  left: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  middle: { flex: 3, minHeight: 75, justifyContent: 'center', paddingVertical: 8, paddingRight: 6 },
  right: { flex: 1.3, flexDirection: 'row', minWidth: MIN_CONTENT, overflow: 'hidden' },
  title: { fontSize: 15, color: colors.txtDarkGrey },
  substitute: { fontSize: 12, fontFamily: fonts.italic, color: colors.txtDarkGrey },
  reason: { flexDirection: 'row', alignItems: 'center' },
  reasonIcon: { padding: 0, marginRight: 6 },
  subtitle: { flexShrink: 1, fontSize: 13, color: colors.txtDarkGrey },
  line: { width: StyleSheet.hairlineWidth, alignSelf: 'stretch', backgroundColor: colors.grey },
  date: { flex: 1, justifyContent: 'center', paddingHorizontal: 4 },
  time: { fontSize: 17, fontFamily: fonts.semiBold, color: colors.txtDarkGrey },
  day: { fontSize: 12, color: colors.txtDarkGrey },
});
