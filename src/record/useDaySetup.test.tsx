import { act } from '@testing-library/react';
import { useState } from 'react';

import { GetRecordWorkoutStepsDocument } from '@/api';
import { answerTo } from '@/api/testing/answers';
import type { RecordedActivity } from '@/running/recording/model';
import { renderHookInApp, server, settle } from '@/testing';

import { createBaseActivityData } from './engine/createActivity';
import { useDaySetup } from './useDaySetup';

test('a day that changes while the recorder is still loading can be started', async () => {
  const answer = answerTo(GetRecordWorkoutStepsDocument) as { getWorkout: { id: string; treadmill: object } };
  const day = { ...answer.getWorkout, id: 'day' };
  const serve = (description: string) =>
    server.on('GetRecordWorkoutSteps', {
      data: { ...answer, getWorkout: { ...day, treadmill: { ...day.treadmill, description } } },
    });
  const params = { dayId: day.id };
  const loading: (() => void)[] = [];

  serve('Four times 400 m');
  const { result } = await renderHookInApp(() => {
    const [activity, setActivity] = useState<RecordedActivity | null>(null);
    return useDaySetup(params, {
      surface: 'treadmill',
      isRestored: true,
      isInactive: true,
      activity,
      prepare({ metadata: { plannedWorkoutMetadata: workoutMetadata } }) {
        loading.push(() => setActivity(createBaseActivityData({ activityType: 'INDOOR_RUN', workoutMetadata })));
      },
    });
  });
  serve('Five times 400 m');
  await act(async () => void (await result.current.refetch()));
  await settle();
  expect(result.current.isReady).toBe(false);

  act(() => loading.forEach((finish) => finish()));
  expect(result.current.isReady).toBe(true);
});
