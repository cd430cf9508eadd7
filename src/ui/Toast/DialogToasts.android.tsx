import { CurrentToast } from './ToastHost';
import { ToastLayer } from './ToastLayer';

/** Android gives each dialog a window of its own, which covers the toasts of the screen. */
export const DialogToasts = () => (
  <ToastLayer>
    <CurrentToast />
  </ToastLayer>
);
