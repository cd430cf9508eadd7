import { fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';

import { AppTimePicker, appTimePickerTestIDs } from '.';

const { hourId, minuteId, secondId } = appTimePickerTestIDs;

function show(props: ComponentProps<typeof AppTimePicker>) {
  const onChange = jest.fn();
  render(<AppTimePicker {...props} onChange={onChange} />);
  return onChange;
}

const pick = (id: string, value: number) => fireEvent.change(screen.getByTestId(id), { target: { value } });
const choices = (id: string) =>
  Array.from((screen.getByTestId(id) as HTMLSelectElement).options, (option) => option.text);

test.each<[string, ComponentProps<typeof AppTimePicker>, [number, number, number]]>([
  ['nothing given', {}, [0, 0, 0]],
  [
    'a time within its bounds',
    { parsedTime: { minute: 25, second: 30 }, bounds: { min: 600, max: 5400 } },
    [0, 25, 30],
  ],
  ['nothing given, under a minimum', { bounds: { min: 600, max: 5400 } }, [0, 10, 0]],
  ['a time over the maximum', { parsedTime: { hour: 3 }, bounds: { min: 600, max: 5400 } }, [1, 30, 0]],
  ['a time too long for the distance', { parsedTime: { hour: 2, minute: 5 }, type: 'FIVE_K' }, [1, 59, 59]],
])('reports the shown time at once: %s', (_, props, expected) => {
  expect(show(props).mock.calls).toEqual([expected]);
});

test('offers only what its end allows, and moves a choice beyond the bounds to the nearest time inside', () => {
  const onChange = show({ parsedTime: { minute: 45, second: 20 }, bounds: { min: 600, max: 5400 } });
  expect(choices(hourId)).toEqual(['0', '1']);
  pick(hourId, 1);
  expect(onChange).toHaveBeenLastCalledWith(1, 30, 0);
  expect(choices(minuteId)).toHaveLength(31);
  expect(choices(secondId)).toEqual(['00']);
  pick(hourId, 0);
  pick(minuteId, 5);
  expect(onChange).toHaveBeenLastCalledWith(0, 10, 0);
});
