import { memo } from 'react';

import type { PlanWeek } from '@/running/plan/data/usePlan';
import { ANIMATION_DELAY } from '@/ui/motion';
import { FadeInDown } from '@/ui/motion/FadeInDown';

import { WeekOverviewCard, type WeekOverviewCardProps } from '../weekCard/WeekOverviewCard';

interface WeekItemProps extends Omit<WeekOverviewCardProps, 'onPressWeek' | 'onWeekLocked'> {
  onOpen: (weekIndex: number) => void;
  onLocked: (week: PlanWeek) => void;
}

/** Binds a card to its week here, so that a change of one week leaves the other cards alone. */
export const WeekItem = memo(function WeekItem({ onOpen, onLocked, ...card }: WeekItemProps) {
  const { week } = card;
  return (
    <FadeInDown delay={ANIMATION_DELAY.dly200}>
      <WeekOverviewCard {...card} onPressWeek={() => onOpen(week.weekIndex ?? 1)} onWeekLocked={() => onLocked(week)} />
    </FadeInDown>
  );
});
