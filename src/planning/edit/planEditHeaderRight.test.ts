import { planEditHeaderRight } from './planEditHeaderRight';

test.each([
  [['PlanEditOverview', 'Days'], undefined],
  [['Days'], undefined],
  [['PlanEditOverview', 'Count', 'Days'], 'closePopToTop'],
  [['Count', 'Days'], 'closeStack'],
  // A screen keeps its header while the next one slides over it.
  [['PlanEditOverview', 'Days', 'LongRun'], undefined],
])('in the stack %j the close button of Days is %s', (names, button) => {
  const routes = names.map((name) => ({ name, key: `${name}-key` }));
  expect(planEditHeaderRight({ getState: () => ({ routes }) }, { name: 'Days', key: 'Days-key' })).toBe(button);
});
