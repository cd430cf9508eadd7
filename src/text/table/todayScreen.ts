import { getTimeOfDayLabel } from '../dayParts';

export const todayScreen = {
  workoutsTitle: 'Today’s workouts',
  startRunTitle: 'Start run',
  insightsTitle: 'My insights',
  tipsTitle: 'Tips for today',
  suggestedPlansTitle: 'Suggested plans',
  insights: {
    weekTitle: (week: number) => `WEEK ${week}`,
    totalWorkoutsTitle: 'TOTAL WRK.',
    run: 'RUN',
    strength: 'STRENGTH',
    pilates: 'PILATES',
    mobility: 'MOBILITY',
    days: 'days',
    until: 'until',
    raceDayDefault: 'Race Day',
    totalDistance: 'TOTAL DISTANCE',
    weatherErrorTitle: 'Oops',
    weatherErrorSubtitle: 'No weather data found for this date',
  },
  noPlan: {
    title: (name: string | null | undefined, now: Date) =>
      `Good ${getTimeOfDayLabel(now).toLowerCase()}${name ? `, ${name}` : ''}`,
    text: 'Start a workout or create a plan',
  },
  upcomingPlanText: 'Your plan is starting soon, get ready!',
  restDay: {
    title: (name?: string | null) => `Rest up${name ? `, ${name}` : ''}`,
    subtitle: 'Recovery fuels success, so enjoy the gift of a rest day!',
  },
  suggestedPlansBtn: 'Explore all',
};
