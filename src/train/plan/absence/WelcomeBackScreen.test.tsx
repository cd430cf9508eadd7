import { act, screen } from '@testing-library/react';

import { press, renderInApp } from '@/testing';

import { WelcomeBackScreen } from './WelcomeBackScreen';

const actions = { continuePlanLoading: false, onContinuePlan: jest.fn(), onStartNewPlan: jest.fn() };

test('a plan is restarted once, after a warning', async () => {
  let finish = () => {};
  const onRestartPlan = jest.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  await renderInApp(<WelcomeBackScreen {...actions} onRestartPlan={onRestartPlan} />);

  await press('Restart current plan');
  expect(onRestartPlan).not.toHaveBeenCalled();
  await press('OK');
  await press('OK');
  await press('Cancel');
  expect(onRestartPlan).toHaveBeenCalledTimes(1);

  // It failed: the runner can try again, or leave it.
  await act(async () => finish());
  await press('OK');
  expect(onRestartPlan).toHaveBeenCalledTimes(2);
  await act(async () => finish());
  await press('Cancel');
  expect(screen.queryByText('Are you sure?')).toBeNull();
});

test('without a plan there is none to restart', async () => {
  await renderInApp(<WelcomeBackScreen {...actions} onRestartPlan={jest.fn()} />, { as: 'new' });
  screen.getByText('Start new plan');
  expect(screen.queryByText('Restart current plan')).toBeNull();
});
