/** Android gives each dialog a window of its own, which covers the toasts of the screen. */
export { CurrentToast as DialogToasts } from './ToastHost';
