// Only the gallery uses this file.
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Spinner } from '@/components/atoms/Spinner';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Timer } from '@/components/molecules/Timer';
import { useTlc } from '@/hooks/useTlc';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import type { VideoSession } from '@/models/VideoSession';
import { getUnitCountForAge, stringifyDate } from '@/services/dates';
import { append, capitalizeAllLetters } from '@/services/strings';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { sizes, TOUCH_TARGET } from '@/theme/metrics';
import { css } from '@/theme/styles';

export interface TeleconsultationItemProps {
  videoSession: VideoSession;
  handleNavigateToTlc?: (isOpen: boolean) => unknown;
}

type Task = 'tlc_start' | 'tlc_resume' | 'tlc_refuse';

const looks = {
  tlc_start: { text: 'TLC_START', icon: 'play-circle', type: 'FontAwesome', color: colors.secondary },
  tlc_resume: { text: 'TLC_BACK', icon: 'arrow-forward', type: 'Ionicons', color: colors.secondary },
  tlc_refuse: { text: 'TLC_REFUSE', icon: 'times', type: 'FontAwesome', color: colors.txtDarkGrey },
} as const;

/** A video session as the practitioner sees it among those who wait. */
export function TeleconsultationItem({ videoSession, handleNavigateToTlc }: TeleconsultationItemProps) {
  const [, , otherId] = useTlc();
  const [busy, setBusy] = useState({ tlc_start: false, tlc_resume: false, tlc_refuse: false });
  const { id, type, creationDate, consultationReasonLabel } = videoSession;
  const { firstName, lastName, birthDate } = videoSession.getPatientDetail() || {};

  const run = (task: Task) => () => {
    const mark = (isBusy: boolean) => setBusy((flags) => ({ ...flags, [task]: isBusy }));
    const release = () => mark(false);
    mark(true);
    if (task === 'tlc_refuse') videoSession.refuseTlcAsPrat(release, release);
    else videoSession.startTlcAsPrat(handleNavigateToTlc?.(true), release, release);
  };

  // The session counts as started from the press on, before the platform has agreed.
  const isStarted = videoSession.isVideoSessionStarted() && !busy.tlc_start;
  const tasks: Task[] =
    otherId && otherId !== id ? ['tlc_refuse'] : isStarted ? ['tlc_resume'] : ['tlc_refuse', 'tlc_start'];
  const isAnyBusy = Object.values(busy).includes(true);
  return (
    <View style={styles.card}>
      <View style={styles.content}>
        <Text style={styles.patient}>
          {type === DataModelConstants.DIRECT_TELECONSULTATION ? null : (
            <Text style={styles.accent}>
              {`${stringifyDate(creationDate, { withHours: true, withoutDate: true })} `}
            </Text>
          )}
          {append(firstName, capitalizeAllLetters(lastName))}
          {birthDate ? ` (${getUnitCountForAge(birthDate)})` : ''}
        </Text>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.reason}>
            {consultationReasonLabel || t('TLC_CONSULTATION')}
          </Text>
          <Timer startDate={creationDate} styleContainer={styles.timer} styleText={styles.accent} />
        </View>
      </View>
      <View style={styles.buttons}>
        {tasks.map((task) => {
          const { text, icon, type, color } = looks[task];
          return (
            <TouchableOpacity
              key={task}
              testID={`TeleconsultationItem/${task}`}
              accessibilityLabel={t(text)}
              aria-busy={busy[task]}
              disabled={isAnyBusy}
              onPress={run(task)}
              style={[styles.button, task !== 'tlc_refuse' && styles.accentButton]}
            >
              {busy[task] ? (
                <Spinner size="small" color={color} />
              ) : (
                <>
                  <Icon name={icon} type={type} size={18} color={color} />
                  <Text style={{ color, fontFamily: fonts.semiBold }}>{t(text)}</Text>
                </>
              )}
            </TouchableOpacity>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...css.shadows.floattingBlockLight,
    marginHorizontal: 10,
    borderRadius: sizes.borderRadius,
    backgroundColor: colors.trueWhite,
  },
  content: { padding: 12, gap: 4 },
  patient: { color: colors.txtDarkGrey },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  reason: { flexShrink: 1, fontFamily: fonts.italic, color: colors.textGray },
  timer: { marginTop: 0 },
  accent: { fontFamily: fonts.semiBold, color: colors.secondary },
  buttons: {
    flexDirection: 'row',
    overflow: 'hidden',
    borderBottomLeftRadius: sizes.borderRadius,
    borderBottomRightRadius: sizes.borderRadius,
  },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    backgroundColor: `${colors.txtLightGrey}40`,
  },
  accentButton: { backgroundColor: colors.lightSecondary },
});
