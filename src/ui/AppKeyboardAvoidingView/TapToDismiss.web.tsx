import type { ReactNode } from 'react';

/** Browsers do it by themselves; a handler of ours would take the focus from the very field that was tapped. */
export const TapToDismiss = ({ children }: { children: ReactNode }) => children;
