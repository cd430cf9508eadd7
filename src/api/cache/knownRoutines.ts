import type { ApolloClient } from '@apollo/client';

import { GetWarmCoolRoutineDocument } from '../generated/workout';

/** A run's stretches as far as the phone has them. An expected answer keeps them: they may be opened before the real one. */
export function knownRoutines(client: ApolloClient, workoutId: string) {
  const day = client.readQuery({ query: GetWarmCoolRoutineDocument, variables: { workoutId } })?.getWorkout;
  return day?.__typename === 'Day' ? { warmUpRoutine: day.warmUpRoutine, coolDownRoutine: day.coolDownRoutine } : {};
}
