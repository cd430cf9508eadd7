import { lengthText, runLength, type StepSettings } from './steps.ts';
import type { RunKind, RunRecipe, WeekKind } from './types.ts';

/** Coaches' words. Sample content: the hosted service brings its own. */
export const RUN_TITLES: Record<RunKind, string> = {
  EASY_RUN: 'Easy Run',
  LONG_RUN: 'Long Run',
  INTERVALS: 'Intervals',
  HILLS: 'Hills',
  TEMPO: 'Tempo',
  TAPER_INTERVALS: 'Taper Intervals',
  RACE: 'Race Day',
  TIME_TRIAL: 'Time Trial',
  WALK_RUN: 'Walk Run',
};

export const RUN_COMMENTS: Record<RunKind, string> = {
  EASY_RUN: 'Keep it relaxed today. If you can chat in full sentences, you are doing it right.',
  LONG_RUN: 'This is the heart of your week. Start slower than you think and finish feeling you could go on.',
  INTERVALS: 'Run the fast parts evenly: the last repeat should look like the first.',
  HILLS: 'Short steps, eyes up, strong arms. Walk or jog back down to recover.',
  TEMPO: 'Comfortably hard is the aim: controlled breathing, steady rhythm, no sprint at the end.',
  TAPER_INTERVALS: 'A short wake-up call for fast legs. Stop while it still feels easy.',
  RACE: 'You have done the work. Start calm, trust your pace, and enjoy the last kilometre.',
  TIME_TRIAL: 'Your own race. Warm up well, hold back at first, then see what you can do.',
  WALK_RUN: 'Run gently and walk when the plan says so. The walks are part of the training.',
};

export const RUN_INTRODUCTIONS: Record<RunKind, string> = {
  EASY_RUN: 'Easy runs build your endurance without wearing you out. Most of your running should feel like this.',
  LONG_RUN:
    'The long run teaches body and mind to keep going. It grows a little every week, with easier weeks between.',
  INTERVALS: 'Intervals are fast repeats with rest between. They raise your top speed and make race pace feel easier.',
  HILLS: 'Hill repeats build strength and good form, with less impact than sprinting on the flat.',
  TEMPO: 'A tempo run holds a strong, steady effort. It moves the point at which your legs start to tire.',
  TAPER_INTERVALS: 'A few short repeats before the race keep your legs quick while you rest.',
  RACE: 'Everything in your plan leads to this day.',
  TIME_TRIAL: 'A time trial shows how far you have come, and gives your next plan a fresh starting point.',
  WALK_RUN: 'Walk-runs mix gentle running with walking, so that you get fitter without overdoing it.',
};

const WEEK_COMMENTS: Record<WeekKind, string> = {
  BUILD: 'Another step up this week. Keep the easy runs easy, so that you are fresh for the hard one.',
  CUT_BACK: 'A lighter week to let your body catch up. Rest is where you get stronger.',
  TAPER: 'Less distance, same rhythm. It is normal to feel restless: you are storing energy.',
  RACE: 'Race week. Sleep well, eat well, and change nothing now.',
};

export const weekTitle = (index: number): string => `Week ${index}`;
export const weekComment = (kind: WeekKind): string => WEEK_COMMENTS[kind];

const metresText = ({ repeats }: RunRecipe) =>
  repeats ? `${repeats.sets > 1 ? `${repeats.sets} × ` : ''}${repeats.repeats} × ${repeats.metres}m` : '';

/** One line that says what the run is, for cards and lists. */
export function runDescription(recipe: RunRecipe, unit: StepSettings['unit']): string {
  const length = lengthText(runLength(recipe, unit), unit);
  switch (recipe.run) {
    case 'INTERVALS':
    case 'TAPER_INTERVALS':
      return `${length} with ${metresText(recipe)} fast.`;
    case 'HILLS':
      return `${length} with ${metresText(recipe)} uphill.`;
    case 'TEMPO':
      return `${length} with a strong, steady middle.`;
    case 'WALK_RUN':
      return `${recipe.walkRun!.repeats} × ${recipe.walkRun!.runSeconds / 60} min running with walks between.`;
    case 'RACE':
    case 'TIME_TRIAL':
      return `${length} at your best.`;
    default:
      return `${length} at a conversational pace.`;
  }
}
