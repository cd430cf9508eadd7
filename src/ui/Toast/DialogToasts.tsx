/** Toasts lie above all dialogs. */
export const DialogToasts = () => null;
