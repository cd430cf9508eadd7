import type { ReactElement } from 'react';

import { LockedTypeV3 } from '@/api/enums';
import { strings } from '@/text';
import type { AppButtonType } from '@/ui/AppButton';
import { AppLottie, AppLottieView, getLottie } from '@/ui/AppLottieView';
import { SPACING, type Themes } from '@/ui/theme';

type LockedType = LockedTypeV3 | null | undefined;

/** Why something is locked, as far as the runner is concerned. */
type Reason = 'weekAhead' | 'skippable' | 'weekBehind' | 'timeLimit' | 'lastSkipped' | 'unknown';

const REASONS: Partial<Record<LockedTypeV3, Reason>> = {
  [LockedTypeV3.NotActiveWeek]: 'weekAhead',
  [LockedTypeV3.FutureWeekViewable]: 'weekAhead',
  [LockedTypeV3.FutureWeekLocked]: 'skippable',
  [LockedTypeV3.TimeLimitReached]: 'skippable',
  [LockedTypeV3.PastWeekLocked]: 'weekBehind',
  [LockedTypeV3.UncompleteTimeLimitReached]: 'timeLimit',
  [LockedTypeV3.LastWeekSkipped]: 'lastSkipped',
};

const reasonOf = (lockedType: LockedType): Reason => (lockedType && REASONS[lockedType]) || 'unknown';

/** The runner may leave the weeks before it out. */
export const isSkippable = (lockedType: LockedType): boolean => reasonOf(lockedType) === 'skippable';

const texts = strings.lockedModal;

export function getLockedModalTitle(lockedType: LockedType): string {
  const reason = reasonOf(lockedType);
  if (reason === 'unknown') return texts.workoutLockedTitle;
  return reason === 'weekAhead' || reason === 'skippable' ? texts.lockedTitle : texts.lockedUncompleteTitle;
}

interface LockDetails {
  lockedType?: LockedType;
  unlockedInDays?: number | null;
  /** Counted from 0, while the messages count from 1. */
  activeWeekIndex?: number;
}

export function getLockedModalSubTitle({ lockedType, unlockedInDays, activeWeekIndex = 0 }: LockDetails): string {
  const currentWeek = activeWeekIndex + 1;
  switch (reasonOf(lockedType)) {
    case 'weekAhead':
      return texts.notActiveWeekCompleteTitle(currentWeek);
    case 'skippable':
      return texts.skipWeekCompleteTitle(currentWeek);
    case 'weekBehind':
      return texts.skipWeekUncompleteTitle(currentWeek - 1);
    case 'lastSkipped':
      return texts.lastWeekSkippedTitle;
    case 'timeLimit':
      if (unlockedInDays != null) return texts.uncompleteTimeLimitReachedTitle(unlockedInDays);
  }
  return texts.workoutLockedMessage;
}

export function getLockedModalIcon(theme: Themes, lockedType: LockedType): ReactElement | undefined {
  const reason = reasonOf(lockedType);
  if (reason !== 'weekAhead' && reason !== 'skippable') return undefined;
  return <AppLottieView source={getLottie(theme, AppLottie.WEEK_SYNC)} style={ICON} />;
}

export const getLockedModalSecondaryText = (lockedType: LockedType): string =>
  isSkippable(lockedType) ? texts.notNowBtn : texts.okBtn;

/** Without a text there is no button. */
export const getLockedModalConfirmText = (lockedType: LockedType): string =>
  isSkippable(lockedType) ? texts.skipBtn : '';

export const getLockedModalConfirmButtonType = (lockedType: LockedType): AppButtonType =>
  isSkippable(lockedType) ? 'errorOutline' : 'secondary';

const ICON = { width: SPACING.s56, height: SPACING.s56 };
