import type { ApolloClient } from '@apollo/client';

import { GetWarmCoolRoutineDocument } from '@/api';

import { isRunDay } from './day';

/** A run's stretches as far as the phone has them. An expected answer keeps them: they may be opened before the real one. */
export function knownRoutines(client: ApolloClient, workoutId: string) {
  const day = client.readQuery({ query: GetWarmCoolRoutineDocument, variables: { workoutId } })?.getWorkout;
  return isRunDay(day) ? { warmUpRoutine: day.warmUpRoutine, coolDownRoutine: day.coolDownRoutine } : {};
}
