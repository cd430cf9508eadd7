import { paceSecondsPerKm } from './paces.ts';
import type { RunRecipe } from './types.ts';

const REST_SECONDS = 90;

/** How long the run takes, as a faster and a slower number of seconds. */
export function runDuration(recipe: RunRecipe, fiveKSeconds: number): [number, number] {
  const easyPace = paceSecondsPerKm(fiveKSeconds, 'EASY');
  let seconds: number;
  if (recipe.walkRun) {
    const { repeats, runSeconds, walkSeconds } = recipe.walkRun;
    seconds = 600 + repeats * runSeconds + (repeats - 1) * walkSeconds;
    return [seconds, seconds];
  }
  if (recipe.run === 'RACE' || recipe.run === 'TIME_TRIAL') {
    seconds = recipe.km * paceSecondsPerKm(fiveKSeconds, 'RACE', recipe.km);
  } else if (recipe.repeats) {
    const { sets, repeats, metres } = recipe.repeats;
    const count = sets * repeats;
    const hardKm = (count * metres) / 1000;
    const hardPace = paceSecondsPerKm(fiveKSeconds, recipe.run === 'HILLS' ? 'HILLS' : 'INTERVALS');
    seconds = (recipe.km - hardKm) * easyPace + hardKm * hardPace + count * REST_SECONDS;
  } else if (recipe.tempoKm) {
    seconds = (recipe.km - recipe.tempoKm) * easyPace + recipe.tempoKm * paceSecondsPerKm(fiveKSeconds, 'TEMPO');
  } else {
    seconds = recipe.km * (recipe.run === 'LONG_RUN' ? paceSecondsPerKm(fiveKSeconds, 'LONG') : easyPace);
  }
  return [Math.round((seconds * 0.95) / 60) * 60, Math.round((seconds * 1.05) / 60) * 60];
}

/** "35m - 40m", "1h 5m - 1h 15m", or one value when both round to the same. */
export function durationRangeText([fast, slow]: [number, number]): string {
  const text = (seconds: number) => {
    const minutes = Math.round(seconds / 60);
    const hours = Math.floor(minutes / 60);
    return hours > 0 ? `${hours}h${minutes % 60 > 0 ? ` ${minutes % 60}m` : ''}` : `${minutes}m`;
  };
  return text(fast) === text(slow) ? text(fast) : `${text(fast)} - ${text(slow)}`;
}
