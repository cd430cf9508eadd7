import { createContext, type ReactNode, use, useEffect, useSyncExternalStore } from 'react';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';
import Animated, { FadeInDown, FadeInUp, FadeOutDown, FadeOutUp } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { isIOS } from '@/platform/device';
import { ANIMATION_DURATION } from '@/ui/motion';
import { SPACING } from '@/ui/theme';

import { onShownToast, readShownToast } from './requests';
import { toastConfig } from './toastConfig';
import { ToastLayer } from './ToastLayer';

const HasHost = createContext(false);

/** Shows toasts over its children, modal screens included. Hosts inside another one leave it to that. */
export function ToastHost({ children }: { children: ReactNode }) {
  if (use(HasHost)) return children;
  return (
    <HasHost value>
      {children}
      <ToastLayer>
        <CurrentToast />
      </ToastLayer>
    </HasHost>
  );
}

const up = { entering: FadeInUp, exiting: FadeOutUp };
const down = { entering: FadeInDown, exiting: FadeOutDown };

function CurrentToast() {
  const toast = useSyncExternalStore(onShownToast, readShownToast, readShownToast);
  const insets = useSafeAreaInsets();
  const isAtBottom = toast?.position === 'bottom';
  const { entering, exiting } = isAtBottom ? down : up;
  const text = toast?.text1;

  useEffect(() => {
    // Android and browsers read the live region below by themselves.
    if (text && isIOS()) AccessibilityInfo.announceForAccessibility(text);
  }, [text]);

  return (
    <View
      aria-live="polite"
      style={[
        styles.place,
        isAtBottom ? { bottom: toast.bottomOffset ?? insets.bottom + SPACING.s40 } : { top: insets.top },
      ]}
    >
      {toast && (
        <Animated.View
          key={toast.id}
          entering={entering.duration(ANIMATION_DURATION.dur200)}
          exiting={exiting.duration(ANIMATION_DURATION.dur200)}
        >
          {toastConfig[toast.type ?? 'success'](toast)}
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'box-none' },
});
