import { fireEvent, screen } from '@testing-library/react';

import { press, renderInApp, server, settle } from '@/testing';

import { CustomIconRadioGroup } from './CustomIconRadioGroup';
import { MailingListEmailModal } from './MailingListEmailModal';
import { OnboardingTitle } from './OnboardingTitle';

test('a disabled card explains itself or stays silent, and only the chosen Elite has a switch', async () => {
  const [setValue, setPlus] = [jest.fn(), jest.fn()];
  const options = [
    { value: 'BEGINNER', title: 'Beginner', disabled: true, disabledInfoText: 'Not for this plan' },
    { value: 'INTERMEDIATE', title: 'Intermediate', disabled: true },
    { value: 'ELITE', title: 'Elite', onSelectText: 'Quite a lot' },
  ];
  const list = (value?: string) => (
    <CustomIconRadioGroup {...{ options, value, setValue }} trackingId="Ability" setSecondaryValue={setPlus} />
  );
  const { rerender } = await renderInApp(list());
  expect(screen.queryByRole('switch') ?? screen.queryByText('Quite a lot')).toBeNull();
  for (const name of ['Intermediate', 'Elite', 'Beginner']) await press(screen.getByText(name));
  screen.getByText('Not for this plan');
  expect(setValue.mock.calls).toEqual([['ELITE']]);

  await rerender(list('ELITE'));
  screen.getByText('Quite a lot');
  await press(screen.getByTestId('elitePlusToggle'));
  expect(setPlus.mock.calls).toEqual([[true]]);
});

test('a title keeps its words when one of them is coloured', async () => {
  await renderInApp(
    <OnboardingTitle title="Your current time?" experimentWord=" current" isChangeTextColourExperiment="#ff0000" />,
  );
  expect(screen.getByRole('heading').textContent).toBe('Your current time?');
  expect(screen.getByText('current').style.color).toMatch(/255, 0, 0/);
  expect(screen.queryByTestId('onboarding-title-info-button')).toBeNull();
});

test('an address is not taken from whoever closes the question for it before it is checked', async () => {
  const [onSubmit, onClose] = [jest.fn(), jest.fn()];
  let answer!: () => void;
  const free = { data: { getMailingListStatus: 'NOT_REGISTERED' } };
  server.on('GetMailingListStatus', () => new Promise((resolve) => (answer = () => resolve(free))));
  await renderInApp(<MailingListEmailModal {...{ isOpen: true, onSubmit, onClose }} />);
  fireEvent.change(screen.getByPlaceholderText('Enter your email'), { target: { value: 'own@example.com' } });
  for (const closesFirst of [true, false]) {
    await press('Submit');
    if (closesFirst) await press('Close');
    answer();
    await settle();
    expect(onSubmit).toHaveBeenCalledTimes(closesFirst ? 0 : 1);
  }
});
