import { useQueryClient } from '@tanstack/react-query';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { forgetSession, logout } from '@/models/accountRequests';
import { navigation } from '@/navigation/navigation';
import { hideModal, messageSuccess, showModal } from '@/services/messages';
import { t } from '@/services/translation';
import { patActions } from '@/store/resourceActions';
import { serialActions } from '@core/serial/serialActions';
import type { RequestFailure } from '@core/types';
import { readRememberedLogin, rememberLogin } from '../login/rememberedLogin';

const { deleteUserRequests } = patActions;

async function forgetLoginOf(username?: string) {
  const remembered = await readRememberedLogin();
  if (remembered?.username.trim().toLowerCase() !== username?.toLowerCase()) return;
  // The empty login takes its place.
  await rememberLogin({ username: '', password: '' });
}

/** Gives the request that deletes the whole account, and with it everything that this phone knows of the patient. */
export function useAccountDeletion() {
  const dispatch = useAppDispatch();
  const queryClient = useQueryClient();
  const username = useAppSelector((state) => state.users.item?.username);

  const handleFailure = ({ message }: RequestFailure) => {
    if (!message) return;
    hideModal();
    const x = 'Veuillez vous assurer que le mot de passe est correct';
    setTimeout(() => showModal({ mainTxt: t('error_deleting_account_more_info_x', { x }) }), 500);
  };

  const forgetPatient = () => {
    // The account is gone: its session has nothing left to end on the server, and a refresh would store it again.
    forgetSession();
    dispatch(logout());
    queryClient.clear();
    void forgetLoginOf(username);
    messageSuccess(t('account_deleted_success'));
  };

  return function requestAccountDeletion(password: string, onSettled?: () => void): void {
    const onError = (failure: RequestFailure) => {
      handleFailure(failure);
      onSettled?.();
    };
    dispatch(
      serialActions.serial([
        () => ({ ...deleteUserRequests.create({ password }), onError }),
        () => {
          setTimeout(forgetPatient, 250);
          setTimeout(navigation.backToHome, 1000);
        },
      ]),
    );
  };
}
