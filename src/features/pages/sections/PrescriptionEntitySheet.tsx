import { StyleSheet } from 'react-native';
import { SectionBox, SectionGroup, SectionText } from '@/components/entity/page/Section';
import { Button2 } from '@/forms/inputs/Button2';
import type { CardHcd } from '@/models/CardHcd';
import { t } from '@/services/translation';

export interface PrescriptionEntitySheetProps {
  cardHcd: CardHcd;
  onPrescriptionPress: () => void;
}

/** Pharmacies take prescriptions. */
export const PrescriptionEntitySheet = ({ cardHcd, onPrescriptionPress }: PrescriptionEntitySheetProps) =>
  cardHcd.speciality?.name === 'Pharmacie' ? (
    <SectionBox>
      <SectionGroup title={t('SERVICES')} iconName="file-text-o">
        <SectionText>{t('SHARE_PRESCRIPTION')}</SectionText>
        <Button2
          primary
          testID="PrescriptionEntitySheet/send"
          text={t('UPLOAD_PRESCRIPTION')}
          onPress={onPrescriptionPress}
          style={styles.button}
        />
      </SectionGroup>
    </SectionBox>
  ) : null;

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-start', marginTop: 12, paddingHorizontal: 20 },
});
