import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import type { GetAllActivitiesByDateQuery, GetWorkoutsSummariesQuery } from '@/api';
import type { ROUTE_ACTIVITIES_HOME, RouteParams } from '@/services/routes';

type ItemOf<List> = NonNullable<List> extends readonly (infer Item)[] ? NonNullable<Item> : never;

export type Navigation = NativeStackNavigationProp<RouteParams, typeof ROUTE_ACTIVITIES_HOME>;

export type ListedActivity = ItemOf<NonNullable<GetAllActivitiesByDateQuery['getAllActivitiesByDate']>['activities']>;

export type MonthSummary = ItemOf<GetWorkoutsSummariesQuery['getPreviousMonthlySummaries']>;

export type ListedOrder = ItemOf<GetWorkoutsSummariesQuery['getAllOrders']>;

/** Milliseconds since the epoch, both included. */
export interface DateRange {
  start: number;
  end: number;
}
