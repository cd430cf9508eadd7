import type { InstantWorkoutGoal, UnitOfMeasurementV2 } from '@/api/enums';

import { capitalise } from '../words';

export const instantWorkouts = {
  gone: 'This workout is no longer available',
  typeSelectionScreen: {
    title: 'Choose a workout',
    target: 'Target',
    today: "Today's workouts",
    workout: 'Start workout',
    distance: 'Distance',
    time: 'Time',
    delete: 'Delete Workout',
    deleteConfirm: 'Are you sure you want to delete this instant workout?',
  },
  configureGoalScreen: {
    title: 'Select target goal',
    subtitle: (goal: InstantWorkoutGoal) => `Set a ${goal.toLowerCase()} and we'll motivate you to the finish line`,
    presetDistances: 'Preset Distance',
    presetDurations: 'Preset Duration',
    estimatedPace: 'Your estimated pace: ',
    estimatedDuration: 'Your estimated finish time: ',
    canRun: 'I can currently run a ',
    in: ' in ',
    duration: 'Duration',
    time: 'Time',
    pace: 'Pace',
    distance: 'Distance',
    targetDistance: 'Target Distance',
    targetTime: 'Target Duration',
    targetPace: 'Target Pace',
    raceTime: 'Estimated Time',
    currentEstimated: 'current estimated',
    continue: 'Continue',
    noBenchmarkSet: 'No Estimated Race Time',
    benchmarkPrompt: 'Please enter a recent personal best',
    difficultyTitle:
      "Select the difficulty of your long run. If you'd like a range of difficulty suggestions, select Open.",
    benchmarkTitle:
      'We’ll build this workout off a current estimated race time from your plan. This will then inform the pace of your run.',
    benchmarkInactiveTitle:
      "It's been a while since you last completed a plan workout. Please enter a recent personal best to help inform the pace of your run.",
    benchmarkNoPlanTitle:
      "We'll build this plan based of a recent personal best. This will inform the pace of your run.",
  },
  benchmarkScreen: {
    title: 'Enter your current pace',
    subtitle: 'Enter a recent personal best, and we will match this pace to recommend you a range of workouts',
    caption: 'The faster the time you enter, the faster the workout pace!',
    updatePlan: 'Use this pace to update my plan',
    save: 'Save',
    planUpdateModal: {
      title: 'Are you sure you want to update your plan pace?',
      compactTitle: 'Update plan pace?',
      description:
        'By pressing save, we will rebuild your plan based on this new time, and use it to create an instant workout. \n\nThis will affect the pace of all future workouts in your plan.',
    },
  },
  recommendationsScreen: {
    title: 'Recommended workouts',
    subtitle: 'Based on your target goal, we recommend these workouts',
    seeMore: 'See More',
    bestFor: 'Best for: ',
    select: 'Select',
  },
  goalPresetsScreen: {
    title: (goal: InstantWorkoutGoal) => `Select ${capitalise(goal)}`,
    threeMile: '3 Mile',
    fiveMile: '5 Mile',
    tenMile: '10 Mile',
    fiveK: '5k',
    tenK: '10k',
    fifteenK: '15k',
    halfMarathon: 'Half Marathon',
    halfMarathonLabel: (uom?: UnitOfMeasurementV2 | null) => (uom === 'KILOMETERS' ? '21.1km' : '13.1mi'),
    marathon: 'Marathon',
    marathonLabel: (uom?: UnitOfMeasurementV2 | null) => (uom === 'KILOMETERS' ? '42.2km' : '26.2mi'),
    select: 'Select',
  },
  onboardingScreens: {
    screens: [
      {
        image: {
          light: 'INSTANT_WORKOUTS_ONBOARDING_SCREEN_1_LIGHT',
          dark: 'INSTANT_WORKOUTS_ONBOARDING_SCREEN_1_DARK',
        },
        heading: 'Welcome to Instant Workouts!',
        body: 'Use instant workouts to add a distance goal to a free run, or repeat a workout you loved!',
      },
      {
        image: {
          light: 'INSTANT_WORKOUTS_ONBOARDING_SCREEN_2_LIGHT',
          dark: 'INSTANT_WORKOUTS_ONBOARDING_SCREEN_2_DARK',
        },
        heading: 'Customize your pace and distance',
        body: 'Tell us how far you want to go, and add a recent distance PB so we can match the pace',
      },
      {
        image: {
          light: 'INSTANT_WORKOUTS_ONBOARDING_SCREEN_3_LIGHT',
          dark: 'INSTANT_WORKOUTS_ONBOARDING_SCREEN_3_DARK',
        },
        heading: 'Recommended workouts',
        body: 'We’ll generate you our top three recommended workouts, matched to your level',
      },
      {
        image: {
          light: 'INSTANT_WORKOUTS_ONBOARDING_SCREEN_4_LIGHT',
          dark: 'INSTANT_WORKOUTS_ONBOARDING_SCREEN_4_DARK',
        },
        heading: 'Pushed to your devices',
        body: 'We’ll push this workout to your devices so you can get running as soon as possible!',
      },
      {
        heading: 'A word from the coaches',
        body: 'Your plan is built so that your mileage grows at a sustainable rate.\n\nExtra mileage outside your plan raises the risk of injury, and could spoil the runs that you have planned.\n\nPlease approach extra workouts with caution, and keep them shorter and less intense.\n\nIf you’d like to run more often, you can add an extra workout to your plan from ‘Manage Plan’ instead.',
      },
    ] as const,
    nextButton: 'Next',
    doneButton: 'Done',
  },
};
