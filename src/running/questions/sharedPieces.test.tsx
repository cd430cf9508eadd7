import { fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';

import type { GetUserOnboardingDefaultsQuery } from '@/api';
import { pass, press, renderInApp, server, settle } from '@/testing';
import { AppText } from '@/ui/AppText';

import { createTerrainOptions } from './createTerrainOptions';
import { CustomIconRadioGroup } from './CustomIconRadioGroup';
import { MailingListEmailModal } from './MailingListEmailModal';
import { OnboardingTitle } from './OnboardingTitle';
import { onboardingDefaultsOf, useOnboardingDefaults } from './useOnboardingDefaults';
import { withDefaults } from './withDefaults';

describe('the earlier answers', () => {
  const of = (getActiveOrderV2: object | null, userProfile: object = { unitOfMeasurementV2: 'MILES' }) =>
    onboardingDefaultsOf({ getActiveOrderV2, userProfile } as GetUserOnboardingDefaultsQuery);

  test('of a runner without a plan are the profile’s', () => {
    expect(of(null)).toEqual({ isNewUser: true, shouldAskForUOM: true, defaultUOM: 'MILES' });
  });

  test('leave out what is empty', () => {
    const order = { estimatedRaceTime: '', runsPerWeek: '0', daysOfWeekRun: ['MONDAY', null] };
    expect(of(order, {})).toEqual({ isNewUser: false, shouldAskForUOM: true, defaultDaysAvailable: ['MONDAY'] });
  });

  test.each([
    [true, 'ADVANCED', 'ADVANCED'],
    [true, null, 'BEGINNER'],
    [false, 'ADVANCED', 'BEGINNER'],
  ])('of a plan completed: %s, towards %s, give %s', (completed, finishingAbilityV2, ability) => {
    expect(of({ runningAbility: 'BEGINNER', plan: { completed, finishingAbilityV2 } }).defaultAbility).toBe(ability);
  });

  test('begin with the race time that the runner could run now, and not with the one of months ago', () => {
    const weeks = ['25:00', '24:10'].map((display) => ({ estCurrentRaceTimesV2: [{ key: 'FIVE_K', display }] }));
    const told = { estimatedRaceTime: '25:00', estimatedRaceTimeType: 'FIVE_K' };
    expect(of({ ...told, plan: { activeWeekIndex: 1, weeks } }).defaultCurrentRaceTime).toBe('24:10');
    expect(of({ ...told, plan: null }).defaultCurrentRaceTime).toBe('25:00');
  });

  const Step = withDefaults(function Step() {
    const [runs] = useState(useOnboardingDefaults().defaultRunsPerWeek);
    return <AppText>Starts on {runs ?? 'nothing'}</AppText>;
  });

  test('are there for a step that opens its stack', async () => {
    await renderInApp(<Step />, { as: 'ana' });
    screen.getByText(/^Starts on \d$/);
  });

  test('aren’t waited for long', async () => {
    server.answer = () => new Promise(() => {});
    await renderInApp(<Step />);
    await pass(1500);
    screen.getByText('Starts on nothing');
  });
});

test.each([
  [true, undefined, ['Flat', 'Rolling', 'Moderate', 'Hilly']],
  [false, [], ['Flat', 'Moderate', 'Hilly']],
  [true, ['Flat', 'Hilly'], ['Flat', 'Hilly']],
  [false, ['Rolling'], []],
] as const)(
  'with rolling ground: %s, and %j allowed, %j can be chosen',
  (shouldDisplayRolling, allowedTerrains, open) => {
    const options = createTerrainOptions({ theme: 'dark', uom: 'MILES', shouldDisplayRolling, allowedTerrains });
    expect(options.filter(({ disabled }) => !disabled).map(({ value }) => value)).toEqual(open);
  },
);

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
