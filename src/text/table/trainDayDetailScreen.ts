import type { RunType, SpeedTarget, Terrain, WarmCoolType, Watch } from '@/api/enums';

import { capitalise } from '../words';
import { runTypeTitle } from './runTypeTitle';

export const trainDayDetailScreen = {
  workoutSubtitle1: (isStrength: boolean | undefined, workoutType: string) => (isStrength ? 'Strength' : workoutType),
  workoutSubtitle2: (isStrength: boolean | undefined, workoutType: string, distance?: string | null) => {
    if (isStrength) return ` • ${workoutType}`;
    return distance ? ` • ${distance}` : '';
  },
  workoutSubtitle3: (terrain?: Terrain | null) => (terrain && terrain !== 'FLAT' ? ` ${capitalise(terrain)} ` : ''),
  switchWorkout: {
    title: 'Switch to ',
    mode: { PACE: 'Pace Targets', RPE: 'RPE' } satisfies Record<SpeedTarget, string>,
    runName: (runType: RunType, terrain: Terrain) =>
      runType === 'LONG_RUN' ? `${capitalise(terrain)} Long Run` : undefined,
    description1: 'As today’s run will be a ',
    description2: ', you may struggle to meet the pace targets specified. Instead, we’d recommend switching to ',
    description3: ' for today’s run.',
    watchSync: (watches: readonly Watch[]) => {
      if (watches.length === 0) return '';
      return `Synced Workout Update to ${watches.length === 1 ? watches[0] : 'Wearables'}`;
    },
    errorSyncing: 'Something went wrong - please try again',
  },
  activityOptions: {
    linkActivity: {
      getLine1: (isLinked: boolean) => (isLinked ? 'Activity' : 'Link'),
      getLine2: (isLinked: boolean) => (isLinked ? 'Linked' : 'Activity'),
    },
    skipWorkout: {
      getLine1: (isSkipped: boolean) => (isSkipped ? 'Unskip' : 'Skip'),
      line2: 'Workout',
    },
    startWarmCool: {
      line1: (type?: WarmCoolType | null) => (type === 'WARM_UP' ? 'Warm-Up' : 'Cooldown'),
      line2: 'Stretches',
    },
    workoutComplete: { line1: 'Workout', line2: 'Complete' },
    warmUpComplete: { line1: 'Warmup', line2: 'Complete' },
    coolDownComplete: { line1: 'Cooldown', line2: 'Complete' },
    deleteWorkout: { line1: 'Remove', line2: 'Workout' },
  },
  description: 'Description',
  linkActivityBtn: 'Link Activity',
  activityLinkedBtn: 'Activity Linked',
  skipBtn: 'Skip Workout',
  unskipBtn: 'Unskip Workout',
  unskipWorkoutModalTitle: 'Unskip workout?',
  unskipWorkoutModalConfirmation: 'Are you sure you want to unskip this workout?',
  deleteWorkoutAlertTitle: 'Delete workout?',
  deleteWorkoutAlertMessage: 'Are you sure you want to delete this workout?',
  deleteBtn: 'Delete',
  notePlaceholder: 'Add some notes',
  noteFeedback: 'Note saved',
  noteOfGoneWorkout: (note: string) => `The workout of your note was removed on another device: “${note}”`,
  noteFeedbackError: 'Something went wrong, please try again',
  gone: 'This workout is no longer in your plan',
  runTypeIntroButton: (runType?: RunType | null) => {
    if (!runType) return 'Introduction to Strength';
    const title = runTypeTitle(runType);
    return `Introduction to ${title}${title.toLowerCase().endsWith('run') ? 's' : ''}`;
  },
  shareBtn: 'Share Run',
  stravaSyncBtn: (isRun: boolean) => (isRun ? 'Sync Run' : 'Sync Workout'),
  schedule: 'Schedule',
  raceTopTips: 'Top-Tips for Race Day',
  startWorkout: 'Start Workout',
  skippedWorkoutWarningTitle: 'Please unskip this workout first',
  skippedWorkoutWarningMessage: 'You can only link an activity to a completed or non-skipped workout.',
  limitErrorTitle: 'Limit Reached',
  limitErrorMessage: 'You have reached a limit for recordings. Please contact customer support for help.',
  switchPlanTitle: 'Record Error',
  strengthMoreDetails:
    "\nFor full workout details (incl. reps) press 'Start Workout'. Actual duration of workouts depend on a number of factors and may take more or less time than estimated.",
  switchPlanMessage:
    'Your units of measurement are currently set to Treadmill. To record an outdoor workout, please switch your plan to Miles or Kilometers in Manage Plan.',
  weekX: (week: number) => `Week ${week}`,
  /** The first and last line of a workout on the clipboard. */
  copied: {
    title: (title: string, kind?: 'mobility' | 'pilates') => `${title}${kind ? ` of ${kind}` : ''} with Kelvo ✅`,
    plan: (name: string, week: number, weeks: number) => `${name} (Week ${week}/${weeks})`,
  },
  equipmentRequired: 'Equipment Required',
  selectRunType: {
    outdoorRun: 'Outdoor Run',
    treadmillRun: 'Treadmill Run',
    workoutName: (workoutType: string, distance: string) => `${workoutType} • ${distance}`,
  },
  watchSynced: (date: string) => `Synced ${date}`,
  musicModal: {
    title: 'Music Source',
    appleMusic: 'Apple Music',
    applePodcasts: 'Apple Podcasts',
    spotify: 'Spotify',
    podcastSpotify: 'Kelvo Podcast',
    podcastApple: 'Kelvo Podcast',
    closeBtnText: 'Close',
  },
  prefixWeekOverride: (originalWeek: number, week?: number | null) =>
    week ? `Week ${originalWeek} -> ${week}` : `W${originalWeek}`,
};
