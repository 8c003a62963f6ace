import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Button2 } from '@/forms/inputs/Button2';
import { useAppDispatch } from '@/hooks/store';
import { userGetConnected } from '@/models/session';
import { navigation } from '@/navigation/navigation';
import { errorCatalog } from '@/services/errorCatalog';
import { messageError, messageSuccess } from '@/services/messages';
import { onError } from '@/services/monitoring';
import { t } from '@/services/translation';
import { patActions } from '@/store/resourceActions';
import { hideOverlay, showOverlay } from '@/store/slices/overlay';
import { TOUCH_TARGET } from '@/theme/metrics';
import type { Id, RequestFailure } from '@core/types';
import { Paragraph } from '../shared/Paragraph';
import { PasswordField } from './PasswordField';
import { useAccountDeletion } from './useAccountDeletion';

const SHEET = 'bottomSheetV2';

/**
 * Asks before a profile goes. A relative's profile is deleted at once; without an id it is the patient's own,
 * which means the whole account, and that takes the password.
 */
export function PatientAccountDelete({ profileId }: { profileId?: Id | null }) {
  const dispatch = useAppDispatch();
  const [loading, setLoading] = useState(false);

  const handleFailure = (failure: RequestFailure) => {
    setLoading(false);
    if (failure.code === 'INCORRECT_REQUEST_PARAMS') {
      messageError(t('CANNOT_DELETE_PROFILE_BECAUSE_OF_EXISTING_APPOINTMENT'));
    } else {
      onError(failure, errorCatalog.PROFILES.CANT_DELETE);
    }
  };
  const handleSuccess = () => {
    dispatch(hideOverlay(SHEET));
    navigation.pop();
    userGetConnected();
    messageSuccess(t('profile_deleted_success'));
  };
  const deleteProfile = () => {
    setLoading(true);
    dispatch({
      ...patActions.profilesActions.delete(profileId),
      onSuccess: handleSuccess,
      onError: handleFailure,
    });
  };
  const askPassword = () =>
    dispatch(showOverlay(SHEET, { snapPoints: ['60%'], withKnob: false, content: <ConfirmWithPassword /> }));

  return (
    <Question>
      {profileId ? null : <Paragraph red>{t('confirm_account_deletion_warning')}</Paragraph>}
      <Paragraph>{' Souhaitez-vous vraiment supprimer ce profil ?'}</Paragraph>
      <Button2
        text="Supprimer le profil"
        style={styles.pill}
        loading={loading}
        onPress={profileId ? deleteProfile : askPassword}
      />
      <Cancel />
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
        <Cancel />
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

function Cancel() {
  const dispatch = useAppDispatch();
  return (
    <TouchableOpacity style={styles.cancel} onPress={() => dispatch(hideOverlay(SHEET))}>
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
