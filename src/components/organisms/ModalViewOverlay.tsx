import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { hideModal } from '@/services/messages';
import { t } from '@/services/translation';
import { hideOverlay } from '@/store/slices/overlay';
import { ModalView } from './ModalView';

/** The one dialog that any code can open, see `showModal`; before it comes the word that the login has expired. */
export function ModalViewOverlay() {
  const dispatch = useAppDispatch();
  const dialog = useAppSelector((state) => state.overlay.modal);
  const hasExpired = useAppSelector((state) => Boolean(state.overlay.sessionExpiry));

  const closeExpiry = () => {
    dispatch(hideOverlay('sessionExpiry'));
    // What came meanwhile is about a screen that has gone with the login.
    hideModal();
  };
  const expiry = { showModal: true, mainTxt: t('error401'), onPress: closeExpiry, onClose: closeExpiry };
  return (
    <ModalView
      title="Attention"
      closeTxt="Retour"
      validateTxt="Continuer"
      onPress={hideModal}
      onClose={hideModal}
      {...(hasExpired ? expiry : dialog)}
    />
  );
}
