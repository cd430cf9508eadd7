import { simulatedDevice } from '@/platform/simulator';
import { asDay } from '@/services/calendarDay';

import { checkIfRestDay, findWeekIndexForDate, getDefaultPlanMetadata, getPlanForDay } from './days';
import { filterBaselineMarathonPlan, getAllowedTrainingModes, getSuggestedPlans } from './planIds';
import { isViewableWeek } from './weeks';

const time = simulatedDevice.clock!;

/** Already Tuesday in Greenwich. */
const MONDAY_EVENING = new Date(2026, 2, 2, 21, 30);

describe('on a Monday evening west of Greenwich', () => {
  beforeEach(() => time.set(MONDAY_EVENING));

  test('today’s workouts are Monday’s', () => {
    const monday = { runTitle: 'Easy Run', date: '2026-03-02T00:00:00.000Z' };
    const tuesday = { runTitle: 'Intervals', date: '2026-03-03T00:00:00.000Z' };
    const moved = { strengthTitle: 'Legs', date: null, scheduleDate: '2026-03-02' };
    const plan = {
      activeWeekIndex: 1,
      weeks: [{ days: [monday] }, { days: [monday, { id: 'rest' }, tuesday, moved] }],
    };
    expect(getPlanForDay({ plan })).toEqual([monday, moved]);
    expect(getPlanForDay({ plan, date: asDay('2026-03-03') })).toEqual([tuesday]);
    expect(getPlanForDay({ plan: { ...plan, activeWeekIndex: 9 } })).toEqual([]);
  });

  test('a new plan starts on Monday', () => {
    expect(getDefaultPlanMetadata()).toMatchObject({ defaultStartDate: '2026-03-02', defaultEndDate: '2026-05-25' });
  });

  test.each([
    ['2026-07-06', true],
    ['2026-07-05', false],
    ['2026-01-01', false],
    [undefined, true],
  ])('with a marathon on %s the baseline plan has time: %s', (raceDate, hasTime) => {
    const plans = ['PRE_MARATHON_BASELINE_PLAN', 'SIXTEEN_WEEK_FULL'];
    expect(filterBaselineMarathonPlan(plans, raceDate)).toEqual(hasTime ? plans : ['SIXTEEN_WEEK_FULL']);
  });
});

/** The plan begins on a Wednesday. */
test.each([
  ['2026-03-03', -1],
  ['2026-03-04', 0],
  ['2026-03-08', 0],
  ['2026-03-09T00:00:00.000Z', 1],
  ['2026-04-05', 4],
  ['2026-04-06', -1],
  [null, -1],
])('%s lies in week %i', (date, week) => {
  expect(findWeekIndexForDate(date, '2026-03-04', '2026-04-05')).toBe(week);
  const question = { hasPlan: true, workoutAvailable: false, startDate: '2026-03-04', endDate: '2026-04-05' };
  if (date) expect(checkIfRestDay({ ...question, selectedDate: date })).toBe(week >= 0);
});

test.each<[string, Parameters<typeof isViewableWeek>[0], boolean]>([
  ['the week after the plan', { id: 'plan_completed' }, true],
  [
    'a locked week with the race',
    { days: [{ runTitle: 'Race', runType: 'RACE' }], ...lockedAs('FUTURE_WEEK_LOCKED') },
    true,
  ],
  ['the week after the current one', lockedAs('FUTURE_WEEK_VIEWABLE'), true],
  ['a later week', lockedAs('FUTURE_WEEK_LOCKED'), false],
  ['a past week without a run', { days: [{ __typename: 'Rest' }], ...lockedAs('PAST_WEEK_LOCKED') }, false],
  [
    'a past week with one run',
    { days: [{ runTitle: 'Easy', completed: true }], ...lockedAs('PAST_WEEK_LOCKED') },
    true,
  ],
  ['a week without a lock', {}, true],
])('%s can be opened: %s', (_, week, viewable) => {
  expect(isViewableWeek(week)).toBe(viewable);
});

function lockedAs(lockedType: 'FUTURE_WEEK_LOCKED' | 'FUTURE_WEEK_VIEWABLE' | 'PAST_WEEK_LOCKED') {
  return { lockedV3: { isLocked: true, lockedType } };
}

test('plans are suggested by ability, from a whole catalogue only', () => {
  const ids = ['SIXTEEN_WEEK_FULL', 'TWELVE_WEEK_HALF', 'TEN_WEEK_10K_IMPROVEMENT', 'EIGHT_WEEK_5K_IMPROVEMENT'];
  const plans = [...ids, 'NEW_TO_RUNNING', 'RETURNING_TO_RUNNING'].map((id) => ({ id }));
  const suggested = (ability?: 'NEW_TO_RUNNING' | 'INTERMEDIATE' | 'ELITE_PLUS') =>
    getSuggestedPlans({ plans, ability }).map(({ id }) => id);
  expect(suggested('NEW_TO_RUNNING')).toEqual(ids.toReversed());
  expect(suggested('INTERMEDIATE')).toEqual(['EIGHT_WEEK_5K_IMPROVEMENT', 'TWELVE_WEEK_HALF']);
  expect(suggested('ELITE_PLUS')).toEqual(ids.toReversed());
  expect(getSuggestedPlans({ plans: plans.slice(1) })).toEqual([]);
  expect(getAllowedTrainingModes('INTERMEDIATE')).toEqual(['OPTIMAL', 'BALANCED']);
});
