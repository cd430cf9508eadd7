import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Modal } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { clock } from '@/platform/clock';
import { isAndroid } from '@/platform/device';
import { useOnCovered } from '@/services/hooks/useOnCovered';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { DialogToasts } from '@/ui/Toast/DialogToasts';

import { useTurn } from './useTurn';

interface AppModalProps {
  isOpen: boolean;
  /** What a screen reader announces the dialog as. */
  label?: string;
  /** The system's back button or Escape was pressed. */
  onRequestClose?: () => void;
  /** Another screen has taken the front from the modal's own. */
  onCovered?: () => void;
  /** It has finished hiding. */
  onHidden?: () => void;
  children: ReactNode;
}

/** Screens have many dialogs, and few are ever opened. A dialog is made when it first is, and stays to fade out. */
export function useHasOpened(isOpen: boolean): boolean {
  const [hasOpened, setHasOpened] = useState(isOpen);
  if (isOpen && !hasOpened) setHasOpened(true);
  return hasOpened;
}

/**
 * A see-through layer over the whole app that keeps the focus inside and fades in and out. It lies above all screens,
 * also above one that a link opens, so it should go then. iOS may take it away itself: still open for us, it could
 * never be opened again.
 */
export function AppModal(props: AppModalProps) {
  return useHasOpened(props.isOpen) && <Layer {...props} />;
}

function Layer({ isOpen, label, onRequestClose, onCovered, onHidden, children }: AppModalProps) {
  const { isVisible, attempt, onShow, endFading } = useTurn(isOpen);
  useOnCovered(() => isOpen && onCovered?.());

  function onDismiss() {
    endFading();
    onHidden?.();
  }
  useHiddenOnAndroid(isOpen, onDismiss);

  return (
    <Modal
      key={attempt}
      visible={isVisible}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={useReducedMotion() ? 'none' : 'fade'}
      onRequestClose={() => onRequestClose?.()}
      onShow={onShow}
      onDismiss={isAndroid() ? undefined : onDismiss}
      aria-label={label}
    >
      <GestureHandlerRootView style={{ flex: 1 }}>
        {children}
        <DialogToasts />
      </GestureHandlerRootView>
    </Modal>
  );
}

const FADE_MS = 300;

/** Android doesn't tell. */
function useHiddenOnAndroid(isOpen: boolean, onHidden: () => void) {
  const wasOpen = useRef(isOpen);
  const tell = useEffectEvent(onHidden);
  useEffect(() => {
    const isClosing = wasOpen.current && !isOpen;
    wasOpen.current = isOpen;
    if (!isClosing || !isAndroid()) return;
    const timer = clock.setTimeout(() => tell(), FADE_MS);
    return () => clock.clearTimeout(timer);
  }, [isOpen]);
}
