import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Button2 } from '@/forms/inputs/Button2';
import { useAppDispatch } from '@/hooks/store';
import { TlcStepId } from '@/models/constants/appConstants';
import { userGetConnected, wasDoneAfterAll } from '@/models/session';
import { errorCatalog } from '@/services/errorCatalog';
import { messageError, messageSuccess, onError, openSheet, showWaiting } from '@/services/messages';
import { t } from '@/services/translation';
import { patActions } from '@/store/resourceActions';
import { setFindTlcSetting } from '@/store/slices/globalActions';
import { hideOverlay } from '@/store/slices/overlay';
import { cleanSelections } from '@/store/slices/tunnelActions';
import type { RootState } from '@/store/types';
import { TOUCH_TARGET } from '@/theme/metrics';
import type { Id, RequestFailure } from '@core/types';
import { Paragraph } from '@/components/atoms/Paragraph';
import { PasswordField } from './PasswordField';
import { useAccountDeletion } from './useAccountDeletion';

export interface PatientAccountDeleteProps {
  profileId?: Id | null;
  /** Called once a relative's profile is gone, to close what still shows it. */
  onDeleted?: () => void;
}

/**
 * Asks before a profile goes. A relative's profile is deleted at once; without an id it is the patient's own,
 * which means the whole account, and that takes the password.
 */
export function PatientAccountDelete({ profileId, onDeleted }: PatientAccountDeleteProps) {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const [loading, setLoading] = useState(false);

  const handleFailure = (failure: RequestFailure) => {
    if (failure.code === 'INCORRECT_REQUEST_PARAMS') {
      messageError(t('CANNOT_DELETE_PROFILE_BECAUSE_OF_EXISTING_APPOINTMENT'));
    } else {
      onError(failure, errorCatalog.PROFILES.CANT_DELETE);
    }
  };
  const handleSuccess = () => {
    const { tunnel, global } = store.getState();
    const { patient } = global.findImmediateTlc;
    // A booking or a checklist that is open would go on for somebody whom the platform no longer knows.
    if (tunnel.patient.id === profileId) dispatch(cleanSelections(['patient']));
    if (typeof patient === 'object' && patient.id === profileId) {
      dispatch(setFindTlcSetting(TlcStepId.PATIENT_CHOICE, false));
    }
    onDeleted?.();
    userGetConnected();
    messageSuccess(t('profile_deleted_success'));
  };
  const deleteProfile = () => {
    setLoading(true);
    const endWait = showWaiting();
    const finish = (failure?: RequestFailure) => {
      endWait();
      setLoading(false);
      if (failure) handleFailure(failure);
      else handleSuccess();
    };
    dispatch({
      ...patActions.profilesActions.delete(profileId),
      onSuccess: () => finish(),
      onError: async (failure: RequestFailure) => {
        const isGone = await wasDoneAfterAll((account) => !account.getUserProfileById(profileId));
        finish(isGone ? undefined : failure);
      },
    });
  };
  const askPassword = () =>
    void openSheet({ snapPoints: ['60%'], withKnob: false, content: <ConfirmWithPassword /> });

  return (
    <Question>
      {profileId ? null : <Paragraph red>{t('confirm_account_deletion_warning')}</Paragraph>}
      <Paragraph>
        {profileId ? 'Souhaitez-vous vraiment supprimer ce profil ?' : t('confirm_account_deletion')}
      </Paragraph>
      <Button2
        text={t(profileId ? 'delete_profile' : 'delete_account')}
        style={styles.pill}
        loading={loading}
        onPress={profileId ? deleteProfile : askPassword}
      />
      <Cancel disabled={loading} />
    </Question>
  );
}

function ConfirmWithPassword() {
  const requestAccountDeletion = useAccountDeletion();
  const password = useRef('');
  const [loading, setLoading] = useState(false);

  const handleConfirm = () => {
    setLoading(true);
    requestAccountDeletion(password.current, () => setLoading(false));
  };
  return (
    <Question>
      <Paragraph>{t('confirm_account_deletion_type_password')}</Paragraph>
      <PasswordField
        onChangeText={(text) => {
          password.current = text;
        }}
      />
      <View style={styles.line}>
        <Cancel disabled={loading} />
        <Button2 text="Confirmer" style={styles.pill} loading={loading} onPress={handleConfirm} />
      </View>
    </Question>
  );
}

const Question = ({ children }: { children: ReactNode }) => (
  <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
    <Text pageTitle>Veuillez confirmer</Text>
    {children}
  </ScrollView>
);

function Cancel({ disabled }: { disabled: boolean }) {
  const dispatch = useAppDispatch();
  return (
    <TouchableOpacity
      disabled={disabled}
      style={styles.cancel}
      onPress={() => dispatch(hideOverlay('bottomSheetV2'))}
    >
      <Paragraph>{t('cancel')}</Paragraph>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  content: {
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    alignItems: 'center',
    gap: 16,
    paddingTop: 8,
    paddingHorizontal: 24,
  },
  pill: { minWidth: 160, paddingHorizontal: 24 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16 },
  cancel: { minHeight: TOUCH_TARGET, minWidth: 88, alignItems: 'center', justifyContent: 'center' },
});
