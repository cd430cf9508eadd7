import { screen } from '@testing-library/react';
import { useState } from 'react';

import type { GetUserOnboardingDefaultsQuery } from '@/api';
import { pass, renderInApp, server } from '@/testing';
import { AppText } from '@/ui/AppText';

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
