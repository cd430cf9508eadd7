import { durationText, lengthText, partLength, runLength, type StepSettings } from './steps.ts';
import type { Recipe, RunKind, RunRecipe, WeekKind } from './types.ts';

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
  LONG_RUN:
    'This is the heart of your week. Start slower than you think you should, and finish feeling that you could go further.',
  INTERVALS: 'Run the fast parts evenly: the last repeat should look like the first.',
  HILLS: 'Short steps, eyes up, strong arms. Walk or jog back down to recover.',
  TEMPO: 'Comfortably hard is the aim: controlled breathing, steady rhythm, no sprint at the end.',
  TAPER_INTERVALS: 'A short wake-up call for fast legs. Stop while it still feels easy.',
  RACE: 'You have done the work. Start calm, trust your pace, and enjoy the finish. For the way to the start, here is our <a href="https://open.spotify.com/playlist/kelvo-race">playlist</a>.',
  TIME_TRIAL: 'Your own race. Warm up well, hold back at first, then see what you can do.',
  WALK_RUN: 'Run gently and walk when the plan says so. The walks are part of the training.',
};

export const RUN_INTRODUCTIONS: Record<RunKind, string> = {
  EASY_RUN: 'Easy runs build your endurance without wearing you out. Most of your running should feel like this.',
  LONG_RUN:
    'The long run teaches body and mind to keep going. It grows a little at a time, with easier weeks in between.',
  INTERVALS:
    'Intervals are fast repeats with rest in between. They raise your top speed and make race pace feel easier.',
  HILLS: 'Hill repeats build strength and good form, with less impact than sprinting on the flat.',
  TEMPO: 'A tempo run holds a strong, steady effort. It pushes back the point at which your legs start to tire.',
  TAPER_INTERVALS: 'A few short repeats before the race keep your legs quick while you rest.',
  RACE: 'Everything in your plan leads to this day.',
  TIME_TRIAL: 'A time trial shows how far you have come, and gives your next plan a fresh starting point.',
  WALK_RUN: 'Walk-runs mix gentle running with walking, so that you get fitter without overdoing it.',
};

const WEEK_COMMENTS: Record<WeekKind, string> = {
  BUILD: 'A week that builds you up. Keep the easy runs easy, so that you are fresh when it counts.',
  CUT_BACK: 'A lighter week to let your body catch up. Rest is where you get stronger.',
  TAPER: 'Less distance, same rhythm. It is normal to feel restless: you are storing energy.',
  RACE: 'Race week. Sleep well, eat well, and try nothing new.',
  COMEBACK:
    'You had a break from running, so this week is short and easy. Leave out what you missed: form comes back a little at a time.',
  RECOVERY: 'Easy running only. If your legs still feel the race, walk or take the day off.',
};

export const weekTitle = (index: number): string => `Week ${index}`;
/** Walk-runs grow in every week, so none of theirs is called a lighter one. */
export const weekComment = (kind: WeekKind, recipes: readonly Recipe[]): string =>
  WEEK_COMMENTS[kind === 'CUT_BACK' && recipes.some((recipe) => 'walkRun' in recipe) ? 'BUILD' : kind];

/** What a run holds besides easy running. */
function workText(recipe: RunRecipe, unit: StepSettings['unit']): string | null {
  const { repeats, tempoKm, steadyKm, marathonKm, strides, walkBreaks } = recipe;
  const part = (km: number) => lengthText(partLength(km, unit), unit);
  if (repeats) {
    const sets = repeats.sets > 1 ? `${repeats.sets} sets of ` : '';
    return `${sets}${repeats.repeats} × ${repeats.metres}m ${recipe.run === 'HILLS' ? 'uphill' : 'fast'}`;
  }
  if (tempoKm) return `${part(tempoKm)} at a strong, steady effort`;
  if (steadyKm) return `the last ${part(steadyKm)} a little quicker`;
  if (marathonKm) return `the last ${part(marathonKm)} at marathon pace`;
  if (strides) return `${strides} relaxed strides at the end`;
  if (walkBreaks) return walkBreaks > 1 ? `${walkBreaks} short walks` : 'a short walk halfway';
  return null;
}

/** One line that says what the run is, for cards and lists. */
export function runDescription(recipe: RunRecipe, unit: StepSettings['unit']): string {
  if (recipe.walkRun) {
    const { repeats, runSeconds } = recipe.walkRun;
    const running = `${durationText(runSeconds)} of running`;
    return repeats > 1 ? `${repeats} × ${running} with walks between.` : `${running} without a break.`;
  }
  const length = lengthText(runLength(recipe, unit), unit);
  if (recipe.run === 'RACE' || recipe.run === 'TIME_TRIAL') return `${length} at your best.`;
  const work = workText(recipe, unit);
  return work ? `${length} with ${work}.` : `${length} at a conversational pace.`;
}
