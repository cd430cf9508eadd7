import { NavigationContext } from '@react-navigation/native';
import { use, useDeferredValue, useState } from 'react';

import { clock } from '@/platform/clock';
import { isRaceWeek } from '@/running/plan/rules/weeks';
import { onceRunIsOver, showTickToast } from '@/running/workout/tickFeedback';
import { navigateTo } from '@/services/navigation';
import { painted } from '@/services/painted';
import { ROUTE_CONGRATULATIONS, ROUTE_PLAN_MILESTONE, ROUTE_SECURE_ONBOARDING_STACK_ROOT } from '@/services/routes';
import { useIsConnected } from '@/services/useIsConnected';
import { strings } from '@/text';
import { findWeekStartDateFromDays } from '@/text/calendar';

import { useWeekUpdate } from './useWeekUpdate';
import type { WeekOverviewCardProps } from './WeekOverviewCard';

/** The tick of a week's card: completes the week, or opens it again. */
export function useWeekToggle({
  week,
  setActiveWeekIndex,
  onWeekLocked,
  navigation,
  planLengthWeeks,
}: WeekOverviewCardProps) {
  const screen = use(NavigationContext);
  const isConnected = useIsConnected();
  const updateWeek = useWeekUpdate();

  // By its id, since a list lends the card to another week once this one is out of sight.
  const [update, setUpdate] = useState<{ weekId: string; ticks: boolean }>();
  // The screen shows a changed plan a moment later. Until then the week would seem to be as it was before.
  const lastUpdate = useDeferredValue(update);
  const { weekId, ticks } = update ?? lastUpdate ?? {};
  const isUpdating = weekId === week.id;
  const number = week.weekIndex ?? 0;
  const isCompleting = !week.completed && !week.skipped;

  const openCelebration = () => {
    const isLastWeek = number === planLengthWeeks;
    const isPlanHalfway = number === Math.ceil(planLengthWeeks / 2);
    if (isPlanHalfway || isLastWeek) navigateTo(navigation, ROUTE_PLAN_MILESTONE, { isPlanHalfway });
    if (isRaceWeek(week) && !isLastWeek) {
      navigateTo(navigation, ROUTE_SECURE_ONBOARDING_STACK_ROOT, { screen: ROUTE_CONGRATULATIONS });
    }
  };

  const toggleWeek = async () => {
    if (isUpdating) return;
    if (!isConnected) return showTickToast({ text1: strings.weekOverviewCard.noInternet });
    if (week.lockedV3?.isLocked) return onWeekLocked();

    setUpdate({ weekId: week.id, ticks: isCompleting });
    // All screens follow the plan, so the change reaches it once the tick can be seen.
    await painted();
    // The calendar has moved on from a week that is over, whatever is made up for in it.
    const end = findWeekStartDateFromDays(week.days)?.weekEndDate;
    if (!end || Number(end) > clock.now()) setActiveWeekIndex(isCompleting ? number : number - 1);
    if (!(await updateWeek(week))) setActiveWeekIndex(undefined);
    else if (isCompleting) onceRunIsOver(screen, openCelebration);
    setUpdate(undefined);
  };

  const isTicked = isUpdating ? !!ticks : !!week.completed;
  return { toggleWeek, isTicked, isReopening: isUpdating && !isTicked };
}
