import { useAppSelector } from '@/hooks/store';
import { hideModal } from '@/services/messages';
import { ModalView } from './ModalView';

/** The one dialog that any code can open, see `showModal`. */
export function ModalViewOverlay() {
  const dialog = useAppSelector((state) => state.overlay.modal);
  return (
    <ModalView
      title="Attention"
      closeTxt="Retour"
      validateTxt="Continuer"
      onPress={hideModal}
      onClose={hideModal}
      {...dialog}
    />
  );
}
