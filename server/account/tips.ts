import { type CalendarDay, daysBetween } from '../../src/services/calendarDay.ts';
import type { RunnerContext } from '../context.ts';
import { isSpeedRun } from '../order/missBy.ts';
import { activeOrder, planAnswers } from '../order/orders.ts';
import { planOf } from '../order/plan.ts';
import { raceDayOf } from '../order/raceDay.ts';
import { workouts } from '../workout/workouts.ts';
import { todayOf } from './profiles.ts';

/** The help centre's articles have the same ids. */
const TIPS = {
  warmUp: { id: '5480100', title: 'How to warm up in five minutes', picture: 'tip-warm-up' },
  eating: { id: '5480101', title: 'What to eat before a long run', picture: 'tip-eating' },
  easyRuns: { id: '5480102', title: 'Why easy runs make you faster', picture: 'tip-easy-runs' },
  shoes: { id: '5480103', title: 'Choosing your next pair of shoes', picture: 'tip-shoes' },
  repeats: { id: '5480104', title: 'Run your repeats evenly', picture: 'tip-repeats' },
  drinking: { id: '5480105', title: 'How much to drink on a run', picture: 'tip-drinking' },
  form: { id: '5480106', title: 'Loose shoulders, quick feet', picture: 'tip-form' },
  hills: { id: '5480107', title: 'How to run uphill', picture: 'tip-hills' },
  restDay: { id: '5480108', title: 'Why rest makes you fitter', picture: 'tip-rest-day' },
  sleep: { id: '5480109', title: 'Sleep is training, too', picture: 'tip-sleep' },
  strength: { id: '5480110', title: 'Why runners lift', picture: 'tip-strength' },
  sore: { id: '5480111', title: 'Sore or injured?', picture: 'tip-sore' },
  illness: { id: '5480112', title: 'When to run again after an illness', picture: 'tip-illness' },
  comeback: { id: '5480113', title: 'The first runs after a break', picture: 'tip-comeback' },
  raceWeek: { id: '5480114', title: 'The last days before a race', picture: 'tip-race-week' },
  raceBag: { id: '5480115', title: 'What belongs in your race bag', picture: 'tip-race-bag' },
  raceStart: { id: '5480116', title: 'Start slower than you want to', picture: 'tip-race-start' },
  afterRace: { id: '5480117', title: 'The week after a race', picture: 'tip-after-race' },
};
type Tip = keyof typeof TIPS;

/** Good on any day. */
const ALWAYS: Tip[] = [
  'warmUp',
  'shoes',
  'sleep',
  'easyRuns',
  'drinking',
  'sore',
  'form',
  'eating',
  'restDay',
  'hills',
];
const SHOWN = 4;
const NEAR_DAYS = 7;

/** Most days are one of these, so there is more to say about them. */
const EASY_RUN: Tip[] = ['easyRuns', 'form', 'warmUp', 'hills', 'shoes'];
const REST_DAY: Tip[] = ['restDay', 'sleep', 'shoes', 'strength', 'sore'];

/** What this day of the runner's asks for. */
function fittingTips(context: RunnerContext, today: CalendarDay): Tip[] {
  const order = activeOrder(context);
  if (!order?.hasPlan) return [];
  const race = raceDayOf(context, order);
  const untilRace = race ? daysBetween(today, race) : Infinity;
  if (untilRace === 0) return ['raceStart', 'warmUp', 'raceBag', 'drinking'];
  // For as long as a break goes on, it ends today.
  const daysBack = order.comeback ? daysBetween(order.comeback.until, today) : Infinity;
  if (daysBack === 0) return ['illness', 'comeback'];
  if (daysBack <= NEAR_DAYS) return ['comeback', 'sore'];
  if (untilRace > 0 && untilRace <= NEAR_DAYS) return ['raceWeek', 'raceBag'];
  if (untilRace < 0 && untilRace >= -NEAR_DAYS && planOf(context, order)?.completed) return ['afterRace', 'sore'];
  const { startDate, endDate } = planAnswers(order);
  if (today < startDate || today > endDate) return [];

  const recipes = workouts(context)
    .ofParent(order.id)
    .filter(({ date }) => date === today)
    .map(({ recipe }) => recipe);
  if (recipes.some(isSpeedRun)) return ['warmUp', 'repeats'];
  if (recipes.some((recipe) => recipe.type === 'RUN' && recipe.run === 'LONG_RUN')) return ['eating', 'drinking'];
  if (recipes.some(({ type }) => type === 'RUN')) return EASY_RUN;
  return recipes.some(({ type }) => type === 'STRENGTH') ? ['strength', 'sore'] : REST_DAY;
}

const turned = <Item>(items: readonly Item[], by: number) => {
  const first = by % items.length;
  return [...items.slice(first), ...items.slice(0, first)];
};

/** Those for the day come first. All day they are the same, and on the next day others. */
export function tipsOfToday(context: RunnerContext) {
  const today = todayOf(context);
  const day = Date.parse(today) / 86_400_000;
  const fitting = fittingTips(context, today);
  const tips = [...(fitting.length > 0 ? turned(fitting, day) : []), ...turned(ALWAYS, 3 * day)];
  return [...new Set(tips)].slice(0, SHOWN).map((tip) => TIPS[tip]);
}
