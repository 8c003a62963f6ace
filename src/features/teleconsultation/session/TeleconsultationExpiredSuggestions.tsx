import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/atoms/Button';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Text } from '@/components/atoms/Text';
import { FlatListEntities } from '@/components/entity/closest/FlatListEntities';
import { heightBottomTab } from '@/components/organisms/TabBar';
import { useAppSelector } from '@/hooks/store';
import { navigation } from '@/navigation/navigation';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { screenHeight, screenWidth, sizes } from '@/theme/metrics';
import { useChoosePractitioner } from '../finder/useChoosePractitioner';
import { DoctorBusyIllustration } from './DoctorBusyIllustration';
import { suggestOthers } from './suggestions';

const PICTURE = Math.min(screenWidth / 3, 160);

const ToFinder = () => (
  <Button
    testID="Teleconsultation/OtherPractitioner"
    text={t('otherPrat')}
    onPress={() => navigation.navigate('tlc_find')}
    numberOfLines={2}
    style={styles.button}
    styleText={styles.label}
  />
);

/** The practitioner did not answer in time: others who could, or the way back to all of them. */
export function TeleconsultationExpiredSuggestions() {
  const cards = useAppSelector((state) => state.hcdTlcImmediate.items);
  const practitioner = useAppSelector((state) => state.global.findImmediateTlc.practitioner);
  // A choice changes it: the list must not move under a finger that taps twice.
  const [{ professional }] = useState(practitioner);
  const choose = useChoosePractitioner();
  const others = useMemo(() => suggestOthers(cards ?? [], professional), [cards, professional]);

  if (others.length > 0)
    return (
      <View style={styles.page}>
        <FlatListEntities
          data={others}
          onItemPress={choose}
          isTlc
          withPratRefuseOldPatientWarning
          headerComponent={
            <Text center accessibilityRole="alert" style={styles.title}>
              {t('TLC_EXPIRED_WITHOUT_APPOINTMENT_PAT')}
            </Text>
          }
          footerComponent={<ToFinder />}
        />
      </View>
    );
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.centred}>
      <View style={styles.box}>
        <DoctorBusyIllustration width={PICTURE} height={PICTURE} />
        <Text pageTitle>{t('PRACTITIONER_DIDNT_ANSWER_TLC')}</Text>
        <Text pageSubTitle>{t('PRACTITIONER_TLC_BACK_TO_LIST')}</Text>
        <ToFinder />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, marginBottom: heightBottomTab, backgroundColor: colors.background },
  centred: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 20 },
  title: { padding: sizes.appPadding, fontSize: sizes.font, lineHeight: 23, color: colors.black },
  box: {
    width: '80%',
    maxWidth: 420,
    minHeight: Math.min(screenHeight * 0.6, 560),
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    padding: sizes.appPadding,
    borderRadius: 10,
    backgroundColor: colors.trueWhite,
  },
  button: {
    alignSelf: 'center',
    minWidth: '66%',
    marginVertical: 16,
    paddingVertical: 10,
    paddingHorizontal: 16,
    backgroundColor: colors.secondary,
  },
  label: { color: colors.trueWhite },
});
