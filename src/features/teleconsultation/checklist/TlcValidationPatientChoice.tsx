import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/atoms/Spinner';
import { UserProfiles } from '@/components/booking/UserProfiles';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { AppConstants } from '@/models/constants/appConstants';
import { navigation } from '@/navigation/navigation';
import { hideModal, showModal } from '@/services/messages';
import { t } from '@/services/translation';
import { resetFindTlcSetting } from '@/store/slices/globalActions';
import { asyncActions } from '@core/serial/asyncActions';
import type { AnyRecord, RequestFailure } from '@core/types';
import { knowPatientsActions } from './knownPatient';
import type { StepProps } from './StepProps';

const { UNAUTHORIZED } = AppConstants.HTTP_ERROR_STATUS;

/** Who consults. Some practitioners only take those whom their centre knows. */
export function TlcValidationPatientChoice({ initialValue, validate, styleSelect }: StepProps) {
  const dispatch = useAppDispatch();
  const practitioner = useAppSelector((state) => state.global.findImmediateTlc.practitioner);
  const [isChecking, setChecking] = useState(false);
  const [refusals, setRefusals] = useState(0);
  const lastChoice = useRef<AnyRecord>(undefined);

  const refuse = () =>
    showModal({
      title: t('LIMITED_TO_PATIENT'),
      mainTxt: t('PATIENT_LIMITATION_ERROR_MSG'),
      dualButton: true,
      validateTxt: t('otherPrat'),
      onPress() {
        dispatch(resetFindTlcSetting());
        navigation.pop();
        hideModal();
      },
    });

  const choose = async (profile: AnyRecord) => {
    if (!profile.id) return;
    lastChoice.current = profile;
    if (!practitioner.isPratLimitTlcToKnownPatient()) {
      validate(profile);
      return;
    }
    const check = knowPatientsActions({ profileId: profile.id, centerId: practitioner.center.id });
    setChecking(true);
    try {
      await asyncActions(dispatch, check);
      if (lastChoice.current === profile) validate(profile);
    } catch (error) {
      if (lastChoice.current !== profile) return;
      const failure = error as RequestFailure;
      setRefusals((count) => count + 1);
      if (failure.subCodes?.[0] === UNAUTHORIZED) refuse();
      else check.onError?.(failure);
    }
    if (lastChoice.current === profile) setChecking(false);
  };

  return (
    <View style={styles.step}>
      <UserProfiles
        // After a refused choice the field starts over: it must show who will consult.
        key={refusals}
        select
        selectedProfile={typeof initialValue === 'object' ? initialValue : undefined}
        onSelect={(profile) => void choose(profile)}
        style={{ select: styleSelect.select }}
      />
      {isChecking ? <Spinner size="small" /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ step: { marginTop: 15 } });
