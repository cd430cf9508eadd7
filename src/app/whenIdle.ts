import { clock, type TimerId } from '@/platform/clock';
import { system } from '@/platform/system';

type Job = () => Promise<unknown>;

/** A screen that has just opened is still sliding in and drawing its data. */
const AFTER_OPENING_MS = 1000;
const BETWEEN_JOBS_MS = 20;

/** The last is next. */
const waiting: Job[] = [];
const urgent: Job[] = [];
let timer: TimerId | undefined;
let isWorking = false;

async function work() {
  timer = undefined;
  if (isWorking) return;
  isWorking = true;
  await system.untilIdle();
  // A failure shows when somebody needs what it was for.
  if (timer === undefined) await (urgent.pop() ?? waiting.pop())?.().catch(() => {});
  isWorking = false;
  if (urgent.length + waiting.length > 0) timer ??= clock.setTimeout(work, BETWEEN_JOBS_MS);
}

/** Runs jobs one by one while the app has nothing else to do. The newest come first: they belong to what is open. */
export function whenIdle(job: Job, { isUrgent = false } = {}): void {
  (isUrgent ? urgent : waiting).push(job);
  if (!isWorking) timer ??= clock.setTimeout(work, AFTER_OPENING_MS);
}

/** To be called when a screen opens. */
export function postponeIdleJobs(): void {
  clock.clearTimeout(timer);
  timer = clock.setTimeout(work, AFTER_OPENING_MS);
}
