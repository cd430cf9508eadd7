import type { ReactElement } from 'react';

import type { Themes } from '@/ui/theme';

export interface IconRadioOption<Value> {
  value: Value;
  title?: string;
  description?: string;
  /** A compact card gives it the colour of its state. */
  icon?: ReactElement<{ color?: string }>;
  /** Shown while this is the chosen option. */
  onSelectText?: string;
  testID?: string;
  /** Expanded unless given. */
  type?: 'compact' | 'expanded';
  disabled?: boolean;
  disabledCaption?: string;
  /** What a press on the disabled option explains. Without it, presses are ignored. */
  disabledInfoText?: string;
}

/** What the list hands on to each of its cards. */
export interface CardSettings {
  /** First part of every card's event name. */
  trackingId: string;
  themeOverride?: Themes;
  displayIconBackground?: boolean;
  /** The switch that Elite offers while it is chosen. */
  secondaryTitle?: string;
  secondaryValue?: boolean;
  setSecondaryValue?: (isOn: boolean) => void;
}
