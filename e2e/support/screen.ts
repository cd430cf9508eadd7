import type { Locator, Page, Request } from 'playwright-core';

import type { ScreenEntry, Target } from '../screens/entry.ts';
import { prepareScreen } from '../screens/prepare.ts';
import { launchApp } from './phone.ts';
import { run } from './run.ts';
import { hold } from './touch.ts';
import type { World } from './world.ts';

/** The app's code and sounds may come later; the line by which the backend pushes messages never closes. */
const UNAWAITED = /^(script|media|eventsource)$/;
/** A request that a fault holds back never ends. */
const LONGEST_WAIT_MS = 2000;
const QUIET_MS = 150;
const LONGEST_HOLD_MS = 1300;

export function locate(page: Page, target: Target): Locator {
  const all =
    'testID' in target
      ? page.getByTestId(target.testID)
      : 'text' in target
        ? page.getByText(target.text, { exact: true })
        : page.getByRole('button', { name: target.button, exact: true });
  return all.filter({ visible: true }).first();
}

/** Answers a function that waits until the page has asked for nothing for a moment. */
function watchRequests(page: Page) {
  const open = new Set<Request>();
  let lastEnd = 0;
  const end = (request: Request) => {
    if (open.delete(request)) lastEnd = Date.now();
  };
  const begin = (request: Request) => {
    if (!UNAWAITED.test(request.resourceType())) open.add(request);
  };
  page.on('request', begin).on('requestfinished', end).on('requestfailed', end);
  return async () => {
    const limit = Date.now() + LONGEST_WAIT_MS;
    while (Date.now() < limit && (open.size > 0 || Date.now() < lastEnd + QUIET_MS)) await page.waitForTimeout(30);
    page.off('request', begin).off('requestfinished', end).off('requestfailed', end);
  };
}

/**
 * Brings the app to an entry of the table of screens: started on an empty phone in a world of its own, or already
 * running in the one that another entry of the same situation has left.
 */
export async function showScreen(page: Page, backend: string, entry: ScreenEntry, running?: World): Promise<World> {
  const { world, address } = await prepareScreen(backend, entry, running);
  const whenQuiet = watchRequests(page);
  if (!running) await launchApp(page, world, entry);
  await page.evaluate((to) => window.device.openScreen!(to), address);
  for (const step of entry.steps ?? []) {
    if ('press' in step) await locate(page, step.press).tap();
    else if ('hold' in step) await hold(locate(page, step.hold), LONGEST_HOLD_MS);
    else if ('runMetres' in step) await run(page, step.runMetres);
    else if ('treadmill' in step) await upsetTreadmill(page, step.treadmill);
    else if ('type' in step) await locate(page, step.into).fill(step.type);
    else await locate(page, step.waitFor).waitFor();
  }
  await locate(page, entry.shows).waitFor();
  await whenQuiet();
  return world;
}

const upsetTreadmill = (page: Page, trouble: 'safetyKey' | 'loseLink') =>
  page.evaluate(
    (how) => (how === 'loseLink' ? window.device.bluetooth.loseLink() : window.device.bluetooth.press(how)),
    trouble,
  );

/** Scrolls whatever scrolls to its end; a long list only learns on the way how long it is. Answers whether any did. */
export const scrollToEnd = (page: Page): Promise<boolean> =>
  page.evaluate(async () => {
    const MOST_ROUNDS = 8;
    const canGoOn = (element: Element) =>
      element.scrollHeight - element.clientHeight - element.scrollTop > 1 &&
      /auto|scroll/.test(getComputedStyle(element).overflowY);
    for (let round = 0; round < MOST_ROUNDS; round++) {
      const unfinished = [...document.querySelectorAll('div')].filter(canGoOn);
      if (unfinished.length === 0) return round > 0;
      for (const element of unfinished) element.scrollTop = element.scrollHeight;
      await new Promise((resolve) => setTimeout(resolve, 120));
    }
    return true;
  });
