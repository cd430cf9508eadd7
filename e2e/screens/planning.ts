import * as route from '../../src/services/routes/names.ts';
import { screen } from './entry.ts';

const introduction = { as: 'ana', authState: 'INTRODUCTION' } as const;

export const planning = {
  introWaiting: screen(route.ROUTE_INTRO_WELCOME, { ...introduction, shows: { testID: 'order-loading-screen' } }),
  introWorkouts: screen(route.ROUTE_INTRO_WORKOUTS, { ...introduction, shows: { button: /Long Run/ } }),
  introCoach: screen(route.ROUTE_INTRO_COACH, { ...introduction, shows: { text: 'Welcome Ana!' } }),
  introRunType: screen(route.ROUTE_INTRO_WORKOUT_DETAILS_MODAL, {
    ...introduction,
    params: { runType: 'LONG_RUN' },
    shows: { button: 'Listen now' },
  }),
  introMeetCoach: screen(route.ROUTE_INTRO_COACH, {
    ...introduction,
    steps: [{ press: { button: /^Zuvo Marlow/ } }],
    leadsTo: route.ROUTE_INTRO_MEET_COACH,
    shows: { text: /^I have coached runners/ },
  }),
};
