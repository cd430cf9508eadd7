import { clock } from '@/platform/clock';
import { simulatedDevice } from '@/platform/simulator';
import type { ActivityLap } from '@/running/recording/model';
import { type FlattenedStep, flattenWorkoutSteps } from '@/running/workout/steps';
import { setObjectToMkkvStorage } from '@/services/store';
import { calls } from '@/testing';

import type { RecordProfile } from '../settings/recordSettings';
import { createFeedback } from './feedback';

const step = (fields: Partial<FlattenedStep>) => ({ intensity: 'ACTIVE', ...fields }) as FlattenedStep;
const km = (length: number, fields?: Partial<FlattenedStep>) =>
  step({
    durationType: 'DISTANCE',
    durationValue: length,
    durationValueType: 'KILOMETER',
    description: `${length}km`,
    ...fields,
  });
const rest = (seconds: number) =>
  step({ durationType: 'TIME', durationValue: seconds, intensity: 'REST', description: `${seconds}s rest` });
/** 5:20 to 5:40 a kilometre. */
const PACED = {
  targetType: 'PACE',
  paces: { slow: { mps: 1000 / 340 }, fast: { mps: 1000 / 320 }, average: { text: '5:30' } },
} as Partial<FlattenedStep>;

/** A recorder in small, whose runner covers four metres in each second. */
function startRun(flatSteps: FlattenedStep[], settings: RecordProfile = {}) {
  simulatedDevice.clock.stop();
  const profile: NonNullable<RecordProfile> = { unitOfMeasurementV2: 'KILOMETERS', ...settings };
  const laps: ActivityLap[] = [];
  const lap = { seconds: 0, startedAt: clock.now() };
  let movingTime = 0;

  const run = {
    profile,
    feedback: createFeedback(() => profile),
    /** Gives each cue with the second of the lap in which it came. */
    go(seconds: number, pace?: number): string[] {
      return Array.from({ length: seconds }, () => {
        simulatedDevice.clock.advance(1000);
        movingTime += 1000;
        lap.seconds++;
        const current = flatSteps[laps.length];
        const text =
          run.feedback.stepProgressFeedback({
            currentStepIndex: laps.length,
            flatSteps,
            laps,
            currentLapDuration: lap.seconds * (current?.durationType === 'TIME' ? 1000 : 4),
            movingTime,
            isFreeRun: flatSteps.length === 0,
            allStepsComplete: flatSteps.length > 0 && laps.length >= flatSteps.length,
          }) +
          run.feedback.stepPaceFeedback({
            step: current,
            smoothLapSpeed: pace ? 1000 / pace : 0,
            lapStartTimestamp: lap.startedAt,
          });
        return text && `${lap.seconds}: ${text}`;
      }).filter(Boolean);
    },
    endLap(): string {
      const lapIntensity = flatSteps[laps.length]?.intensity;
      const figures = { distance: lap.seconds * 4, movingTime: lap.seconds * 1000, averageSpeed: 4, lapIntensity };
      laps.push(figures as ActivityLap);
      Object.assign(lap, { seconds: 0, startedAt: clock.now() });
      return run.feedback.stepEnd({ stepIndex: laps.length, laps, steps: flatSteps, movingTime, speakSpeed: false });
    },
  };
  run.feedback.start(flatSteps[0]);
  return run;
}

test('a workout is spoken from its first step to its last', () => {
  const run = startRun([km(2.4, { intensity: 'WARMUP' }), rest(90), km(1.5), km(1, { intensity: 'COOLDOWN' })]);
  expect(simulatedDevice.speech.spoken()).toEqual(['Start running. This lap is 2.4km']);
  expect(run.go(600)).toEqual([
    '250: 1 kilometer into lap. Previous kilometer in 4 minutes 10 seconds.',
    '301: Halfway through lap',
    '500: 2 kilometers into lap. Previous kilometer in 4 minutes 10 seconds.',
    '591: Nearly there. Next rest 90 seconds',
  ]);
  expect(run.endLap()).toBe('Warm up complete in 10 minutes. Average Pace: 4 minutes 10 seconds.');
  expect(run.go(90)).toEqual(['46: 45 seconds rest remaining', '81: 10 seconds. Next lap is 1.5km']);
  expect(run.endLap()).toBe('Rest complete. Start running!');
  // The way of the rest doesn't count, and a step of 1500 m has no splits.
  expect(run.go(200)).toEqual(['13: Halfway through workout', '188: Halfway through lap']);
  expect(run.endLap()).toBe(
    'Lap 3 complete in 3 minutes 20 seconds. Average Pace: 4 minutes 10 seconds. This lap is 1km',
  );
  run.go(250);
  expect(run.endLap()).toBe('Cool down complete in 4 minutes 10 seconds. Average Pace: 4 minutes 10 seconds.');
  expect(run.go(600)).toEqual([]);
});

test('two middles that come together make one cue', () => {
  expect(startRun([km(1.002)]).go(130)).toEqual(['126: Halfway through lap, Halfway through workout']);
});

test('a workout whose steps were all skipped has no middle after its end', () => {
  const run = startRun([km(1), km(1)]);
  run.go(5);
  run.endLap();
  run.go(5);
  expect(run.endLap()).toMatch(/^Final lap complete in 5 seconds\. Average Pace: [\w ]+\.$/);
});

test.each([
  ['a step', [km(0.3)], 'Next lap is 0.3km. '],
  ['a hill', [km(0.3, { treadIncline: true })], 'Next lap is 0.3km. This lap has an incline. '],
  ['another open step', [km(0.3, { durationType: 'OPEN' })], 'Next lap is 0.3km. '],
  ['nothing', [], ''],
])('an open warm-up names what the runner moves on to: %s', (_, following, sentence) => {
  const warmUp = km(0.5, { durationType: 'OPEN', intensity: 'WARMUP', description: 'OWU 0.5km warm up' });
  const run = startRun(flattenWorkoutSteps([warmUp, ...following], true, true));
  expect(simulatedDevice.speech.spoken()).toEqual([
    'Start running. This lap is 0.5km warm up. This is an open lap. Unlock your phone and press and hold continue to move forward.',
  ]);
  expect(run.go(200)).toEqual([
    `125: As a reminder you are doing an open warmup. ${sentence}Unlock your phone and press continue to move forward.`,
  ]);
});

test('an open warm-up leaves the workout without a middle', () => {
  const run = startRun([km(0.5, { durationType: 'OPEN', intensity: 'WARMUP' }), km(0.3)]);
  run.go(200);
  run.endLap();
  expect(run.go(60)).toEqual([]);
});

test('a split at the end of its step is left to the sentence about the step', () => {
  const run = startRun([km(2), km(2)]);
  expect(run.go(500).map((cue) => parseInt(cue))).toEqual([250, 251, 491]);
  expect(run.endLap()).toMatch(/^Lap 1 complete/);
});

test('steps are measured in their own unit, splits in the runner’s', () => {
  const run = startRun([km(2)], { unitOfMeasurementV2: 'MILES' });
  expect(run.go(500).slice(2)).toEqual([
    '403: 1 mile into lap. Previous mile in 6 minutes 42 seconds.',
    '491: Nearly there.',
  ]);
});

test('a step end within two seconds of the last is not spoken', () => {
  const run = startRun([]);
  run.go(5);
  expect(run.endLap()).toMatch(/^Lap 1 complete in 5 seconds\./);
  run.go(2);
  expect(run.endLap()).toBe('');
  run.go(1);
  expect(run.endLap()).toMatch(/^Lap 3/);
});

describe('splits of a free run', () => {
  test('follow a length that is changed on the way, without a time for a split that began elsewhere', () => {
    const run = startRun([], { freeRunAudioSplitDistance: 0.5 });
    expect(run.go(400).at(-1)).toBe('375: 1.5 kilometers in. Previous 0.5 kilometers in 2 minutes 5 seconds.');
    run.profile.freeRunAudioSplitDistance = 1;
    expect(run.go(350)).toEqual([
      '500: 2 kilometers in.',
      '750: 3 kilometers in. Previous kilometer in 4 minutes 10 seconds.',
    ]);
  });

  test.each([
    ['switched off', (run: ReturnType<typeof startRun>) => void ((run.profile.rodAudioSplits = false), run.go(800))],
    ['caught up with', (run: ReturnType<typeof startRun>) => run.feedback.silently(() => void run.go(800))],
  ])('are right after having been %s', (_, runUnheard) => {
    const run = startRun([], { rodAudioStartStop: false });
    runUnheard(run);
    expect(simulatedDevice.speech.spoken()).toEqual([]);
    expect(calls('haptics', 'play')).toEqual([]);
    run.profile.rodAudioSplits = true;
    expect(run.go(200)).toEqual(['1000: 4 kilometers in. Previous kilometer in 4 minutes 10 seconds.']);
  });

  test('that were missed in a gap are skipped', () => {
    const { feedback } = startRun([]);
    const at = (currentLapDuration: number) =>
      feedback.stepProgressFeedback({
        ...{ currentStepIndex: 0, flatSteps: [], laps: [], isFreeRun: true, allStepsComplete: false },
        currentLapDuration,
        movingTime: currentLapDuration * 250,
      });
    expect([900, 2100, 2900, 3000].map(at)).toEqual(['', '', '', expect.stringMatching(/^3 kilometers in/)]);
  });
});

test('a restored run repeats no cue, and the next run has them all again', () => {
  const run = startRun([km(3)]);
  run.go(400);
  setObjectToMkkvStorage('RECORD_ACTIVITY', { id: 'run' } as never);
  run.feedback = createFeedback(() => run.profile);
  expect(run.go(100)).toEqual(['500: 2 kilometers into lap. Previous kilometer in 4 minutes 10 seconds.']);

  run.feedback.discard();
  expect(startRun([km(3)], { rodAudioStartStop: false }).go(400)).toHaveLength(3);
});

describe('pace cues', () => {
  const quiet = { rodAudioSplits: false };

  test('come ever more seldom, name the target once, and confirm a return', () => {
    const run = startRun([km(10, PACED)], quiet);
    expect(run.go(215, 343)).toEqual([
      '31: Speed up slightly. Target pace 5 minutes 30 seconds. Currently 5 minutes 43 seconds.',
      '92: Speed up slightly. Currently 5 minutes 43 seconds.',
      '213: Speed up slightly. Currently 5 minutes 43 seconds.',
    ]);
    expect(run.go(75, 330)).toEqual([
      '216: On pace. Currently 5 minutes 30 seconds.',
      '277: On pace. Currently 5 minutes 30 seconds.',
    ]);
    expect(run.go(1, 300)).toEqual(['291: Slow down. Currently 5 minutes.']);
  });

  test('say nothing at the edge of the target, so that no breath of wind turns one into the other', () => {
    const run = startRun([km(10, PACED)], quiet);
    run.go(31, 345);
    expect([...run.go(100, 341), ...run.go(100, 339)]).toEqual([]);
    expect(run.go(1, 336)).toEqual([expect.stringContaining('On pace')]);
  });

  test('confirm a return ten seconds after the warning', () => {
    const run = startRun([km(10, PACED)], quiet);
    const seconds = [...run.go(40, 330), ...run.go(1, 400), ...run.go(15, 330)].map((cue) => parseInt(cue));
    expect(seconds).toEqual([31, 41, 52]);
  });

  test('name the target of a later step although splits are off', () => {
    const run = startRun([km(1, PACED), km(1, PACED)], quiet);
    run.go(250, 400);
    expect(run.endLap()).toBe('');
    expect(run.go(31, 400)).toEqual([expect.stringMatching(/^31: Speed up\. Target pace/)]);
  });

  test.each<[string, FlattenedStep, RecordProfile, number]>([
    ['a sprint', km(0.2, PACED), quiet, 400],
    ['a step without a target', km(5), quiet, 400],
    ['a runner who stands', km(5, PACED), quiet, 3000],
    ['a runner who switched them off', km(5, PACED), { ...quiet, rodAudioPace: false }, 400],
  ])('spare %s', (_, first, settings, pace) => {
    expect(startRun([first], settings).go(45, pace)).toEqual([]);
  });

  test('rest once the end of the step is near', () => {
    const cues = startRun([km(0.39, PACED)]).go(97, 400);
    expect(cues.map((cue) => parseInt(cue))).toEqual([31, 49, 88]);
  });
});

test('start, pause and stop follow their own settings', () => {
  const { feedback, profile } = startRun([], { name: 'Ana', startOnMotion: true });
  expect([feedback.prepStart(), feedback.start(), feedback.pause(), feedback.resume()]).toEqual([
    'Move to start recording',
    'Recording started. ',
    'Pausing',
    'Resuming',
  ]);
  expect(calls('speech', 'stop')).toHaveLength(2);
  expect(feedback.stop(3_725_400)).toMatch(
    /^Work out complete in 1 hour 2 minutes 5 seconds\.\n[\w ]+ Ana\.\nThank you for training with Kelvo\.$/,
  );
  for (const name of [undefined, 'Ana B.']) {
    profile.name = name;
    expect(feedback.stop(60_000)).toMatch(/\w\.\nThank you/);
  }
  profile.rodAudioStartStop = false;
  expect(feedback.prepStart() + feedback.start() + feedback.pause() + feedback.resume() + feedback.stop(1)).toBe('');
  feedback.setEnabled(false);
  expect(feedback.prepareIncline()).toBe('Preparing incline.');
});
