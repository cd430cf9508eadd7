import { recordActivity } from './recordActivity';

const plural = (count: number, word: string) => `${word}${count === 1 ? '' : 's'}`;

const baseLap = (unit: string) => (hasSeveralLaps: boolean, distance: number) =>
  `${distance} ${plural(distance, unit)} ${hasSeveralLaps ? 'into lap' : 'in'}`;

const previousSplit = (unit: string) => (length: number) =>
  `Previous ${length === 1 ? '' : `${length} `}${plural(length, unit)} in`;

const timePart = (count: number, word: string) => count && `${count} ${plural(count, word)}`;

export const recordFeedback = {
  speakPrepStart: 'Get ready to start.',
  speakStartOnMotion: 'Move to start recording',
  speakStart: 'Start running.',
  speakMotionStart: 'Recording started.',
  speakPausing: 'Pausing',
  speakResuming: 'Resuming',
  speakHalfwayStep: 'Halfway through lap',
  speakHalfwayWorkout: 'Halfway through workout',
  speakHalfwayRest: (seconds: number) => `${seconds} seconds rest remaining`,
  speakBaseLapKM: baseLap('kilometer'),
  speakBaseLapMile: baseLap('mile'),
  speakPreviousSplitKM: previousSplit('kilometer'),
  speakPreviousSplitMile: previousSplit('mile'),
  speakPerKm: 'per kilometer',
  speakPerMile: 'per mile',
  speakMins: 'minutes',
  speakHoursMinsSecs: (hours: number, minutes: number, seconds: number) =>
    [timePart(hours, 'hour'), timePart(minutes, 'minute'), timePart(seconds, 'second')].filter(Boolean).join(' '),
  speakSeconds: (seconds: number) => `${seconds} seconds`,
  speakStepDescription: (description: string, isNext: boolean, hasIncline: boolean) =>
    `${isNext ? 'Next' : 'This'} lap is ${description}${hasIncline ? '. This lap has an incline.' : ''}`,
  speakRestStepDescription: (seconds: number, isNext: boolean) => `${isNext ? 'Next' : 'Now'} rest ${seconds} seconds`,
  speakOpenLap: 'This is an open lap. Unlock your phone and press and hold continue to move forward.',
  speakOpenLapCountdown: 'Next lap starts in 10 seconds.',
  speakStepComplete: (lap: number, name?: string | null) => `${name || `Lap ${lap}`} complete`,
  speakStepCompleteIn: (lap: number, name?: string | null) => `${name || `Lap ${lap}`} complete in`,
  speakLocationLost: {
    off: 'Location services are off, so your distance stands still. Switch them on in the settings of your phone.',
    refused: 'Kelvo can’t use your location, so your distance stands still. Allow it in the settings of your phone.',
    rough:
      'Kelvo only gets your approximate location, so your distance stands still. Allow your precise location in the settings of your phone.',
    weak: `${recordActivity.poorGpsBanner}, so your distance stands still.`,
  },
  speakLocationBack: 'Your location is back.',
  speakPrepareIncline: 'Preparing incline.',
  speakNearlyThere: 'Nearly there',
  speakNearlyThereTime: '10 seconds',
  speakTooSlow: 'Speed up',
  speakOnPace: 'On pace',
  speakTooFast: 'Slow down',
  speakSlightly: 'slightly',
  speakTargetPace: (pace: string) => `Target pace ${pace}`,
  speakCurrentPace: (pace: string) => `Currently ${pace}`,
  speakWarmup: 'Warm up',
  speakCooldown: 'Cool down',
  speakEasyRun: 'Easy run',
  speakLongRun: 'Long run',
  speakRest: 'Rest',
  speakFinalStepIn: (runType?: string | null) => `${runType || 'Final lap'} complete in`,
  speakWorkoutCompleteIn: 'Work out complete in',
  speakSingleStepWorkoutComplete: 'Planned run complete in',
  speakRestComplete: ({ includeStartRunning }: { includeStartRunning: boolean }) =>
    `Rest complete.${includeStartRunning ? ' Start running!' : ''}`,
  speakCompletePhrase: (name: string, phrase: string) => `${phrase} ${name}`,
  speakThanks: 'Thank you for training with Kelvo',
  speakOpenWarmupDistanceReached: (nextStep: string) =>
    `As a reminder you are doing an open warmup. ${nextStep && `${nextStep} `}Unlock your phone and press continue to move forward.`,
};
