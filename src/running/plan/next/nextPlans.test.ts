import { type CataloguePlan, nextPlanCards } from './nextPlans';

const IDS = [
  'WINTER_MAINTENANCE',
  'TWELVE_WEEK_HALF',
  'TWELVE_WEEK_TEN_MILE',
  'EIGHT_WEEK_5K_IMPROVEMENT',
  'POST_MARATHON_RECOVERY_PLAN',
];

test('recovery comes first and winter last; a plan without a prediction shows its own line', () => {
  const cards = nextPlanCards({
    plans: IDS.map((id) => ({ id, salesline: 'line' }) as CataloguePlan),
    predictedPlanTimes: [
      { key: 'TWELVE_WEEK_HALF', value: '1:45:00' },
      null,
      { key: 'assumptions', value: 'four runs a week' },
      { key: 'EIGHT_WEEK_5K_IMPROVEMENT', value: '' },
      { key: 'SIXTEEN_WEEK_FULL', value: '3:45:00' },
      { key: 'TWELVE_WEEK_TEN_MILE', value: '1:20:00' },
    ],
    showPrPlan: true,
    onPressLearnMore: jest.fn(),
    onPressStartPlan: jest.fn(),
  });
  expect(cards.map(({ id, subtitle, predictedRaceAssumption }) => [id, subtitle || predictedRaceAssumption])).toEqual([
    ['POST_MARATHON_RECOVERY_PLAN', 'line'],
    ['TWELVE_WEEK_TEN_MILE', 'four runs a week'],
    ['EIGHT_WEEK_5K_IMPROVEMENT', 'line'],
    ['TWELVE_WEEK_HALF', 'four runs a week'],
    ['WINTER_MAINTENANCE', 'line'],
  ]);
});
