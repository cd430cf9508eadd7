import { createContext, type ReactNode, use, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SPACING } from '@/ui/theme';
import { useAnnouncement } from '@/ui/useAnnouncement';

import { onShownToast, readShownToast } from './requests';
import { SlidingIn } from './SlidingIn';
import { toastConfig } from './toastConfig';
import { ToastLayer } from './ToastLayer';

const HasHost = createContext(false);

/** Shows toasts over its children, modal screens included. Hosts inside another one leave it to that. */
export function ToastHost({ children }: { children: ReactNode }) {
  if (use(HasHost)) return children;
  return (
    <HasHost value>
      {children}
      <CurrentToast />
    </HasHost>
  );
}

const SLIDE = SPACING.s24;

export function CurrentToast() {
  const shown = useSyncExternalStore(onShownToast, readShownToast, readShownToast);
  /** Also one that is on its way out. */
  const [toast, setToast] = useState(shown);
  if (shown && shown !== toast) setToast(shown);
  const insets = useSafeAreaInsets();
  const isAtBottom = toast?.position === 'bottom';
  useAnnouncement(shown?.text1);

  return (
    <ToastLayer toastId={toast?.id}>
      <View
        aria-live="polite"
        style={[
          styles.place,
          toast?.onPress ? styles.canBePressed : styles.letsTouchesThrough,
          isAtBottom ? { bottom: toast.bottomOffset ?? insets.bottom + SPACING.s40 } : { top: insets.top + SPACING.s8 },
        ]}
      >
        {toast && (
          <SlidingIn
            key={toast.id}
            from={isAtBottom ? SLIDE : -SLIDE}
            isLeaving={!shown}
            onLeft={() => setToast(undefined)}
          >
            {toastConfig[toast.type ?? 'success'](toast)}
          </SlidingIn>
        )}
      </View>
    </ToastLayer>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  canBePressed: { pointerEvents: 'box-none' },
  // To the buttons of the screen below.
  letsTouchesThrough: { pointerEvents: 'none' },
});
