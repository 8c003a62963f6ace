import { Linking, StyleSheet } from 'react-native';
import { SectionBox, SectionGroup, SectionText } from '@/components/entity/page/Section';
import { TextLink } from '@/components/entity/page/TextLink';
import { Button } from '@/components/atoms/Button';
import { getEnv } from '@/config/getEnv';
import type { CardHcd } from '@/models/CardHcd';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { useEntityPractitionerTeleconsultation } from './useEntityPractitionerTeleconsultation';

const openExplanation = () => {
  const site = getEnv('URL_PUBLIC_SITE');
  Linking.openURL(`${site}/teleconsultation`).catch(() => {});
};

/** Whether video consultations are offered, and the way into one when it can start now. */
export function TeleconsultationEntitySheet({ cardHcd, isCenter }: { cardHcd: CardHcd; isCenter: boolean }) {
  const [hasSubstitute, isOffered, isAvailableNow, openWaitingRoom] =
    useEntityPractitionerTeleconsultation(cardHcd);
  const someone = isCenter ? 'Un praticien de ce centre' : 'Ce praticien';
  const nobody = isCenter ? 'Aucun praticien de ce centre ne pratique' : 'Ce praticien ne pratique pas';
  return (
    <SectionBox>
      <SectionGroup title="Téléconsultation" iconName="video-camera">
        {isOffered || isAvailableNow ? (
          <>
            <SectionText>{`${someone} pratique la téléconsultation.`}</SectionText>
            <TextLink
              testID="PressMoreInfoTLC"
              text="En savoir plus sur la téléconsultation"
              onPress={openExplanation}
            />
          </>
        ) : (
          <SectionText>{`${nobody} la téléconsultation.`}</SectionText>
        )}
        {isAvailableNow ? (
          <Button
            testID="PressCTADirectTLC"
            icon="video"
            text={t(hasSubstitute ? 'teleconsult_now_substitute' : 'teleconsult_now')}
            numberOfLines={4}
            onPress={openWaitingRoom}
            style={styles.button}
            styleText={styles.label}
          />
        ) : null}
      </SectionGroup>
    </SectionBox>
  );
}

const styles = StyleSheet.create({
  button: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    marginTop: 8,
    paddingHorizontal: 16,
    borderRadius: 30,
    backgroundColor: colors.secondary,
  },
  label: { color: colors.trueWhite },
});
