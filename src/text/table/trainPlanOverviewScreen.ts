export const trainPlanOverviewScreen = {
  title: 'Plan Overview',
  yourPlan: 'Your Plan',
  garminModalSuccess: 'Garmin Connect™ pairing successful',
  learnMoreBtn: 'Learn more',
  getStartedBtn: 'Get started',
  inactiveTitle: (name?: string | null) => `Welcome back${name ? ` ${name}` : ''}!`,
  inactiveMessage: "You've been inactive a while. Let's get you up and running again!",
  inactiveActionOptions: {
    startNew: 'Start new plan',
    restart: 'Restart current plan',
    continue: 'Continue plan',
  },
  yourRaceDate: 'Your Race Date',
  yourRace: 'Your Race',
  planIntro: 'Plan Introduction',
  estimatedTitle: (distance: string, showsSeveral: boolean) =>
    showsSeveral ? 'Estimated Race Times' : `Estimated ${distance} Time`,
  inXWeeks: (weeks: number) => `in ${weeks} weeks`,
  seeMore: 'See more',
  seeLess: 'See less',
  currentEstTime: 'current',
  weeksText: (weeksDone?: number | null) => (weeksDone ? 'Weeks Completed' : 'Total Weeks'),
  weeksProgress: (weeksDone: number, total: number) => (weeksDone > 0 ? `${weeksDone}/${total}` : String(total)),
  distanceText: (weeksDone?: number | null) => (weeksDone ? 'Distance' : 'Total Distance'),
  distanceProgress: (done: number, total: number, unit: string) =>
    done > 0 ? `${done}/${total} ${unit}` : `${total} ${unit}`,
};
