import { FullWindowOverlay } from 'react-native-screens';

import type { ToastLayerProps } from './types';

/**
 * The window puts each dialog and modal screen above all that it held before, so every toast comes in a layer of its own.
 * VoiceOver must still reach what is below.
 */
export const ToastLayer = ({ toastId, children }: ToastLayerProps) =>
  toastId !== undefined && (
    <FullWindowOverlay key={toastId} unstable_accessibilityContainerViewIsModal={false}>
      {children}
    </FullWindowOverlay>
  );
