import type { ReactNode } from 'react';

import type { ToastRequest } from './requests';
import { ToastMessage, type ToastType } from './ToastMessage';

/** How each kind of toast is drawn. */
export const toastConfig: Record<ToastType, (request: ToastRequest) => ReactNode> = {
  error: ({ text1, onPress }) => <ToastMessage type="error" message={text1} onPress={onPress} />,
  success: ({ text1, onPress }) => <ToastMessage type="success" message={text1} onPress={onPress} />,
  undo: ({ text1, onPress }) => <ToastMessage type="undo" message={text1} onPress={onPress} />,
};
