import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { findRecord, type ROUTE_ACTIVITY_LAPS, type RouteParams } from '@/services/routes';
import { AppScreen } from '@/ui/AppScreen';

import { ActivityLapsTable } from './ActivityLapsTable';

export function ActivitySummaryLapsScreen({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_ACTIVITY_LAPS>) {
  const { lapsKey, unit, unitShort } = params;
  const record = findRecord(lapsKey);
  return (
    <AppScreen>
      <ActivityLapsTable laps={record?.laps} flatStepsV2={record?.flatPlannedSteps} unit={unit} unitShort={unitShort} />
    </AppScreen>
  );
}
