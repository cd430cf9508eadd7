import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';

import { findRecord, type ROUTE_ACTIVITY_LAPS, type RouteParams } from '@/services/routes';
import { AppScreen } from '@/ui/AppScreen';

import { ActivityLapsTable } from './ActivityLapsTable';

export function ActivitySummaryLapsScreen({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_ACTIVITY_LAPS>) {
  const { lapsKey, unit, unitShort } = params;
  // Kept, since the record is forgotten while the screen slides out.
  const [record] = useState(() => findRecord(lapsKey));
  return (
    <AppScreen>
      <ActivityLapsTable laps={record?.laps} flatStepsV2={record?.flatPlannedSteps} unit={unit} unitShort={unitShort} />
    </AppScreen>
  );
}
