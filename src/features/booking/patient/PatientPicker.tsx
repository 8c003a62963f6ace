import { ScrollView } from '@/components/atoms/ScrollView';
import { Text } from '@/components/atoms/Text';
import { UserProfiles } from '@/components/booking/UserProfiles';
import { Button2 } from '@/forms/inputs/Button2';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import { trackEvent } from '@/services/analytics';
import { t } from '@/services/translation';
import type { AnyRecord } from '@core/types';
import { ButtonValidateAppointment } from '../creation/ButtonValidateAppointment';
import type { TunnelPickerProps } from '../TunnelPickerProps';
import { StylePatientPicker } from './stylePatientPicker';

/** The patient, and then the confirmation, or the way on to the payment card. */
export function PatientPicker({ tunnelData, isBypassed, onValidate }: TunnelPickerProps) {
  const { patient, consultationReason } = tunnelData;
  const isPaid = consultationReason.selectedType === DataModelConstants.TELECONSULTATION && !isBypassed;

  const choose = (profile: AnyRecord) => {
    trackEvent('SelectPatient');
    onValidate(profile);
  };
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={StylePatientPicker.page}>
      <Text pageTitle style={StylePatientPicker.title}>
        {t('patientChoice')}
      </Text>
      <UserProfiles
        select
        selectedProfile={patient}
        onSelect={choose}
        style={{ select: StylePatientPicker.select }}
      />
      {isPaid ? (
        <Button2
          testID="Patient/Continue"
          text={t('continue')}
          disabled={!patient.id}
          onPress={() => choose(patient)}
        />
      ) : (
        <ButtonValidateAppointment disabled={!patient.id} />
      )}
    </ScrollView>
  );
}
