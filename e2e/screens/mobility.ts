import * as route from '../../src/services/routes/names.ts';
import { screen } from './entry.ts';

export const mobility = {
  day: screen(route.ROUTE_WHAT_MOBILITY_PILATES_DAYS, {
    as: 'friend',
    stacks: [route.ROUTE_MOBILITY_PILATES_ONBOARDING_STACK],
    params: { workoutType: 'PILATES' },
    shows: { text: 'Please select a day to continue' },
  }),
  editDay: screen(route.ROUTE_PLAN_EDIT_WHAT_MOBILITY_PILATES_DAYS, {
    as: 'veteran',
    stacks: [route.ROUTE_PLAN_EDIT_STACK],
    params: { workoutType: 'MOBILITY', selectedDays: 'THURSDAY' },
    shows: { button: 'Update' },
  }),
};
