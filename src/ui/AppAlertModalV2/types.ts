import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { TrackingEvent } from '@/services/analytics';
import type { AppButtonType } from '@/ui/AppButton';
import type { PictureSource } from '@/ui/localImages';
import type { Themes } from '@/ui/theme';

export const AppAlertType = { DEFAULT: 'DEFAULT', WARNING: 'WARNING', ERROR: 'ERROR', INFO: 'INFO' } as const;
export type AppAlertType = keyof typeof AppAlertType;

export const AppAlertModalAlignment = { CENTER: 'CENTER', BOTTOM: 'BOTTOM', TOP: 'TOP' } as const;
export type AppAlertModalAlignment = keyof typeof AppAlertModalAlignment;

export interface AppAlertButton {
  /** Without a text there is no button. */
  text?: string;
  onPress?: () => unknown;
  /**
   * For what leads elsewhere: closes the dialog, and runs once that has gone. It comes after `onPress`, unless that says
   * false, perhaps after a request: then the dialog stays.
   */
  next?: () => void;
  type?: AppButtonType;
  loading?: boolean;
  trackingEvent?: TrackingEvent;
  disabled?: boolean;
}

export interface AppAlertModalV2Props {
  isOpen: boolean;
  /** The alert asks to be closed; it never closes by itself. */
  onClose?: () => void;
  type?: AppAlertType;
  alignment?: AppAlertModalAlignment;
  title?: string;
  /** Without a title: the type's icon stands alone. */
  showIcon?: boolean;
  /** What a screen reader calls a dialog without title and message. */
  label?: string;
  hideCloseBtn?: boolean;
  /** Neither a touch beside it, a notification nor another screen closes it. */
  staysOpen?: boolean;
  /** Its buttons take no touch at first, which was meant for what it covers. Not for one that stands in the way of that. */
  opensByItself?: boolean;
  /** Whether the system's back button closes it; unless given, only where it has a close button. */
  closesOnBack?: boolean;
  useCheckCloseIcon?: boolean;
  headerImageSource?: PictureSource;
  message?: string;
  markdownMessage?: boolean;
  /** Centred above the message. */
  customIcon?: ReactNode;
  children?: ReactNode;
  confirmBtn?: AppAlertButton;
  /** Closes the dialog, unless it has an `onPress` of its own: then closing is left to the caller. */
  secondaryBtn?: AppAlertButton;
  backgroundColorOverride?: string;
  style?: StyleProp<ViewStyle>;
  /** It has hidden, whatever closed it. */
  onModalHide?: () => void;
  themeOverride?: Themes;
  testID?: string;
}

export const appAlertModalTestIDs = {
  button: { confirmButton: 'confirm-button', secondaryButton: 'secondary-button', closeButton: 'close-button' },
  shield: 'alert-shield',
};
