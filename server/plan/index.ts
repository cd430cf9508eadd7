/** The plan builder: pure functions from a runner's answers to weeks, days, steps and texts. */
export * from './bounds.ts';
export * from './breaks.ts';
export * from './buildPlan.ts';
export * from './estimates.ts';
export { shortestStart } from './longRuns.ts';
export { sum, toHalf } from './numbers.ts';
export * from './paces.ts';
export * from './readAnswers.ts';
export type { Habits } from './start.ts';
export * from './steps.ts';
export { isDemanding, sparesLegs } from './strengthDays.ts';
export * from './texts.ts';
export type * from './types.ts';
export { lacksSecondLongRun, reachedAsTold } from './volume.ts';
export { withWalks } from './walkRuns.ts';
