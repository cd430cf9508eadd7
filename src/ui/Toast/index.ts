export { Toast, type ToastRequest } from './requests';
export type { ToastType } from './ToastMessage';
