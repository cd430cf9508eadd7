import { useNavigation } from '@react-navigation/native';
import { screen } from '@testing-library/react';
import { useState } from 'react';

import type { Shoe } from '@/api';
import { openRoutes, pass, press, renderInApp, server, toast } from '@/testing';
import { AppButton } from '@/ui/AppButton';

import { DUMMY_SHOE } from './shoe';
import { ShoeSelectionModal } from './ShoeSelectionModal';

const details = {
  brand: 'Swift',
  model: '',
  color: '',
  createdOn: 0,
  distance: 0,
  targetDistance: 700_000,
  runs: 0,
  time: 0,
};
const shoe = (name: string, active = false) =>
  ({ __typename: 'Shoe', ...details, id: name, name, active, retired: false, visible: true }) as const;
const [spare, daily] = [shoe('Spare'), shoe('Daily', true)];

const onSelectShoe = jest.fn();

function Caller({ current }: { current?: Shoe }) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <AppButton onPress={() => setIsOpen(true)}>Open</AppButton>
      <AppButton onPress={() => setIsOpen(false)}>Leave</AppButton>
      <ShoeSelectionModal
        {...{ isOpen, onSelectShoe }}
        initialShoe={current}
        onClose={() => setIsOpen(false)}
        navigation={useNavigation()}
      />
    </>
  );
}

function own(getUserShoes: object[]) {
  onSelectShoe.mockReset();
  const userProfile = { __typename: 'User', id: 'User.id', unitOfMeasurementV2: 'MILES', shoe: null };
  server.on('GetShoes', { data: { userProfile, getUserShoes } });
}

const card = (name: RegExp) => screen.getByRole('radio', { name });
const chosen = () => screen.getByRole('radio', { checked: true }).textContent;

test('each opening starts from the caller’s shoe, however late that was known', async () => {
  own([spare, daily]);
  const { rerender } = await renderInApp(<Caller current={DUMMY_SHOE} />);
  await press('Open');
  expect(screen.getAllByRole('radio').map(({ textContent }) => textContent)).toEqual([
    'DailyActiveSwift0/435 mi',
    'SpareSwift0/435 mi',
    'Other / None',
  ]);
  await press('Done');
  expect(onSelectShoe).toHaveBeenLastCalledWith(undefined);

  await rerender(<Caller current={spare} />);
  await press('Open');
  expect(chosen()).toMatch('Spare');
  await press(card(/Daily/));
  await press('Done');
  expect(onSelectShoe).toHaveBeenLastCalledWith(daily);

  await press('Open');
  expect(chosen()).toMatch('Spare');
});

test('a choice that can’t be saved stays open, to be tried again', async () => {
  own([spare]);
  onSelectShoe.mockRejectedValueOnce(new Error('Out of order'));
  await renderInApp(<Caller />);
  await press('Open');
  await press(card(/Spare/));
  await press('Done');
  screen.getByText('Something went wrong, please try again');
  await press('Done');
  expect(onSelectShoe.mock.calls).toEqual([[spare], [spare]]);
  expect(screen.queryByText('My Shoes')).toBeNull();
});

test.each([
  [true, undefined],
  [false, 'Something went wrong, please try again'],
])('an answer that finds the modal opened anew leaves it open; saved: %s, told: %s', async (isSaved, message) => {
  own([spare]);
  let answer!: () => void;
  const saving = new Promise<void>((resolve, reject) => (answer = isSaved ? resolve : reject));
  onSelectShoe.mockReturnValueOnce(saving);
  await renderInApp(<Caller />);
  await press('Open');
  await press('Done');
  await press('Leave');
  await pass(500);
  await press('Open');
  answer();
  await pass(500);
  expect(toast()).toBe(message);
  screen.getByText('My Shoes');
});

test('a runner whose shoes are all retired is led to add one', async () => {
  own([{ ...spare, retired: true }]);
  await renderInApp(<Caller />);
  await press('Open');
  await press('Add Shoe');
  await pass(300);
  expect(openRoutes().at(-1)).toMatchObject({
    name: 'AccountStack',
    params: { screen: 'EditShoe', params: { fromROD: true } },
  });
  expect(onSelectShoe).not.toHaveBeenCalled();
});
