import { memo } from 'react';

import type { TrophyType } from '@/api/enums';
import { CircleView } from '@/ui/CircleView';
import { Icon, type IconName } from '@/ui/Icon';
import { COLORS_V2, hexToRGB } from '@/ui/theme';

type AnyType = TrophyType | null | undefined;

export const TROPHY_ICON_SIZE = 40;
/** By how much each ring is smaller than the one around it. */
const RING = 7;

const { primary, secondary } = COLORS_V2;

const LOOKS: Record<TrophyType, { color: string; icon: IconName }> = {
  PLAN_RUNS: { color: primary.neptune, icon: 'run' },
  PLAN_STRENGTH: { color: primary.black, icon: 'strength' },
  PLAN_MOBILITY: { color: secondary.mobility, icon: 'mobility' },
  PLAN_PILATES: { color: secondary.pilates, icon: 'pilates' },
  TOTAL_DISTANCE: { color: secondary.blue, icon: 'route' },
  MAX_DISTANCE: { color: secondary.red, icon: 'run' },
  COMPLETED_PLANS: { color: secondary.purple, icon: 'medal' },
};

const lookOf = (type: AnyType) => (type && LOOKS[type]) ?? { color: primary.black, icon: 'trophy' as const };

export function getTrophyColor(type: AnyType): [outer: string, middle: string, inner: string] {
  const { color } = lookOf(type);
  return [hexToRGB(color, 0.4), hexToRGB(color, 0.7), color];
}

export const getTrophyIcon = (type: AnyType) => (
  <Icon name={lookOf(type).icon} size={TROPHY_ICON_SIZE} color={primary.white} />
);

/** Three rings around the type's drawing; faint until it is earned. */
export function TrophyBadge({ type, completed, size }: { type: AnyType; completed?: boolean | null; size: number }) {
  const [outer, middle, inner] = getTrophyColor(type);
  return (
    <CircleView size={size} color={outer} opacity={completed ? 1 : 0.25}>
      <CircleView size={size - RING} color={middle}>
        <CircleView size={size - 2 * RING} color={inner}>
          {getTrophyIcon(type)}
        </CircleView>
      </CircleView>
    </CircleView>
  );
}

export const MemoizedTrophyBadge = memo(TrophyBadge);
