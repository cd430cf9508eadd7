import type { CalendarDay } from '@/services/calendarDay';
import type { CellGradient } from '@/ui/Cell';
import { COLORS_V2, hexWithOpacity, Themes } from '@/ui/theme';

const PLAN_LENGTHS = [20, 16, 14, 12, 10, 8, 6] as const;
type PlanLength = (typeof PLAN_LENGTHS)[number];

/** In the order in which they are offered. */
export const RECOMMENDATIONS = ['long', 'medium', 'short'] as const;
export type Recommendation = (typeof RECOMMENDATIONS)[number];

/** What a plan of each length is called, and the day that it gives. */
export type LengthInfoMap<Day = CalendarDay> = Record<PlanLength, { label: string; date: Day }>;

export const forEachLength = <Day>(entry: (weeks: number) => { label: string; date: Day }) =>
  Object.fromEntries(PLAN_LENGTHS.map((weeks) => [weeks, entry(weeks)])) as LengthInfoMap<Day>;

/** Weeks, by the goal's kilometres. */
export function getPlanLengthRecommendations(distance = Infinity): Record<Recommendation, PlanLength> {
  if (distance <= 8) return { short: 6, medium: 8, long: 12 };
  if (distance <= 15) return { short: 8, medium: 10, long: 12 };
  if (distance <= 30) return { short: 10, medium: 12, long: 16 };
  if (distance <= 45) return { short: 12, medium: 16, long: 20 };
  return { short: 14, medium: 16, long: 20 };
}

/** The glow behind a recommended option. In the light theme the list draws a bar instead. */
export function generateCellGradient(theme: Themes): CellGradient | undefined {
  if (theme === Themes.light) return undefined;
  const { burntSienna } = COLORS_V2[theme];
  return { colors: [hexWithOpacity(burntSienna, 0.1), hexWithOpacity(burntSienna, 0)], locations: [0, 1] };
}
