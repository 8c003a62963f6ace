import { createContext, useContext } from 'react';
import { Modal as SystemModal, type ModalProps as SystemModalProps } from 'react-native';
import { useBrowserBack } from '@/hooks/useBrowserBack';

interface ModalProps extends SystemModalProps {
  /** For the back key, Escape, and a browser's back button. */
  onRequestClose: () => void;
}

/** True while nothing may lie above the app's own window: the system's layers wait, then. */
export const AreModalsHidden = createContext(false);

/** The system's layer over the whole app. */
export function Modal(props: ModalProps) {
  const isHidden = useContext(AreModalsHidden);
  const isVisible = props.visible !== false && !isHidden;
  useBrowserBack(isVisible, props.onRequestClose);
  return <SystemModal {...props} visible={isVisible} />;
}
