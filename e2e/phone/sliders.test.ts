import { fireEvent } from '@testing-library/react-native/pure';
import type { TestInstance } from 'test-renderer';

import { activities } from '../screens/activities.ts';
import { planDates } from '../screens/planDates.ts';
import { find, screen, until } from './support/app';
import { grab } from './support/gestures';
import { showScreen } from './support/screens';

/** By the one name under which iOS lets a screen reader move it. */
const findAdjustable = () =>
  until(() => {
    const [view] = screen.container.queryAll(({ props }) => props.accessibilityRole === 'adjustable');
    if (!view) throw new Error('Nothing on the screen can be adjusted');
    return view;
  });
const adjust = async (actionName: 'increment' | 'decrement') =>
  fireEvent(await findAdjustable(), 'accessibilityAction', { nativeEvent: { actionName } });

test('a finger and a screen reader move a slider, on a screen that a swipe in its middle doesn’t close', async () => {
  await showScreen(planDates.editLongestRun);
  const finger = await grab(await findAdjustable());
  await finger.moveRight(500);
  await finger.lift();
  await find({ text: '30km' });
  await adjust('decrement');
  await find({ text: '29km' });

  const isLeftBySwipe = [];
  for (let view: TestInstance | null = await findAdjustable(); view; view = view.parent) {
    if (view.type === 'RNSScreen') isLeftBySwipe.push(view.props.fullScreenSwipeEnabled);
  }
  // Each stack around it listens to swipes of its own. The outermost holds one screen only.
  expect(isLeftBySwipe.slice(0, -1)).toEqual(['false', 'false']);
});

test('a screen reader steps through the periods of the distance chart', async () => {
  await showScreen(activities.performance);
  const period = async () => (await findAdjustable()).props['aria-valuenow'];
  const last = await period();
  await adjust('decrement');
  expect(await period()).toBe(last - 1);
});
