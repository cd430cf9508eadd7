/*
 * Plays three long journeys through the app: from sign-up to a finished workout that a friend
 * likes, through changes to a running plan, and through settings up to a sign-out and the next
 * sign-in. The helpers carry one stretch each and start from the screen on which the previous step
 * ended, so their order matters. The world stands for the server and has its own clock beside the
 * page's, which is why a leap in time has to be made in both.
 */
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { consent, enterEmail, enterPassword } from './support/account.ts';
import { buttonInFront as front, shown } from './support/find.ts';
import { waitUntilGone } from './support/keptOnPhone.ts';
import { createWorld, drag, hold, relaunch, tell, useBrowser, type World } from './support/page.ts';
import {
  allowNotifications,
  answer,
  chooseDays,
  chooseUnits,
  goThroughIntroduction,
  orderPlan,
  signUp,
  tellTime,
} from './support/questionnaire.ts';
import { run } from './support/run.ts';
import { scrollTo } from './support/scroll.ts';

// Whole ways through the app, by touch alone. What lies beside them is tested with each screen.
const openApp = useBrowser();

/**
 * The tests of interrupted runs hold the same button for a literal 1300, so a change to the hold
 * time concerns both places.
 */
const FINISH_MS = 1300;
/**
 * The token time is 30 × 86,400 = 2,592,000 seconds. That outlasts the leap from 10 to 23 March in
 * the first journey, so the runner is still signed in after it.
 */
const config = { planSeconds: 0, uploadSeconds: 0, tokenSeconds: 30 * 86_400 };

/**
 * Both clocks are moved before the relaunch, so the app starts afresh on a morning about which
 * server and phone agree. The server takes the ISO text, the page the milliseconds that Date.parse
 * makes of it.
 */
async function sleepUntil(page: Page, world: World, morning: string) {
  await tell(world, 'clock', { set: morning });
  await page.evaluate((time) => window.device.clock.set(time), Date.parse(morning));
  await relaunch(page);
}

async function followQuestionnaire(page: Page) {
  await front(page, 'Get started').tap();
  await shown(page, 'distance').tap();
  await answer(page, /distance goal/, 'tenK');
  await answer(page, /how hilly/, 'Flat');
  await answer(page, /running ability/, 'intermediate');
  await tellTime(page);
  // The answers depend on one another: three days are asked for, three are chosen, and the long
  // run falls on one of them. Tuesday has to be among them, because the journey later wakes on
  // Tuesday, 23 March 2027, and expects intervals that day.
  await answer(page, /How many days/, '3');
  await chooseDays(page, 'tuesday', 'thursday', 'saturday');
  await answer(page, /long runs/, 'saturday');
  await allowNotifications(page);
  await answer(page, /start/, 'MONDAY');
  await answer(page, /How long/, 'medium');
  await answer(page, /10.* race on/);
  await chooseUnits(page, /kilomet/i);
  await orderPlan(page);
  await goThroughIntroduction(page, /Hi Zoe, welcome to your 10/);
}

async function runIntervals(page: Page) {
  await page.getByTestId('workout-overview-card-INTERVALS').tap();
  await page.getByTestId('start-workout-button').tap();
  await page.getByTestId('outdoor-run-button').tap();
  await front(page, 'Start').tap();
  await page.getByTestId('countdown-modal').waitFor();
  // The countdown follows the simulated clock, so it is skipped by moving that clock instead of
  // being waited out.
  await page.evaluate(() => window.device.clock.advance(5000));
  await front(page, 'Pause').waitFor();
  await run(page, 3000);
  // The app is restarted in the middle of the workout. Both stretches, 3000 and 4900, count
  // towards the completed steps, so progress from before the restart has to survive it. Waiting
  // for Pause makes sure that the run is back before it goes on.
  await relaunch(page);
  await front(page, 'Pause').waitFor();
  await run(page, 4900);
  await page.getByRole('heading', { name: 'All steps complete' }).waitFor();
  await front(page, 'Pause').tap();
  await hold(page.getByTestId('finish-button'), FINISH_MS);
}

async function addStrength(page: Page) {
  await page.getByTestId('additional-workout-strength').tap();
  await front(page, 'Get started').tap();
  // The taps follow the order of the questions and are awaited one by one, since a control may
  // appear only after the previous answer. Two days are requested and two are named. Wednesday
  // must stay one of them, because it is the day on which the journey then does its strength
  // session.
  for (const testID of [
    'strength-ability-abilities-intermediate',
    'strength-ability-continue',
    'strength-goals-continue',
    'how-long-strength-sessions-continue',
    'how-many-strength-days-2',
    'how-many-strength-days-continue',
    'strength-day-wednesday',
    'strength-day-saturday',
    'what-strength-days-continue',
    'equipment-db',
    'what-equipment-continue',
  ])
    await shown(page, testID).tap();
}

async function openSetting(page: Page, name: string) {
  await (await scrollTo(front(page, name))).tap();
}

async function shareToCommunity(page: Page, title: string) {
  await page.getByTestId('share-run-button').tap();
  await page.getByTestId('share-preview').waitFor();
  await page.getByTestId('next-button').tap();
  await page.getByTestId('share-image').waitFor();
  await page.getByTestId('share-to-community').tap();
  await page.getByTestId('title-input').fill(title);
  await page.getByTestId('space-selector').tap();
  // The post needs a space that the runner belongs to, so the form is left for a moment to join
  // one. Going back twice returns to it, and the selector is then opened again to pick the new
  // space.
  await front(page, 'Explore Spaces').tap();
  await page.getByText('Training Talk', { exact: true }).filter({ visible: true }).first().tap();
  await front(page, 'Join').tap();
  // Leaving before the button is gone could bring the runner back to the form before the joining
  // is done.
  await front(page, 'Join').waitFor({ state: 'detached' });
  await front(page, 'Go back').tap();
  await front(page, 'Go back').tap();
  await page.getByTestId('space-selector').tap();
  await page.getByTestId('space-option-item').tap();
  await page.getByTestId('submit-post-button').tap();
  await page.getByTestId('title-input').waitFor({ state: 'detached' });
  await page.getByTestId('done-button').tap();
  await front(page, 'Continue without saving').tap();
}

test('from the sign-up to a plan, its first intervals, and a like for them', { timeout: 240_000 }, async () => {
  const world = await createWorld({ now: '2027-03-10T12:00:00Z', config });
  const page = await openApp(world, { rests: true });
  await signUp(page);
  await followQuestionnaire(page);
  // The first week holds nothing fast.
  await sleepUntil(page, world, '2027-03-23T08:00:00Z');

  await runIntervals(page);
  await tell(world, 'faults', { path: 'rodWorkoutUpload', status: 500 });
  // The wait for the message starts together with the tap, because a message that shows briefly
  // could be over before a later wait began.
  await Promise.all([
    page.getByText('Upload failed', { exact: true }).waitFor(),
    page.getByTestId('save-button').tap(),
  ]);
  await front(page, 'Go back').tap();
  // The workout has to be ticked off although its upload was answered with an error.
  await page.getByTestId('workout-overview-card-INTERVALS').getByRole('checkbox', { checked: true }).waitFor();

  await page.getByTestId('activities-tab').tap();
  await page.getByTestId('activity-summary-card').filter({ hasText: / × / }).tap();
  await front(page, 'Open the map').waitFor();
  await front(page, 'VIEW DETAILS').tap();
  // The plan's ten steps, and the way home.
  await scrollTo(page.getByTestId('lap-row').nth(10));
  await front(page, 'Go back').tap();
  await shareToCommunity(page, 'My first intervals');
  await front(page, 'Go back').tap();

  // The friend uses a second page in the same world, so both pages talk to one server while the
  // first stays open for the notification.
  const friend = await openApp(world, { as: 'miles', path: '/community' });
  const post = friend.getByTestId('community-post').filter({ hasText: 'My first intervals' });
  // The exact match matters, since '0 likes' is also contained in a name such as '10 likes'.
  await (await scrollTo(post.getByRole('button', { name: '0 likes', exact: true }))).tap();
  await post.getByRole('button', { name: '1 like, one of them yours', exact: true }).waitFor();

  await page.getByTestId('today-tab').tap();
  await front(page, 'Notifications, 1 new').tap();
  await front(page, /Miles liked your post/).waitFor();
});

test(
  'a workout moves, running days change, strength joins the plan, and its first session is done',
  { timeout: 240_000 },
  async () => {
    const world = await createWorld({
      now: '2027-03-10T12:00:00Z',
      config,
      accounts: { zoe: { plan: { weeks: 12, weeksAgo: 2 } } },
    });
    const page = await openApp(world, { as: 'zoe', rests: true });
    await front(page, 'Training calendar').tap();
    // Index 2 counts from zero and so takes the third day of that name. That fits a plan begun two
    // weeks ago, with two earlier weeks before the current one.
    const day = (name: string) => page.getByRole('group', { name, exact: true }).nth(2);
    const tempo = day('Thursday').getByRole('button', { name: /Strong/ });
    // Centring the card leaves room around it, so that Friday can be in view as well when the drag
    // starts.
    await tempo.evaluate((card) => card.scrollIntoView({ block: 'center' }));
    await drag(tempo, day('Friday'), { holdMs: 500 });
    await day('Friday')
      .getByRole('button', { name: /Strong/ })
      .waitFor();
    await front(page, 'Save').tap();
    await front(page, 'Save').waitFor({ state: 'hidden' });

    await page.getByTestId('train-tab').tap();
    await front(page, /Manage plan/i).tap();
    await page.getByTestId('days-available').tap();
    await shown(page, 'monday').tap();
    // The world's date, 10 March 2027, is a Wednesday, so this choice is what brings an easy run
    // to the today tab further down.
    await shown(page, 'wednesday').tap();
    await front(page, 'Update').tap();
    await addStrength(page);
    await shown(page, 'strength-plan-management-table-header').waitFor();
    await front(page, 'Go back').tap();
    await page.getByTestId('today-tab').tap();
    // A Wednesday, until now without a run.
    await page.getByTestId('workout-overview-card-EASY_RUN').waitFor();
    await page.getByTestId('workout-overview-card-strength').tap();
    await front(page, 'Start Workout').tap();
    for (const part of [1, 2, 3, 4]) await front(page, `Continue to Part ${part}`).tap();
    await front(page, 'Complete workout').tap();
    await page.getByLabel('Workout Name').fill('Leg day');
    await front(page, 'Save').tap();
    await page.getByTestId('linked-activity-cards').getByText('Leg day').waitFor();
    await front(page, 'Go back').tap();
    await page.getByTestId('workout-overview-card-strength').getByRole('checkbox', { checked: true }).waitFor();
  },
);

test('a service is connected and miles are chosen, and after the sign-out the next runner finds none of it', async () => {
  // Ana starts without the connection, so the switch found on later shows the effect of the
  // consent.
  const world = await createWorld({ config, accounts: { ana: { connections: { strava: false } } } });
  const page = await openApp(world, { as: 'ana', rests: true });
  await page.getByTestId('profile-icon').filter({ visible: true }).tap();
  await openSetting(page, 'Connected Apps and Watches');
  await page.getByRole('switch', { name: 'Strava', exact: true }).tap();
  await consent(page, 'Connect to Strava', 'Allow');
  await front(page, 'Lets Go!').tap();
  await page.getByRole('switch', { name: 'Strava', checked: true }).waitFor();
  await front(page, 'Go back').tap();
  await openSetting(page, 'Units of Measure');
  await page.getByRole('checkbox').tap();
  await page.getByRole('radio', { name: 'Miles', exact: true }).tap();
  await front(page, 'Update').tap();
  await openSetting(page, 'My Shoes');
  await page.getByText(/^\d+\/497 mi$/).waitFor();
  await front(page, 'Go back').tap();
  await (await scrollTo(page.getByTestId('sign-out-button'))).tap();
  await enterEmail(page, 'friend@example.com');
  await enterPassword(page, 'Running1');
  await page.getByTestId('today-tab').waitFor();
  // The pattern matches her account id or the start of her address. Waiting for both to vanish
  // from what the phone keeps comes after the next sign-in, so nothing of hers may linger under
  // the new account.
  await waitUntilGone(page, new RegExp(`${world.accounts.ana!.id}|ana@example`));
  await page.getByTestId('profile-icon').filter({ visible: true }).tap();
  await openSetting(page, 'Connected Apps and Watches');
  await page.getByRole('switch', { name: 'Strava', checked: false }).waitFor();
});
