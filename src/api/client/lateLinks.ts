import { ApolloLink } from '@apollo/client';
import { from, mergeMap } from 'rxjs';

import type { NamedOperations } from '../generated/names';

type Changes = readonly (keyof typeof NamedOperations.Mutation)[];

/** All that changes workouts and weeks of the plan. */
export const WORKOUT_CHANGES: Changes = [
  'UpdateWorkout',
  'UpdateWorkoutNotes',
  'UpdateWeekWorkouts',
  'UpdateWorkoutDays',
  'ResetWorkoutDays',
  'UpdateWorkoutScheduledTime',
  'UpdateTrainingCalendar',
  'UpdateWarmCoolRoutine',
  'OverrideSpeedTargetForWorkout',
  'LinkActivity',
];

export const isOneOf = (changes: readonly string[], { operationName = '' }: ApolloLink.Operation) =>
  changes.includes(operationName);

/** A link that most operations pass by: its code comes with the first that doesn't, so the first screen needn't wait. */
export const createLateLink = (
  isMeant: (operation: ApolloLink.Operation) => boolean,
  load: () => Promise<ApolloLink>,
) =>
  new ApolloLink((operation, forward) =>
    isMeant(operation) ? from(load()).pipe(mergeMap((link) => link.request(operation, forward))) : forward(operation),
  );
