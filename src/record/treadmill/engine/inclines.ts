/** A piece of a model's name, and its steepest incline in percent. The first that fits decides. */
export const TREADMILL_INCLINE_MAP: readonly (readonly [fragment: string, maximum: number])[] = [
  ['jog 700', 15],
  ['run 500', 15],
  ['run 600', 15],
  ['run 700', 15],
  ['run 900', 18],
  ['noblepro', 12],
  ['x22i', 40],
  ['t 6.5', 10],
  ['t 7.5', 12],
  ['t 8.5', 12],
  ['t 9.5', 12],
  ['exp 7i', 12],
  ['exp 10i', 12],
  ['exp 14i', 12],
  ['commercial 1250', 12],
  ['commercial 1750', 15],
  ['commerical 2450', 15],
  ['commerical x22i', 40],
  ['commerical x32i', 40],
  ['nordictrack elite', 40],
  ['7.0 at', 15],
  ['t101', 10],
  ['t202', 12],
  ['t303', 12],
  ['7.4 at', 15],
  ['7.8 at', 15],
  ['t7', 10],
  ['f80', 15],
  ['tr150', 5],
  ['tr5500im', 13],
  ['peloton tread', 12.5],
];

/** Hills are run at this many tenths of a percent on a machine of the usual steepness. */
const STEP_INCLINE = 60;
const USUAL_MAXIMUM = 12;

export const getMaxInclinePercentageFromDevice = (name: string): number | null =>
  TREADMILL_INCLINE_MAP.find(([fragment]) => name.toLowerCase().includes(fragment))?.[1] ?? null;

/** In tenths of a percent. */
export function getTreadmillIncline(name: string | null | undefined): number {
  const maximum = getMaxInclinePercentageFromDevice(name ?? '') ?? USUAL_MAXIMUM;
  return Math.round(STEP_INCLINE * (USUAL_MAXIMUM / maximum) * 10) / 10;
}
