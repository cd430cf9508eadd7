import { act, screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { calls, pass, press, renderInApp } from '@/testing';

import { StrengthExerciseTimer } from './StrengthExerciseTimer';

const onFinish = jest.fn();
beforeEach(() => onFinish.mockClear());

const show = (props: { active?: boolean; isUniLateral?: boolean } = {}) =>
  renderInApp(
    <StrengthExerciseTimer isExercise isUniLateral={false} timer={30} active onFinish={onFinish} {...props} />,
  );
const pill = () => screen.getByRole('button', { name: /^Timer/ });
const text = () => pill().textContent;
/** The phone was busy or asleep: no timer has fired meanwhile. */
const leap = (ms: number) => act(async () => simulatedDevice.clock.set(simulatedDevice.clock.state().simulated + ms));

test('counts by the clock, also after a pause or behind another app, and then finishes the exercise', async () => {
  await show();
  simulatedDevice.clock.stop();
  await press(pill());
  await press(pill());
  await pass(10_000, 1000);
  expect(text()).toBe('Timer 20s');

  await press(pill());
  await pass(60_000);
  expect(text()).toBe('Timer 20s');
  await press(pill());

  act(() => simulatedDevice.system.set({ appState: 'background' }));
  await pass(10_000, 1000);
  expect(text()).toBe('Timer 20s');
  act(() => simulatedDevice.system.set({ appState: 'active' }));
  expect(text()).toBe('Timer 10s');
  act(() => simulatedDevice.system.set({ appState: 'background' }));
  await leap(9000);
  await pass(100);
  expect(onFinish).not.toHaveBeenCalled();
  await pass(1000, 100);
  expect([text(), onFinish.mock.calls.length]).toEqual(['Timer 30s', 1]);
  expect(calls('backgroundClock', 'start')).toHaveLength(2);
  expect(calls('haptics', 'play')).toContainEqual(['heavy']);
});

test('an exercise for each side takes two runs', async () => {
  await show({ isUniLateral: true });
  await press(pill());
  await pass(30_000, 1000);
  expect(onFinish).not.toHaveBeenCalled();
  await press(pill());
  await pass(30_000, 1000);
  expect(onFinish).toHaveBeenCalledTimes(1);
});

test('an exercise that isn’t the current one finishes nothing', async () => {
  await show({ active: false });
  await press(pill());
  await pass(31_000, 1000);
  expect([text(), onFinish.mock.calls.length]).toEqual(['Timer 30s', 0]);
});
