import type { ReactNode } from 'react';
import { FullWindowOverlay } from 'react-native-screens';

/** Modal screens lie over the app's own view; this lies over them. VoiceOver must still reach what is below. */
export function ToastLayer({ children }: { children: ReactNode }) {
  return <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>{children}</FullWindowOverlay>;
}
