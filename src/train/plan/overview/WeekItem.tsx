import { memo } from 'react';

import { FadeInDown } from '@/ui/motion/FadeInDown';
import { ANIMATION_DELAY } from '@/ui/motion';

import { type OverviewWeek, WeekOverviewCard, type WeekOverviewCardProps } from '../weekCard/WeekOverviewCard';

interface WeekItemProps extends Omit<WeekOverviewCardProps, 'onPressWeek' | 'onWeekLocked'> {
  onOpen: (weekIndex: number) => void;
  onLocked: (week: OverviewWeek) => void;
}

/** A list draws all its rows anew whenever one of them changes: this keeps a week from drawing the others. */
export const WeekItem = memo(function WeekItem({ onOpen, onLocked, ...card }: WeekItemProps) {
  const { week } = card;
  return (
    <FadeInDown delay={ANIMATION_DELAY.dly200}>
      <WeekOverviewCard {...card} onPressWeek={() => onOpen(week.weekIndex ?? 1)} onWeekLocked={() => onLocked(week)} />
    </FadeInDown>
  );
});
