import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { Modal } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { clock } from '@/platform/clock';
import { isAndroid } from '@/platform/device';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { DialogToasts } from '@/ui/Toast/DialogToasts';

import { useTurn } from './useTurn';

interface AppModalProps {
  isOpen: boolean;
  /** What a screen reader announces the dialog as. */
  label?: string;
  /** The system's back button or Escape was pressed. */
  onRequestClose?: () => void;
  /** It has finished hiding. */
  onHidden?: () => void;
  children: ReactNode;
}

/** A see-through layer over the whole app that keeps the focus inside and fades in and out. */
export function AppModal({ isOpen, label, onRequestClose, onHidden, children }: AppModalProps) {
  const { isVisible, attempt, onShow, endFading } = useTurn(isOpen);
  useHiddenOnAndroid(isOpen, onHidden);

  function onDismiss() {
    endFading();
    onHidden?.();
  }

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
function useHiddenOnAndroid(isOpen: boolean, onHidden?: () => void) {
  const wasOpen = useRef(isOpen);
  const tell = useEffectEvent(() => onHidden?.());
  useEffect(() => {
    const isClosing = wasOpen.current && !isOpen;
    wasOpen.current = isOpen;
    if (!isClosing || !isAndroid()) return;
    const timer = clock.setTimeout(() => tell(), FADE_MS);
    return () => clock.clearTimeout(timer);
  }, [isOpen]);
}
