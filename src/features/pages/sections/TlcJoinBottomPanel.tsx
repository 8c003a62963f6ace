import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Text } from '@/components/atoms/Text';
import { Button2 } from '@/forms/inputs/Button2';
import type { CardHcd } from '@/models/CardHcd';
import { formatTimeLabelDate } from '@/services/dates';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize } from '@/theme/metrics';

/** A practitioner's waiting room, seen from its door. */
export function TlcJoinBottomPanel({ item, onPress }: { item: CardHcd; onPress: () => void }) {
  const closing = formatTimeLabelDate(item.settings.teleconsultationAvailabilityEndTime);
  return (
    <ScrollView contentContainerStyle={styles.panel}>
      <Text pageTitle>{t('tlcImmediat')}</Text>
      <Text center style={styles.text}>
        {t('waiting_room_of', { fullName: item.getName() })}
      </Text>
      <View style={styles.row}>
        {closing ? (
          <Text style={styles.text}>
            {`${t('closing_time')} `}
            <Text style={styles.strong}>{closing.replace(':', ' : ')}</Text>
          </Text>
        ) : null}
        <Text style={styles.text}>{`${t('waiting_list')}  ${item.waitingRoomPatientNumber ?? 'n/a'}`}</Text>
      </View>
      <Button2 accessibilityLabel={t('joinWaitingRoom')} onPress={onPress} style={styles.button}>
        <Text white style={styles.label}>
          {t('joinWaitingRoom')}
        </Text>
        <Icon name="play-circle" size={30} color={colors.trueWhite} style={styles.icon} />
      </Button2>
    </ScrollView>
  );
}

const text = { fontSize: normalize(13), lineHeight: normalize(20), color: colors.txtBlack } as const;

const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: 14, paddingHorizontal: 24, paddingBottom: 24 },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 24 },
  text,
  strong: { ...text, fontFamily: fonts.bold, color: colors.black },
  button: { flexDirection: 'row', marginTop: 8, paddingHorizontal: 24 },
  label: { flexShrink: 1, fontFamily: fonts.semiBold, fontSize: normalize(14) },
  icon: { padding: 0, marginLeft: 10 },
});
