import { act } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { navigationRef } from '@/services/navigation';
import { ROUTE_TRAIN_WEEK_DETAIL, ROUTE_TRAIN_WEEK_EDIT } from '@/services/routes';
import { openRouteNames, pass, press, renderScreen, server, settle } from '@/testing';
import { AppButton } from '@/ui/AppButton';
import { UnsavedChangesAlert } from '@/ui/UnsavedChanges';

import { useSaveWeekEdits } from './useSaveWeekEdits';

function Editor() {
  const { save, isSaving, question } = useSaveWeekEdits({ isReset: false, moves: { run: 'FRIDAY' } }, [{ id: 'run' }]);
  return (
    <>
      <AppButton loading={isSaving} onPress={() => void save()}>
        Save
      </AppButton>
      <UnsavedChangesAlert {...question} />
    </>
  );
}

test('an answer that comes after the runner has left closes no other screen', async () => {
  let answer!: (usual: undefined) => void;
  server.on('UpdateWorkoutDays', () => new Promise((resolve) => (answer = resolve)));
  await renderScreen(ROUTE_TRAIN_WEEK_EDIT, Editor, { params: { weekIndex: 1 } });
  await press('Save');
  act(() => navigationRef.goBack());
  await press('Yes');
  act(() => navigationRef.navigate(ROUTE_TRAIN_WEEK_DETAIL, { weekIndex: 1 }));

  answer(undefined);
  await settle();
  await pass(1000);
  expect(openRouteNames()).toEqual([ROUTE_TRAIN_WEEK_DETAIL]);
});

test('the editor stays under the finger until a double tap on Save is over', async () => {
  simulatedDevice.clock.stop();
  server.on('UpdateWorkoutDays', { data: { updateWorkoutDays: [{ __typename: 'Day', id: 'run', day: 'FRIDAY' }] } });
  await renderScreen(ROUTE_TRAIN_WEEK_EDIT, Editor, { params: { weekIndex: 1 } });
  const before = openRouteNames();
  await press('Save');
  await pass(350);
  await press('Save');
  expect([openRouteNames(), server.sent('UpdateWorkoutDays').length]).toEqual([before, 1]);
  await pass(50);
  expect(openRouteNames()).not.toContain(ROUTE_TRAIN_WEEK_EDIT);
});
