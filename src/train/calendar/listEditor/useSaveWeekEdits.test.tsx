import { act } from '@testing-library/react';

import { navigationRef } from '@/services/navigation';
import { ROUTE_TRAIN_WEEK_DETAIL, ROUTE_TRAIN_WEEK_EDIT } from '@/services/routes';
import { openRouteNames, press, renderScreen, server, settle } from '@/testing';
import { AppButton } from '@/ui/AppButton';
import { UnsavedChangesAlert } from '@/ui/UnsavedChanges';

import { useSaveWeekEdits } from './useSaveWeekEdits';

function Editor() {
  const { save, question } = useSaveWeekEdits({ isReset: false, moves: { run: 'FRIDAY' } }, [{ id: 'run' }]);
  return (
    <>
      <AppButton onPress={() => void save()}>Save</AppButton>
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
  expect(openRouteNames()).toEqual([ROUTE_TRAIN_WEEK_DETAIL]);
});
