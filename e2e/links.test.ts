/*
 * Opens screens by link, both when the app is launched and while it is already running, and checks
 * that the right screen ends up in front. The entries of the table supply the world to start from,
 * the values for the link and the element that proves the arrival. Each link is filled in once and
 * used twice, with a detour to another screen between the two.
 */
import { describe, test } from 'node:test';

import type { Page } from 'playwright-core';

import { account } from './screens/account.ts';
import { activities } from './screens/activities.ts';
import { activityDetail } from './screens/activityDetail.ts';
import { calendar } from './screens/calendar.ts';
import { community } from './screens/community.ts';
import { connections } from './screens/connections.ts';
import type { ScreenEntry } from './screens/entry.ts';
import { goal } from './screens/goal.ts';
import { notifications } from './screens/notifications.ts';
import { planSettings } from './screens/planSettings.ts';
import { prepareScreen } from './screens/prepare.ts';
import { races } from './screens/races.ts';
import { signedOut } from './screens/signedOut.ts';
import { spaces } from './screens/spaces.ts';
import { support } from './screens/support.ts';
import { train } from './screens/train.ts';
import { workout } from './screens/workout.ts';
import { ADDRESS, createWorld, useBrowser } from './support/page.ts';
import { locate } from './support/screen.ts';

const openApp = useBrowser();

/** What each link opens. Names in braces are parameters of that screen's entry. */
const links: [link: string, screen: ScreenEntry][] = [
  ['welcome', signedOut.welcome],
  ['signInEmail', signedOut.email],
  ['resetPassword?code={code}&email={email}', signedOut.resetPassword],
  ['club/community', community.feed],
  ['club/community?post={postId}', community.post],
  ['club/community?comment={commentId}', community.comment],
  ['club/community?space={spaceId}', spaces.joined],
  ['join/article', support.home],
  ['rearrangeWeek', calendar.week],
  ['join/rearrangeWeek', { ...calendar.week, flags: { today_screen: false } }],
  ['planOverview', train.overview],
  ['activitiesHome', activities.list],
  ['join/performance', activities.performance],
  ['activities?activityId={activityId}', activityDetail.planned],
  ['join/enableNotifications', notifications.settings],
  ['communitysettings', account.community],
  ['connectedapps', connections.none],
  ['profile', account.overview],
  ['createPlan', { ...goal.question, as: 'ana' }],
  ['join/shareplan?deep_link_sub1={deep_link_sub1}', races.friendsPlan],
  ['planReferral?plan={planId}', { ...races.referral, as: 'ana' }],
  ['join/racerefer?deep_link_sub1={raceIds}', { ...races.overviewSketchy, as: 'ana' }],
  ['managePlan', planSettings.race],
  ['join/strength', planSettings.addStrength],
  ['join/shareYourPlan', planSettings.share],
  ['workout?dayId={dayId}', workout.intervals],
];

/**
 * The detour has to suit the account: this one is for signed-in entries, the next for those
 * without an account. As const keeps the pair a tuple, so path and entry have their own types when
 * taken apart.
 */
const ELSEWHERE = ['communitysettings', account.community] as const;
const ELSEWHERE_SIGNED_OUT = ['welcome', signedOut.welcome] as const;

/**
 * The address is handed over as an argument because the function runs in the page, where path does
 * not exist.
 */
const openLink = (page: Page, path: string) =>
  page.evaluate((url) => window.device.system.openLink(url), `com.mosswing.dev://${path}`);

/** Nothing may lie over it, such as the screen that the app would have opened by itself. */
const isInFront = (page: Page, { shows }: ScreenEntry) => locate(page, shows).click({ trial: true });

describe('a link opens its screen', () => {
  for (const [link, entry] of links) {
    test(link, async () => {
      const { world, address } = await prepareScreen(ADDRESS, entry);
      const params = new Map(Object.entries(address.params ?? {}));
      // With a dayId of 'd7', 'workout?dayId={dayId}' becomes 'workout?dayId=d7'. Encoding keeps
      // characters such as & or @ inside their value. A name in braces has to be among the entry's
      // params, as a missing one would be written as the word undefined.
      const path = link.replace(/{(\w+)}/g, (_, name: string) => encodeURIComponent(params.get(name)));
      // The path stands after the spread so that it wins over one in the entry, while account and
      // flags are kept.
      const page = await openApp(world, { ...entry, path: `/${path}` });
      // A trial click makes Playwright check that the element could be clicked, and would receive
      // the click, without clicking. The screen is thus unchanged for the next step.
      await isInFront(page, entry);

      const [elsewhere, other] = entry.as ? ELSEWHERE : ELSEWHERE_SIGNED_OUT;
      // Without the detour the screen would still be open from the launch, and the second link
      // would prove nothing.
      await openLink(page, elsewhere);
      await isInFront(page, other);
      await openLink(page, path);
      await isInFront(page, entry);
    });
  }
});

test('a link to a new password says on a signed-in phone what to do first', async () => {
  const path = 'resetPassword?code=123456&email=ana@example.com';
  const page = await openApp(await createWorld(), { as: 'ana', path: `/${path}` });
  const notice = page.getByText(/sign out and open the link again/);
  await notice.waitFor();
  // The first notice has to be gone before the link is opened again, or the last wait would be met
  // by the old one.
  await notice.waitFor({ state: 'hidden' });
  await openLink(page, path);
  await notice.waitFor();
});

test('an open sheet makes way for the screen of a link', async () => {
  const { page } = await openApp.at(planSettings.rename);
  // Here the link arrives with a pressed notification. A sheet still lying over the screen would
  // fail the check that follows.
  await page.evaluate(() => window.device.notifications.press({ link: 'com.mosswing.dev://communitysettings' }));
  await isInFront(page, account.community);
});
