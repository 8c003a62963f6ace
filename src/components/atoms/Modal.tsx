import { Modal as SystemModal, type ModalProps as SystemModalProps } from 'react-native';
import { useBrowserBack } from '@/hooks/useBrowserBack';

interface ModalProps extends SystemModalProps {
  /** For the back key, Escape, and a browser's back button. */
  onRequestClose: () => void;
}

/** The system's layer over the whole app. */
export function Modal(props: ModalProps) {
  useBrowserBack(props.visible !== false, props.onRequestClose);
  return <SystemModal {...props} />;
}
