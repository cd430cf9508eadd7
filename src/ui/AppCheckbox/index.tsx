import type { LockedV3 } from '@/api';
import { LockedTypeV3 } from '@/api/enums';
import type { TrackingEvent } from '@/services/analytics';
import { spoken } from '@/text/spoken';
import { AppTouchable } from '@/ui/AppTouchable';
import { FINGER, SPACING } from '@/ui/theme';

import { type CheckboxSize, CheckedCheckbox, LockedCheckbox, SkippedIcon, UncheckedCheckbox } from './looks';

export { appCheckboxTestIDs, CheckedCheckbox, SkippedIcon, UncheckedCheckbox } from './looks';

interface AppCheckboxProps {
  /** What the box stands for, for screen readers. */
  'aria-label'?: string;
  isChecked?: boolean;
  isSkipped?: boolean;
  /** The lock of the week or workout that the box completes. */
  locked?: Pick<LockedV3, 'isLocked' | 'lockedType'> | null;
  disabled?: boolean;
  /** Keeps the normal look while disabled. */
  enabledAppearance?: boolean;
  onPress?: () => void;
  /** Takes the taps on a skipped box. */
  onPressSkip?: () => void;
  boxColor?: string;
  checkColor?: string;
  outlineColor?: string;
  size?: CheckboxSize;
  /** Sent with " Checked" or " Unchecked" after its name: what the tap does. */
  trackingEvent?: TrackingEvent;
}

/** These weeks can't be completed now, but an ordinary box invites the tap that explains why. */
const SHOWN_UNLOCKED: unknown[] = [
  LockedTypeV3.NotActiveWeek,
  LockedTypeV3.FutureWeekViewable,
  LockedTypeV3.PastWeekLocked,
];

export function AppCheckbox({
  'aria-label': label,
  isChecked,
  isSkipped,
  locked,
  disabled,
  enabledAppearance,
  onPress,
  onPressSkip,
  boxColor,
  checkColor,
  outlineColor,
  size = 'small',
  trackingEvent,
}: AppCheckboxProps) {
  const checked = isChecked === true;
  const skipped = !checked && isSkipped === true;
  const showsLock = !checked && !skipped && !!locked?.isLocked && !SHOWN_UNLOCKED.includes(locked.lockedType);
  const unskips = skipped && !!onPressSkip;
  const look = { size, disabled: disabled && !enabledAppearance };
  const name = [label, skipped && spoken.skipped, showsLock && spoken.locked].filter(Boolean).join(', ');

  return (
    <AppTouchable
      role="checkbox"
      aria-checked={checked}
      aria-label={name || undefined}
      disabled={disabled && !unskips}
      hitSlop={(FINGER - SPACING.s24) / 2}
      haptic="selection"
      onPress={unskips ? onPressSkip : onPress}
      trackingEvent={
        trackingEvent && !unskips
          ? { ...trackingEvent, name: `${trackingEvent.name} ${checked ? 'Unchecked' : 'Checked'}` }
          : undefined
      }
      style={{ borderRadius: SPACING.s8 }}
    >
      {checked ? (
        <CheckedCheckbox {...look} boxColor={boxColor} checkColor={checkColor} />
      ) : skipped ? (
        <SkippedIcon {...look} />
      ) : showsLock ? (
        <LockedCheckbox size={size} />
      ) : (
        <UncheckedCheckbox {...look} outlineColor={outlineColor} />
      )}
    </AppTouchable>
  );
}
