/** What a run shows and leaves outside the app. */
import { Platform } from 'react-native';

import { foregroundService } from './native/expoLocation';
import { liveActivities } from './native/expoWidgets';
import { createWorld, launch, relaunch, until } from './support/app';

const FIGURES = { flatSteps: [], currentStepIndex: 0, distance: 0, movingTime: 0, unit: 'KILOMETERS' };
const createCard = () => require('@/record/liveActivity/liveActivity').createLiveActivity(() => FIGURES);
const shown = () => (Platform.OS === 'ios' ? liveActivities.length : Number(foregroundService.state === 'PROMOTED'));

test.each(['ana', undefined])('what the last launch has left ends with the next one, signed in as %s', async (as) => {
  await launch(await createWorld(), { as, isHeadless: true });
  await require('@/record/liveActivity/notification').startForegroundService();
  await createCard().configure();
  expect(shown()).toBe(1);
  await relaunch();
  await until(() => expect(shown()).toBe(0));
});

if (Platform.OS === 'ios') {
  test('a card that iOS has ended after eight hours goes with its run', async () => {
    const card = createCard();
    await card.configure();
    liveActivities[0]!.isEnded = true;
    await card.end();
    expect(liveActivities).toEqual([]);
  });
}
