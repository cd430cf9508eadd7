import type { Intensity, StepV2 } from '@/api';

import {
  computeRunWorkoutDescriptionSectionTitleText,
  generateRunWorkoutDescriptionSectionsData,
} from './description/sections';
import {
  convertDurationTypeToMeters,
  flattenWorkoutSteps,
  flattenWorkoutStepsCombineRest,
  stepDistanceInMeters,
} from './steps';

const step = (id: string, intensity?: Intensity, fields?: Partial<StepV2>): StepV2 => ({
  id,
  type: 'WorkoutStep',
  intensity,
  durationType: 'TIME',
  durationValue: 60,
  ...fields,
});
const repeat = (repeatValue: number | null, ...steps: StepV2[]): StepV2 => ({
  id: 'block',
  type: 'WorkoutRepeatStep',
  repeatValue,
  steps,
});
const open = (given: StepV2): StepV2 => ({ ...given, durationType: 'OPEN' });

const warm = step('warm', 'WARMUP');
const run = step('run', 'ACTIVE');
const fast = step('fast', 'INTERVAL');
const rest = step('rest', 'REST');
const jog = step('jog', 'RECOVERY');
const cool = step('cool', 'COOLDOWN');

describe('flattening', () => {
  test.each<[string, StepV2[], string]>([
    ['an open warm-up before a block', [open(warm), repeat(2, run), cool], 'warm warm-countdown-0 run run cool'],
    ['not before a rest', [open(warm), rest], 'warm rest'],
    ['not after an effort', [open(run), cool], 'run cool'],
    [
      'at the end of each repetition',
      [repeat(2, run, open(jog)), rest],
      'run jog jog-countdown-1 run jog jog-countdown-1 rest',
    ],
    [
      'a block without a count is gone, one without steps stays',
      [repeat(null, run), repeat(0, run), repeat(3)],
      'block',
    ],
  ])('countdowns: %s', (_, steps, ids) => {
    expect(
      flattenWorkoutSteps(steps, false, true)
        .map(({ id }) => id)
        .join(' '),
    ).toBe(ids);
    expect(flattenWorkoutSteps(steps).some(({ stepOrder }) => stepOrder === 9999)).toBe(false);
  });

  test('a count that makes no sense fills neither the memory nor the screen', () => {
    const absurd = 2 ** 31 - 1;
    const workout = [warm, repeat(absurd, repeat(absurd, run, rest), rest), repeat(-7, run), run];
    expect(flattenWorkoutSteps(workout).length).toBeLessThan(1100);
    expect(flattenWorkoutSteps(workout).at(-1)!.repInfo).toBeUndefined();
    expect(generateRunWorkoutDescriptionSectionsData(workout).length).toBeLessThan(10);
  });

  const texts = (steps: StepV2[], setsMode: boolean) =>
    flattenWorkoutSteps(steps, setsMode).map((each) => [each.repInfo, each.repInfoAudioFeedback]);

  test('in a set the efforts are numbered, and a rest keeps the number before it', () => {
    expect(texts([repeat(4, run, rest, run, rest)], true).slice(4, 8)).toEqual([
      ['REP 1/2 · SET 2/4', 'REP 1 of 2'],
      ['REP 1/2 · SET 2/4', 'REP 1 of 2'],
      ['REP 2/2 · SET 2/4', 'REP 2 of 2'],
      ['REP 2/2 · SET 2/4', 'REP 2 of 2'],
    ]);
    expect(texts([repeat(2, rest, run, run)], true)[0]![0]).toBe('REP 1/2 · SET 1/2');
    expect(texts([repeat(4, run, run)], false)[2]).toEqual(['REP 2/4', undefined]);
  });

  test('a step counts in its own block only', () => {
    expect(texts([repeat(3, run, rest), run], true).slice(-2)).toEqual([
      ['REP 3/3', 'REP 3 of 3'],
      [undefined, undefined],
    ]);
    expect(texts([warm, repeat(2, repeat(3, run), rest)], true).slice(0, 6)).toEqual([
      [undefined, undefined],
      ['REP 1/3', 'REP 1 of 3'],
      ['REP 2/3', 'REP 2 of 3'],
      ['REP 3/3', 'REP 3 of 3'],
      ['REP 1/2', 'REP 1 of 2'],
      ['REP 1/3', 'REP 1 of 3'],
    ]);
  });

  test('rests in a row add up, and the plan stays as it was', () => {
    const steps = [rest, repeat(2, run, rest), step('long', 'REST', { durationValue: 45 }), run];
    const seconds = flattenWorkoutStepsCombineRest(steps).map(({ id, durationValue }) => `${id} ${durationValue}`);
    expect(seconds).toEqual(['rest 60', 'run 60', 'rest 60', 'run 60', 'rest 105', 'run 60']);
    expect(rest.durationValue).toBe(60);

    const walk = step('walk', 'REST', { durationType: 'DISTANCE', durationValueType: 'KILOMETER', durationValue: 0.2 });
    expect(flattenWorkoutStepsCombineRest([walk, rest, run]).map((each) => each.durationValue)).toEqual([0.2, 60]);
  });

  test('an open step may name a distance that does not end it', () => {
    const miles = open(step('warm', 'WARMUP', { durationValue: 1.5, durationValueType: 'MILE' }));
    expect(stepDistanceInMeters(miles)).toBeCloseTo(2414.016);
    expect(convertDurationTypeToMeters(miles)).toBe(0);
    expect(convertDurationTypeToMeters({ ...miles, durationType: 'DISTANCE' })).toBeCloseTo(2414.016);
  });

  test.each<[string, Partial<StepV2>, string, number]>([
    ['metres', { durationType: 'DISTANCE', durationValue: 400, durationValueType: 'METER' }, 'DISTANCE', 400],
    ['a heart rate', { durationType: 'HR_GREATER_THAN', durationValue: 150 }, 'OPEN', 0],
    ['a unit of tomorrow', { durationType: 'DISTANCE', durationValueType: 'LAP' as 'METER' }, 'OPEN', 0],
    ['a time without a length', { durationValue: null }, 'OPEN', 0],
    ['a time below zero', { durationValue: -60 }, 'OPEN', 0],
  ])('a step that ends by %s ends by itself or by the runner', (_, fields, type, metres) => {
    const [flat] = flattenWorkoutSteps([step('run', 'ACTIVE', fields)]);
    expect(flat!.durationType).toBe(type);
    expect(convertDurationTypeToMeters(flat!)).toBe(metres);
  });
});

describe('the description', () => {
  const cards = (steps: StepV2[], runType?: 'RACE') =>
    generateRunWorkoutDescriptionSectionsData(steps, runType).map((card) => {
      const rows = card.steps.map(
        (row, index) => `${card.startIndex + index + 1} ${row.map(({ id }) => id).join('+')}`,
      );
      return `${computeRunWorkoutDescriptionSectionTitleText({ ...card, sectionType: card.type })}: ${rows.join(', ')}`;
    });

  test.each<[string, StepV2[], string[]]>([
    ['nothing', [], []],
    [
      'a whole workout',
      [warm, run, rest, run, rest, repeat(4, run, rest), cool],
      ['Warm-up: 1 warm', 'Session (2 - 3): 2 run+rest, 3 run+rest', 'Repeat x4: 4 run+rest', 'Cool Down: 5 cool'],
    ],
    [
      'only an effort takes a rest into its row',
      [rest, run, rest, rest, fast, rest],
      ['Rest: 1 rest', 'Session (2 - 5): 2 run+rest, 3 rest, 4 fast, 5 rest'],
    ],
    [
      'a rest belongs to the warm-up before it',
      [run, warm, rest, run],
      ['Session: 1 run', 'Warm-up: 2 warm, 3 rest', 'Session: 4 run'],
    ],
    [
      'a recovery, and a step of no intensity',
      [run, jog, step('odd'), run],
      ['Session: 1 run', 'Session: 2 jog', 'Session: 3 odd', 'Session: 4 run'],
    ],
    [
      'sets',
      [repeat(2, repeat(3, run, rest), rest)],
      ['Repeat x3: 1 run+rest', 'Rest: 2 rest', 'Repeat x3: 3 run+rest', 'Rest: 4 rest'],
    ],
    [
      'blocks without a count',
      [repeat(0, repeat(3, run)), repeat(null, run), cool],
      ['Repeat: 1 run', 'Cool Down: 2 cool'],
    ],
  ])('%s', (_, steps, expected) => expect(cards(steps)).toEqual(expected));

  test('a race is one row', () => {
    expect(cards([warm, repeat(2, run), cool], 'RACE')).toEqual(['Race: 1 warm+run+run+cool']);
  });

  test('a race with a walk every few minutes still fits on a screen', () => {
    const [first, second] = ['3min', '60s'].map((text) =>
      step(text, 'ACTIVE', { description: text, primaryText: text }),
    );
    const [card] = generateRunWorkoutDescriptionSectionsData([repeat(100, first!, second!), first!], 'RACE');
    expect(card!.steps[0]!.map(({ primaryText }) => primaryText)).toEqual(['101 × 3min', '100 × 60s']);
  });
});
