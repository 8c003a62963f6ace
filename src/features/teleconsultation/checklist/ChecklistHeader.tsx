import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Button2 } from '@/forms/inputs/Button2';
import { CardHcd } from '@/models/CardHcd';
import type { SubstituteRecord } from '@/models/records';
import { navigation } from '@/navigation/navigation';
import { TLC_FIND } from '@/navigation/routes';
import { kelvoCall } from '@/services/device';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize, TOUCH_TARGET } from '@/theme/metrics';

interface ChecklistHeaderProps {
  practitioner: CardHcd;
  /** Of the booked appointment. */
  substitute?: SubstituteRecord;
  price: number;
}

/** Whom the teleconsultation is with, and at what price at most. */
export function renderValidationListHeaderTitle({ practitioner, substitute, price }: ChecklistHeaderProps) {
  const substituteName =
    practitioner.getSubstituteName() || new CardHcd({ substituteData: substitute }).getSubstituteName();
  const fullName = practitioner.getName();
  const name = substituteName || fullName;
  const isDoctor = !substituteName && practitioner.professional.isDoctor();
  const call = isDoctor ? 'youAreAboutToJoinAWaitingRoom_doctor' : 'youAreAboutToJoinAWaitingRoom';
  const facts = [practitioner.publicInformation.getSector(), price !== 0 && `${price}€`].filter(Boolean);
  return (
    <View style={styles.header}>
      <TouchableOpacity
        testID="TeleconsultationValidationList/Support"
        onPress={() => void kelvoCall().catch(() => {})}
        style={styles.support}
      >
        <Text center style={styles.small}>
          {t('CONTACT_CUSTOMER_SERVICE_TLC')}
        </Text>
      </TouchableOpacity>
      {name ? (
        <Text center accessibilityRole="header" style={styles.name}>
          {t(call, { jobAndName: name })}
        </Text>
      ) : (
        <Button2 outline text={t('otherPrat')} onPress={() => navigation.navigate(TLC_FIND)} />
      )}
      {substituteName ? (
        <Text center style={styles.small}>{`(${t('substituteOf', { substituteFullName: fullName })})`}</Text>
      ) : null}
      {facts.length > 0 ? (
        <Text center style={styles.small}>
          {facts.join(' - ')}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: 4, paddingBottom: 12 },
  support: { minHeight: TOUCH_TARGET, justifyContent: 'center' },
  small: { fontSize: normalize(11), color: colors.txtDarkGrey },
  name: { fontFamily: fonts.semiBold, fontSize: normalize(15), color: colors.primary },
});
