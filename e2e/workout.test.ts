/*
 * Works on the screen of a single workout: its target, linked activities, note, stretches and the
 * start of a run, partly without a network. The tests open it directly through prepared entries,
 * some of which first ask the server for the ids they need. Several then check what follows
 * elsewhere from a change, such as a link that ticks the day or a finished warm-up that leads on
 * to the cooldown.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { ScreenEntry } from './screens/entry.ts';
import { instant, todaysOneOff } from './screens/instant.ts';
import { findDay, workout } from './screens/workout.ts';
import { button } from './support/find.ts';
import { goOffline, hold, useBrowser } from './support/page.ts';
import { scrollTo } from './support/scroll.ts';
import { until } from './support/until.ts';

const openApp = useBrowser();

test('a hilly long run is switched to effort, and the watches get it', async () => {
  const { page } = await openApp.at(workout.longRunByEffort);
  const steps = page.getByTestId('description');
  // Read before the switch, as the page replaces this text; the comparison comes after the message
  // that the update is done.
  const byPace = await steps.innerText();

  await page.getByRole('switch', { name: 'Switch to RPE' }).tap();
  await page.getByText('Synced Workout Update to Wearables').waitFor();
  assert.notEqual(await steps.innerText(), byPace);
});

test('an old run is found among the pages and linked, which completes the day, and unlinked again', async () => {
  const { page } = await openApp.at(workout.link);
  // The run lies further down the list, so it is scrolled to before it can be tapped.
  await (await scrollTo(page.getByText('Run 20', { exact: true }))).tap();

  await page.getByTestId('linked-activity-cards').getByText('Run 20').waitFor();
  await button(page, 'Activity Linked').waitFor();
  // Nobody tapped the box; linking the run ticked it.
  assert.equal(await page.getByRole('checkbox').getAttribute('aria-checked'), 'true');

  await page.getByTestId('linked-activity-cards').getByText('Run 20').tap();
  await page.getByTestId('menu-button').tap();
  await page.getByTestId('unlink-button').tap();
  await button(page, 'Go back').tap();
  await button(page, 'Link Activity').tap();
  assert.equal(await page.getByTestId('linked-activity-cards').count(), 0);
  // Once unlinked, the same run has to be on offer again.
  await scrollTo(page.getByRole('dialog').getByText('Run 20', { exact: true }));
});

const justSaved: [string, ScreenEntry][] = [
  [
    'planned',
    {
      ...workout.completed,
      // The completed workout already has a linked activity, so its first one is passed to the
      // page as the new one.
      params: async ({ ask }) => {
        const dayId = await findDay(ask, 'Day');
        const { day } = await ask<{ day: { linkedActivitiesV2: { id: string }[] } }>(
          `{ day: getWorkout(input: { workoutId: "${dayId}" }) { ... on Day { linkedActivitiesV2 { id } } } }`,
        );
        return { dayId, newActivityId: day.linkedActivitiesV2[0]!.id };
      },
    },
  ],
  [
    'one-off',
    {
      ...instant.detail,
      // Here a link has to be made first: the first activity without a workout is tied to today's
      // one-off and then passed as the new one.
      params: async ({ ask }) => {
        const { dayId } = await todaysOneOff({ ask });
        const { free } = await ask<{ free: { activities: { id: string; workoutId: string | null }[] } }>(
          '{ free: getAllActivitiesByDate { activities { id workoutId } } }',
        );
        const { id } = free.activities.find(({ workoutId }) => !workoutId)!;
        await ask(`mutation { linkActivity(input: { id: "${id}", workoutId: "${dayId}" }) { id } }`);
        return { dayId, newActivityId: id };
      },
      shows: { testID: 'linked-activity-cards' },
    },
  ],
];
for (const [kind, entry] of justSaved) {
  test(`a ${kind} run that was just saved comes into sight, also where it is listed before the page is drawn`, async () => {
    const { page } = await openApp.at(entry);
    // While the cards have no box, 640 stands in for their position and the wait goes on. It ends
    // when their top is less than 160 pixels from the window's.
    await until(async () => ((await page.getByTestId('linked-activity-cards').boundingBox())?.y ?? 640) < 160);
  });
}

test("the offer to link gives way to the milestone that the plan's last tick opens", async () => {
  // With week 12 active the rest of the plan is behind the runner, so ticking the race is what
  // completes it.
  const { page } = await openApp.at({ ...workout.race, as: 'ana', world: { accounts: { ana: { activeWeek: 12 } } } });
  await page.getByRole('checkbox').tap();
  await page.getByTestId('train-day-detail-screen').waitFor({ state: 'hidden' });
  await page.getByText('Latest Activities').waitFor({ state: 'detached' });
});

test('a runner writes a note, warms up and cools down', async () => {
  const { page } = await openApp.at(workout.intervals);
  await page.getByPlaceholder('Add some notes').fill('New shoes');
  await button(page, 'Done').tap();
  await page.getByText('Note saved').waitFor();
  await button(page, 'Edit').waitFor();

  // The second name appears on the button once the warm-up is finished, and tapping it then opens
  // the cooldown. The order of the two is therefore fixed.
  for (const entry of ['Warm-Up Stretches', 'Warmup Complete']) {
    await button(page, entry).tap();
    await button(page, /secs/).first().waitFor();
    await hold(button(page, 'Hold to Finish'), 1500);
    await button(page, 'Hold to Finish').waitFor({ state: 'detached' });
  }
  await button(page, 'Cooldown Complete').waitFor();
});

test('without signal a run shows its warm-up and starts with its steps', async () => {
  const { page } = await openApp.at(workout.intervals);
  // The signal goes after the workout has opened, so the stretches and the start of the run have
  // to come from what is already on the phone.
  await goOffline(page);
  await button(page, 'Warm-Up Stretches').tap();
  await button(page, /Lunges/).waitFor();
  await button(page, 'Go back').tap();

  await page.getByTestId('start-workout-button').tap();
  await page.getByTestId('outdoor-run-button').tap();
  await page.getByTestId('start-button').waitFor();
});

test('an exercise stays a drawing for as long as its animation has not come', async () => {
  const { page } = await openApp.at(workout.intervals);
  // Serves as a gate: the request for the animation is held until the test lets it through.
  const { promise: arrival, resolve: letArrive } = Promise.withResolvers<void>();
  // Has to be in place before the stretches are opened, or the animation could be fetched past it.
  await page.route('**/STANDING_MARCH*.lottie', (route) => arrival.then(() => route.continue()));
  await button(page, 'Warm-Up Stretches').tap();
  const drawing = button(page, /March on the spot/).locator('img');
  await drawing.waitFor();
  // Gives the page time to drop the drawing too early. With the request still held, it must be
  // there afterwards.
  await page.waitForTimeout(1500);
  assert.equal(await drawing.count(), 1);

  letArrive();
  // The drawing leaves once the animation has arrived, which shows that it was waiting for that
  // and not simply left standing.
  await drawing.waitFor({ state: 'detached' });
});
