import { useGetPerformanceSummariesQuery } from '@/api';
import type { UnitOfMeasurementV2 } from '@/api/enums';
import { useOnForeground } from '@/services/hooks/useOnForeground';
import { useOnReturn } from '@/services/hooks/useOnReturn';
import { useToday } from '@/services/hooks/useToday';
import { convertMetersRounded } from '@/text/units';

import { TodayInsightCardWeeklyMileage } from './distanceCards';

/** All that was run since Monday, for a week without a plan. */
export function RecordedWeek({ uom }: { uom: UnitOfMeasurementV2 }) {
  const { data, refetch } = useGetPerformanceSummariesQuery({
    fetchPolicy: 'cache-and-network',
    nextFetchPolicy: 'cache-first',
    variables: { numWeeks: 1, numMonths: 1, startDate: String(new Date(useToday())) },
  });
  // Nobody waits for it, and the last figure stays.
  const refresh = () => void refetch().catch(() => {});
  useOnReturn(refresh);
  useOnForeground({ waitTime: 0, onForeground: refresh });

  const week = data?.getPreviousWeeklySummaries?.at(-1);
  if (!week) return null;
  return <TodayInsightCardWeeklyMileage actualWeekDistance={convertMetersRounded(week.distance, uom, 1)} uom={uom} />;
}
