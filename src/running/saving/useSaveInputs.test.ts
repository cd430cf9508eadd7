import { act, renderHook } from '@testing-library/react';

import { useSaveInputs } from './useSaveInputs';

test('a word that an iPhone corrects while the field is left stays corrected', () => {
  const { result } = renderHook(() => useSaveInputs({ description: 'Felt goof' }));
  const { description } = result.current;
  // Both come before anything is drawn anew.
  act(() => {
    description.setText('Felt good ');
    description.trim();
  });
  expect(result.current.texts.description).toBe('Felt good');
});

test('blanks alone are no name', () => {
  const { result } = renderHook(() => useSaveInputs({ name: 'Monday Morning Run' }));
  act(() => result.current.workoutName.setText('  '));
  expect(result.current.texts.name).toBe('');
});
