import type { Browser, Locator } from 'playwright-core';

import { launchApp, newPhone, type PhoneOptions } from '../../e2e/support/phone.ts';
import { scrollTo } from '../../e2e/support/scroll.ts';
import type { World } from '../../e2e/support/world.ts';
import { installProbes, type Sight } from './probes.ts';

const SLOWED = 4;
const SLOW_FRAME_MS = 25;
/** Browsers report no shorter task. */
const SHORTEST_TASK_MS = 50;
/** At rest is an app that takes less than this share of the main thread for this long. */
const REST = { percent: 10, ms: 1500, tries: 10 };

export type Phone = Awaited<ReturnType<typeof openPhone>>;

/** A slowed touch phone on which the app has never run, and all the ways to measure it. `launch` starts the app. */
export async function openPhone(browser: Browser, world: World, options: PhoneOptions = {}) {
  const page = await newPhone(browser, { motion: true, ...options });
  const cdp = await page.context().newCDPSession(page);
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  await cdp.send('Performance.enable');
  await page.addInitScript(installProbes);

  const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
  const whenPainted = (sight: Sight) => page.evaluate((awaited) => window.probes.whenPainted(awaited), sight);

  /** Milliseconds that the main thread works meanwhile. */
  async function busyTime(during: () => Promise<unknown>): Promise<number> {
    const total = async () =>
      (await cdp.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'TaskDuration')!.value;
    const before = await total();
    await during();
    return 1000 * ((await total()) - before);
  }

  /** Per cent of the main thread that is taken while nobody touches the app. */
  const shareAtRest = async (ms: number) => (100 * (await busyTime(() => wait(ms)))) / ms;

  /** Waits until the app has done what the last step set off; not for ever, since some screens never rest. */
  async function settle() {
    for (let tries = 0; tries < REST.tries; tries++) if ((await shareAtRest(REST.ms)) < REST.percent) return;
  }

  return {
    page,
    busyTime,
    settle,
    whenPainted,

    /** Per cent of the main thread that the app takes while nobody touches it. What earlier steps left to collect isn't its work. */
    async idleShare(ms = 5000) {
      await cdp.send('HeapProfiler.collectGarbage');
      return shareAtRest(ms);
    },

    /** For the way to a state that takes long to reach, where nothing is measured. */
    async atFullSpeed(prepare: () => Promise<unknown>) {
      await cdp.send('Emulation.setCPUThrottlingRate', { rate: 1 });
      await prepare();
      await cdp.send('HeapProfiler.collectGarbage');
      await cdp.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
    },

    /** Starts the app, or kills it and starts it again. Milliseconds until this is on the screen. */
    async launch(sight: Sight, path = '/'): Promise<number> {
      await page.goto('about:blank');
      // The page may count as loaded only after it has been painted.
      const painted = page.waitForEvent('framenavigated').then(() => whenPainted(sight));
      const [time] = await Promise.all([painted, launchApp(page, world, { rests: true, ...options, path })]);
      return time;
    },

    /** Milliseconds from the lifted finger to the first frame that shows the answer. */
    async pressToPaint(target: Locator, answer: Sight): Promise<number> {
      await target.scrollIntoViewIfNeeded();
      const { x, y, width, height } = (await target.boundingBox())!;
      const watch = await page.evaluateHandle((sight) => {
        const { isShown, whenPressed, whenPainted } = window.probes;
        if (isShown(sight)) throw new Error(`${JSON.stringify(sight)} shows before the press`);
        return { time: whenPressed().then(async (pressed) => (await whenPainted(sight)) - pressed) };
      }, answer);
      await page.touchscreen.tap(x + width / 2, y + height / 2);
      return watch.evaluate(({ time }) => time);
    },

    /** For how long the app froze at most, from the start of this until it is at rest again. At least 50 ms. */
    async longestTask(during: () => Promise<unknown>): Promise<number> {
      const lengths = await page.evaluateHandle(() => {
        const found: number[] = [];
        const note = (tasks: PerformanceObserverEntryList) => found.push(...tasks.getEntries().map((t) => t.duration));
        new PerformanceObserver(note).observe({ type: 'longtask' });
        return found;
      });
      await during();
      await settle();
      return Math.max(SHORTEST_TASK_MS, ...(await lengths.jsonValue()));
    },

    /** Frames a second during `scroll` or a gesture of e2e/support/touch.ts, and the per cent of them that are slow enough to be felt. */
    async frames(during: () => Promise<unknown>) {
      const stop = await page.evaluateHandle(() => window.probes.watchFrames());
      await during();
      const lengths = await stop.evaluate((stopWatching) => stopWatching());
      return {
        perSecond: (1000 * lengths.length) / lengths.reduce((sum, ms) => sum + ms, 0),
        slowShare: (100 * lengths.filter((ms) => ms > SLOW_FRAME_MS).length) / lengths.length,
      };
    },

    /** Scrolls the list under the middle of the window by 20 points a frame, to its end or for this long. */
    scroll: (ms = 5000) =>
      page.evaluate(async (length) => {
        const scrolls = (box: Element) => /auto|scroll/.test(getComputedStyle(box).overflowY);
        let list = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
        while (list && !scrolls(list)) list = list.parentElement;
        if (!list) throw new Error('Nothing scrolls here');
        const end = performance.now() + length;
        for (let before = -1; performance.now() < end && list.scrollTop !== before; list.scrollTop += 20) {
          await new Promise(requestAnimationFrame);
          before = list.scrollTop;
        }
      }, ms),

    /** Brings something into the window that a list draws only once it is near. */
    async scrollTo(target: Locator) {
      await scrollTo(target);
      await settle();
    },
  };
}
