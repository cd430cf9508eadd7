import { act, fireEvent, screen } from '@testing-library/react';
import { Keyboard } from 'react-native';

import { simulatedDevice } from '@/platform/simulator';
import { press, renderInApp } from '@/testing';

import { SaveActivityButton } from './SaveActivityButton';
import { recordActivityResultScreenTestIDs as testIDs } from './testIDs';
import { useSaveInputs } from './useSaveInputs';
import { WorkoutResultSaveInputs } from './WorkoutResultSaveInputs';

test('a word that an iPhone corrects as its keyboard closes is saved as corrected, and once', async () => {
  const save = jest.fn();
  function SaveScreen() {
    const { texts, description } = useSaveInputs({ description: 'Felt goof' });
    return (
      <>
        <WorkoutResultSaveInputs description={description} />
        <SaveActivityButton activityType="RUN" onPress={() => save(texts.description)} />
      </>
    );
  }
  simulatedDevice.clock.stop();
  await renderInApp(<SaveScreen />);
  jest.spyOn(Keyboard, 'isVisible').mockReturnValue(true);
  const dismiss = jest.spyOn(Keyboard, 'dismiss').mockReturnValue();

  await press('Save');
  await press('Save');
  expect([dismiss.mock.calls.length, save.mock.calls.length]).toEqual([1, 0]);
  act(() => {
    const field = screen.getByTestId(testIDs.input.description);
    fireEvent.change(field, { target: { value: 'Felt good' } });
    fireEvent.blur(field);
  });
  expect(save.mock.calls).toEqual([['Felt good']]);
});
