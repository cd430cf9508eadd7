import type { ReactNode } from 'react';
import { Platform } from 'react-native';

import { AppTouchable, type AppTouchableProps } from '@/ui/AppTouchable';
import { SPACING } from '@/ui/theme';

interface FieldButtonProps extends Pick<AppTouchableProps, 'onPress' | 'trackingEvent' | 'testID' | 'tabIndex'> {
  label: string;
  /** The icon. */
  children: ReactNode;
}

/** A small control at the right end of a text field. */
export function FieldButton({ label, ...touchableProps }: FieldButtonProps) {
  return (
    <AppTouchable
      {...touchableProps}
      {...keepFocus}
      accessibilityLabel={label}
      style={{ padding: SPACING.s10, marginRight: SPACING.s6, borderRadius: SPACING.s8 }}
    />
  );
}

/** In browsers a click would first take the focus from the field, and with it the button that is there while typing. */
export const keepFocus = Platform.select({
  web: { onMouseDown: (event: { preventDefault(): void }) => event.preventDefault() },
});
