/*
 * Compares whole spoken sentences, so a change to a word, a full stop or a space shows up here.
 * Some tests call the sentence builders directly, others go through the cue functions and also
 * look at the recorded speech and haptics calls. The steps and the lap below are shared by the
 * tables, whose rows override only what matters to them. The call counts hold only when the record
 * starts empty for each case.
 */
import { type FlattenedStep, OPEN_STEP_COUNTDOWN_REFERENCE } from '@/running/workout/steps';
import { calls } from '@/testing';

import { feedbackFinalStep, feedbackPace, feedbackStart, feedbackStepEnd } from './cues';
import { generateNextStepSentence, generatePaceSentance, nameSpeed } from './sentences';

/**
 * The cast lets a step carry just the fields that the wording depends on. Fields given last win
 * over the defaults, such as the duration of 2.
 */
const step = (durationType: FlattenedStep['durationType'], description: string, fields?: Partial<FlattenedStep>) =>
  ({ durationType, description, durationValue: 2, intensity: 'ACTIVE', ...fields }) as FlattenedStep;

const REST = step('TIME', '60s rest', { intensity: 'REST', durationValue: 60 });
const WALK = step('TIME', '90s walk', { intensity: 'REST', durationValue: 90, speedDesc: 'WALK' });
const WARM_UP_WALK = step('TIME', '5min walk', { intensity: 'WARMUP', speedDesc: 'WALK' });
const COOL_DOWN = step('DISTANCE', '2.5km cool down', { intensity: 'COOLDOWN' });
/**
 * The `stepOrder` sets it apart from an ordinary timed step. Its `durationValue` stays at the
 * default 2, so the 10 in the expected sentences doesn't come from there.
 */
const COUNTDOWN = step('TIME', '10s countdown', { stepOrder: OPEN_STEP_COUNTDOWN_REFERENCE });
const JOG_DOWN = step('OPEN', 'Easy jog back down', { intensity: 'RECOVERY' });
const ONE_KM = step('DISTANCE', '1km', { durationValue: 1, durationValueType: 'KILOMETER' });
/**
 * 112,900 ms is spoken as 1 minute 52 seconds: the fraction is dropped, not rounded up. The speed
 * is 280 seconds per kilometre, or 4:40, which deliberately doesn't match the time, so a sentence
 * shows which of the two it was made from.
 */
const LAP = { movingTime: 112_900, averageSpeed: 1000 / 280, distance: 1000 };
const unit = 'KILOMETERS';

test.each([
  [step('DISTANCE', '800m @ 4:10/km'), 'Next lap is 800m @ 4 minutes 10 seconds'],
  [step('DISTANCE', '1mi @ 7:00/mi'), 'Next lap is 1mi @ 7 minutes per mile'],
  [step('DISTANCE', '2km @ 4:10/km, relaxed'), 'Next lap is 2km @ 4:10 per kilometer, relaxed'],
  [step('DISTANCE', '400m', { treadIncline: true }), 'Next lap is 400m. This lap has an incline.'],
  [step('TIME', '5:00 @ 6:00/km'), 'Next lap is 5 minutes @ 6:00 per kilometer'],
  [step('TIME', '90s hard @ 4:00/km', { treadIncline: true }), 'Next lap is 90 seconds hard @ 4:00/km'],
  [
    step('OPEN', '2km'),
    'Next lap is 2km. This is an open lap. Unlock your phone and press and hold continue to move forward.',
  ],
  [
    step('OPEN', '400m', { treadIncline: true }),
    'Next lap is 400m. This lap has an incline. This is an open lap. Unlock your phone and press and hold continue to move forward.',
  ],
  [step('TIME', '2min 30s run'), 'Next lap is 2min 30 seconds run'],
  [step('TIME', '30secs hard'), 'Next lap is 30secs hard'],
  [REST, 'Next rest 60 seconds'],
  [WALK, 'Next lap is 90 seconds walk'],
  [step('DISTANCE', '200m jog', { intensity: 'REST', durationValue: 0.2 }), 'Next lap is 200m jog'],
  [COUNTDOWN, 'Next lap starts in 10 seconds.'],
  [step('DISTANCE', ''), ''],
])('step %# is announced as it would be read', (next, sentence) => {
  // True words the step as still to come, "Next lap is"; with false the same step begins "This lap
  // is". A step with an empty description gives an empty sentence, not a bare opening.
  expect(generateNextStepSentence(next, true)).toBe(sentence);
});

test.each([
  ['800m @ 12.5kph', '800m @ 9kph'],
  ['2km @ 4:10/km, relaxed', '2km @ 9kph, relaxed'],
  ['Cool down.', 'Cool down @ 9kph'],
])('of "%s" the belt makes "%s"', (description, named) => {
  // 2.5 m/s times 3.6 is 9 km/h. It replaces a speed or pace after the @ and keeps what follows; a
  // description without one gets it appended, after its full stop is taken off.
  expect(nameSpeed(description, 2.5, unit)).toBe(named);
});

test('whoever begins at a walk isn’t told to run', () => {
  // Start on motion is off here, so the walking first step alone selects this wording.
  expect(feedbackStart(WARM_UP_WALK, false)).toBe('Recording started. This lap is 5min walk');
});

test('a pace that is whole is not spoken a second short', () => {
  // 1000 m at 10,000/3900 m/s takes 390 seconds, or 6:30. Floating-point division may land a hair
  // below 390, and cutting that off would give 6:29.
  expect(generatePaceSentance(10_000 / 3900, unit)).toBe('6 minutes 30 seconds');
});

test.each<[string, Partial<Parameters<typeof feedbackStepEnd>[0]>, string]>([
  ['a kilometre, whose time is its pace', { prevStep: ONE_KM }, 'Lap 3 complete in 1 minute 52 seconds.'],
  [
    'a kilometre cut short',
    { prevStep: ONE_KM, lap: { ...LAP, distance: 400 }, repInfo: 'REP 2 of 6' },
    'REP 2 of 6 complete in 1 minute 52 seconds. Average Pace: 4 minutes 40 seconds.',
  ],
  [
    'a step on a treadmill',
    { prevStep: step('TIME', '2:00'), speakSpeed: true, unit: 'MILES' },
    'Lap 3 complete in 1 minute 52 seconds. Average Speed: 8.0mph.',
  ],
  [
    'a lap of a free run, at a crawl',
    { step: undefined, lap: { ...LAP, averageSpeed: 0.37 } },
    'Lap 3 complete in 1 minute 52 seconds.',
  ],
  ['an open step', { prevStep: step('OPEN', 'jog', { intensity: 'WARMUP' }) }, 'Warm up complete.'],
  ['a countdown', { prevStep: COUNTDOWN, includeStepDesc: true }, 'Start running. This lap is 1km'],
  [
    'a rest before another',
    { prevStep: REST, step: REST, includeStepDesc: true },
    'Rest complete. Now rest 60 seconds',
  ],
  ['a walk before a run', { prevStep: WALK }, 'Rest complete. Start running!'],
  ['a rest before the cool-down', { prevStep: REST, step: COOL_DOWN }, 'Rest complete. This lap is 2.5km cool down'],
  [
    'a countdown before the cool-down',
    { prevStep: COUNTDOWN, step: COOL_DOWN, includeStepDesc: true },
    'This lap is 2.5km cool down',
  ],
  [
    'a warm-up at a walk',
    { prevStep: WARM_UP_WALK, lap: { ...LAP, averageSpeed: 0 } },
    'Warm up complete in 1 minute 52 seconds. Start running.',
  ],
  [
    'an open first step',
    { lap: undefined, lapIndex: 0, step: COUNTDOWN, includeStepDesc: true },
    'Next lap starts in 10 seconds.',
  ],
  [
    'the jog down from a hill, whose lap lasts until the countdown is over',
    { prevStep: JOG_DOWN, repInfo: 'REP 1 of 6', step: COUNTDOWN, includeStepDesc: true },
    'Lap 4 complete. Next lap starts in 10 seconds.',
  ],
  [
    'a repeat somewhere in a tunnel',
    { prevStep: ONE_KM, lap: { ...LAP, movingTime: 0, averageSpeed: 0 }, repInfo: 'REP 2 of 6' },
    'REP 2 of 6 complete.',
  ],
  ['a step without words', {}, ''],
])('the end of %s', (_, end, sentence) => {
  // The row is spread last, so an explicit `step: undefined` or `lap: undefined` removes the
  // default instead of keeping it. On the treadmill row, the lap's 3.57 m/s comes to 8.0 mph.
  expect(feedbackStepEnd({ lapIndex: 3, lap: LAP, step: ONE_KM, unit, ...end })).toBe(sentence);
  // These two hold for every row, also for the one whose sentence is empty: the end of a step
  // silences earlier speech and vibrates even with nothing to say.
  expect(calls('speech', 'stop')).toHaveLength(1);
  expect(calls('haptics', 'play')).toEqual([['heavy']]);
});

test.each([
  [1, 'TEMPO', 'Planned run'],
  [1, 'LONG_RUN', 'Long run'],
  [3, 'LONG_RUN', 'Final lap'],
  [5, 'INTERVALS', 'Final lap'],
] as const)('the last of %d steps of a %s is called "%s"', (totalSteps, runType, head) => {
  // The average pace is spoken here although the step is one kilometre, whereas the end of an
  // earlier one-kilometre step leaves it out.
  expect(feedbackFinalStep({ runType, totalSteps, lap: LAP, step: ONE_KM, unit })).toBe(
    `${head} complete in 1 minute 52 seconds. Average Pace: 4 minutes 40 seconds.`,
  );
});

test('a target comes from the description if need be, and one that is no pace is not spoken', () => {
  const offPace = { config: 'FAST', speed: 4, unit, slightly: false, skipPace: false } as const;
  // The text has no colon, so it reads as a speed and not a pace, and the description offers no
  // pace after an @ either.
  const bySpeed = step('DISTANCE', '1km', { paces: { average: { text: '10.8' } } as FlattenedStep['paces'] });
  expect(feedbackPace({ ...offPace, step: bySpeed })).toBe('');
  // Must stand before the next call, which speaks and therefore vibrates.
  expect(calls('haptics', 'play')).toEqual([]);
  // The target 5:05 is read from the description. 4 m/s is 250 seconds per kilometre, spoken as 4
  // minutes 10 seconds.
  expect(feedbackPace({ ...offPace, step: step('DISTANCE', '1km @ 5:05/km') })).toBe(
    'Slow down. Target pace 5 minutes 5 seconds. Currently 4 minutes 10 seconds.',
  );
});
