import { AppRadioGroup, type AppRadioOption } from '@/ui/AppRadioGroup';

import { AppBottomModalWithCancelButton } from '../moderation/AppBottomModalWithCancelButton';

interface AppBottomModalRadioMenuProps<T> {
  isOpen: boolean;
  onClose: () => void;
  options: AppRadioOption<T>[];
  value: T;
  /** The caller closes the menu. */
  onChange: (value: T, index: number) => void;
  trackingId: string;
  /** What a screen reader calls it. */
  label: string;
}

/** One choice at the bottom of the screen. */
export const AppBottomModalRadioMenu = <T,>({
  isOpen,
  onClose,
  label,
  onChange,
  ...group
}: AppBottomModalRadioMenuProps<T>) => (
  <AppBottomModalWithCancelButton isOpen={isOpen} onClose={onClose} label={label}>
    <AppRadioGroup {...group} setValue={onChange} />
  </AppBottomModalWithCancelButton>
);
