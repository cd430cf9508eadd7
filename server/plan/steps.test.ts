import assert from 'node:assert/strict';
import { test } from 'node:test';

import { asDay } from '../../src/services/calendarDay.ts';
import { runDuration } from './estimates.ts';
import { readAnswers } from './readAnswers.ts';
import { inPlanUnit, type Step, type StepSettings, stepsOf } from './steps.ts';
import { runDescription } from './texts.ts';
import type { RunRecipe } from './types.ts';
import { withWalks } from './walkRuns.ts';

const settings: StepSettings = {
  unit: 'KILOMETERS',
  speedTarget: 'PACE',
  openWarmup: false,
  trackIntervals: false,
  paceTargetsEasyRun: false,
  surface: 'OUTDOOR',
  fiveKSeconds: 1500,
};
const intervals: RunRecipe = { type: 'RUN', run: 'INTERVALS', km: 8, repeats: { sets: 2, repeats: 3, metres: 800 } };

const totalLength = (steps: Step[]): number =>
  steps.reduce(
    (sum, step) =>
      sum +
      (step.repeatValue
        ? step.repeatValue * totalLength(step.steps)
        : step.durationType === 'TIME'
          ? 0
          : step.durationValue!),
    0,
  );

test('steps add up to the run, nest at most three levels and have unique ids', () => {
  for (const unit of ['KILOMETERS', 'MILES'] as const) {
    const steps = stepsOf(intervals, { ...settings, unit }, 'day');
    assert.ok(Math.abs(totalLength(steps) - (unit === 'MILES' ? 5 : 8)) <= 0.05);
    const ids = JSON.stringify(steps).match(/day_\d+/g)!;
    assert.equal(new Set(ids).size, ids.length);
    assert.equal(steps[1]!.steps[0]!.steps[0]!.description, unit === 'MILES' ? '800m @ 8:03/mi' : '800m @ 5:00/km');
  }
});

test('settings change the words and the ends of steps, not the workout', () => {
  const effort = stepsOf(intervals, { ...settings, speedTarget: 'RPE', openWarmup: true, trackIntervals: true }, 'day');
  assert.equal(effort[0]!.durationType, 'OPEN');
  const fast = effort[1]!.steps[0]!.steps[0]!;
  assert.deepEqual([fast.durationType, fast.paces, fast.secondaryText], ['OPEN', null, 'a hard effort (RPE 8)']);
  const treadmill = stepsOf(intervals, { ...settings, surface: 'TREADMILL' }, 'day')[1]!.steps[0]!.steps[0]!;
  assert.equal(treadmill.description, '800m @ 12kph');
  assert.ok(Math.abs(treadmill.treadSpeedMPS! - 10 / 3) < 0.001);
  for (const change of [{}, { paceTargetsEasyRun: true }, { surface: 'TREADMILL' } as const]) {
    const [easy] = stepsOf({ type: 'RUN', run: 'EASY_RUN', km: 5 }, { ...settings, ...change }, 'day');
    assert.match(easy!.secondaryText, /conversational/);
  }
});

test('the longer a race, the easier: a marathon as its pace was practised, and an ultra as any long run', () => {
  const rpeOf = (fields: Partial<RunRecipe>) => {
    const run: RunRecipe = { type: 'RUN', run: 'RACE', km: 20, ...fields };
    return stepsOf(run, { ...settings, speedTarget: 'RPE' }, 'day')
      .at(-1)!
      .secondaryText.match(/RPE (\d)/)![1];
  };
  assert.deepEqual(
    [5, 10, 21.1, 42.2, 50, 80].map((km) => rpeOf({ km })),
    ['9', '9', '7', rpeOf({ run: 'LONG_RUN', marathonKm: 5 }), rpeOf({ run: 'LONG_RUN' }), rpeOf({ run: 'LONG_RUN' })],
  );
});

test('texts say what the run holds, in round figures', () => {
  const walkRun = (repeats: number, runSeconds: number): Partial<RunRecipe> => ({
    run: 'WALK_RUN',
    walkRun: { repeats, runSeconds, walkSeconds: 90 },
  });
  const cases: [Partial<RunRecipe>, description: string, steps: string][] = [
    [
      intervals,
      '5mi with 2 sets of 3 × 800m fast.',
      '1mi warm up | 2 × (3 × (800m @ 8:03/mi, 90s rest), 3min rest) | 1mi cool down',
    ],
    [
      { run: 'HILLS', km: 5, repeats: { sets: 1, repeats: 5, metres: 200 } },
      '3mi with 5 × 200m uphill.',
      '1.2mi warm up | Run to the base of hill | 5 × (200m @ 8:27/mi, Easy jog back down) | 1.2mi cool down',
    ],
    [
      { run: 'LONG_RUN', km: 16, tempoKm: 3 },
      '10mi with 2mi at a strong, steady effort.',
      '4mi at a conversational pace | 2mi @ 8:41/mi | 4mi at a conversational pace',
    ],
    [
      { strides: 4 },
      '5mi with 4 relaxed strides at the end.',
      '4.8mi at a conversational pace | 4 × (100m at a quick, relaxed effort, 60s walk)',
    ],
    [
      { run: 'LONG_RUN', km: 24, marathonKm: 8 },
      '15mi with the last 5mi at marathon pace.',
      '10mi at a conversational pace | 5mi @ 9:09/mi',
    ],
    [{ run: 'RACE', km: 42.2 }, '26.2mi at your best.', '26.2mi @ 9:09/mi'],
    [
      walkRun(2, 720),
      '2 × 12min of running with walks between.',
      '5min walk | 12min run | 90s walk | 12min run | 5min walk',
    ],
    [walkRun(1, 1800), '30min of running without a break.', '5min walk | 30min run | 5min walk'],
  ];
  for (const [fields, description, steps] of cases) {
    const recipe = inPlanUnit({ type: 'RUN', run: 'EASY_RUN', km: 8, ...fields }, 'MILES');
    assert.equal(runDescription(recipe, 'MILES'), description);
    const written = stepsOf(recipe, { ...settings, unit: 'MILES' }, 'day');
    assert.equal(written.map((step) => step.description).join(' | '), steps);
  }
});

test('a treadmill runs faster than it walks or rests, and only for those who can is any run faster than their race', () => {
  const speedsOf = (fields: Partial<RunRecipe>, fiveKSeconds: number) => {
    const recipe: RunRecipe = { type: 'RUN', run: 'EASY_RUN', km: 8, ...fields };
    const flat = (steps: Step[]): Step[] => steps.flatMap((step) => [step, ...flat(step.steps)]);
    const steps = flat(stepsOf(recipe, { ...settings, surface: 'TREADMILL', fiveKSeconds }, 'day'));
    const kmh = (runs: boolean) =>
      steps
        .filter(
          ({ treadSpeedMPS, speedDesc }) => treadSpeedMPS && (speedDesc === 'RUN' || speedDesc === 'FAST') === runs,
        )
        .map(({ treadSpeedMPS }) => treadSpeedMPS! * 3.6);
    return { running: kmh(true), walking: kmh(false) };
  };
  for (const fiveKSeconds of [900, 1800, 2160, 2700, 3300, 3640]) {
    const walkRun = speedsOf(
      { run: 'WALK_RUN', walkRun: { repeats: 8, runSeconds: 90, walkSeconds: 90 } },
      fiveKSeconds,
    );
    assert.ok(Math.min(...walkRun.running) > 1.2 * Math.max(...walkRun.walking), `5 km in ${fiveKSeconds} s`);

    const [easy] = speedsOf({}, fiveKSeconds).running;
    const steady = speedsOf({ steadyKm: 2 }, fiveKSeconds).running.at(-1);
    const [, tempo] = speedsOf({ run: 'TEMPO', tempoKm: 2 }, fiveKSeconds).running;
    const [, fast] = speedsOf(intervals, fiveKSeconds).running;
    const [race] = speedsOf({ run: 'RACE', km: 5 }, fiveKSeconds).running;
    const speeds = [easy!, steady!, tempo!, fast!];
    const story = `5 km in ${fiveKSeconds} s: ${speeds.join(', ')}, race ${race}`;
    assert.ok(Math.abs(race! - 18_000 / fiveKSeconds) < 0.01, story);
    assert.deepEqual(
      speeds,
      speeds.toSorted((a, b) => a - b),
      story,
    );
    assert.equal(new Set(speeds).size, fiveKSeconds < 2373 ? 4 : fiveKSeconds < 2800 ? 2 : 1, story);
    assert.ok(fast! <= race! + 0.01 || fast === easy, story);
  }
  // Outdoors, a race with walks in it has no pace to hold.
  const [race] = stepsOf({ type: 'RUN', run: 'RACE', km: 5 }, { ...settings, fiveKSeconds: 3300 }, 'day');
  assert.equal(race!.description, '5km at race effort');
});

test('a treadmill takes as long for a run as the runner was told, and no slow runner runs on for long', () => {
  const treadmill: StepSettings = { ...settings, surface: 'TREADMILL' };
  const kinds: Partial<RunRecipe>[] = [
    {},
    { run: 'LONG_RUN', km: 12 },
    { run: 'TEMPO', tempoKm: 3 },
    { steadyKm: 2 },
    { strides: 4 },
    { run: 'INTERVALS', repeats: { sets: 1, repeats: 6, metres: 400 } },
  ];
  const secondsOf = (steps: Step[]): number[] =>
    steps.flatMap(({ repeatValue, steps: inner, durationType, durationValue, treadSpeedMPS }) =>
      repeatValue
        ? Array.from({ length: repeatValue }, () => secondsOf(inner)).flat()
        : durationType === 'TIME'
          ? durationValue!
          : (1000 * durationValue!) / treadSpeedMPS!,
    );
  for (const fiveKSeconds of [1500, 2200, 2500, 2700, 2850, 3000, 3300, 3640, 5000]) {
    for (const kind of kinds) {
      const recipe = withWalks({ type: 'RUN', run: 'EASY_RUN', km: 6, ...kind }, fiveKSeconds);
      const steps = stepsOf(recipe, { ...treadmill, fiveKSeconds }, 'day');
      const seconds = secondsOf(steps);
      const total = seconds.reduce((sum, each) => sum + each, 0);
      const [fast, slow] = runDuration(recipe, fiveKSeconds);
      const story = `${JSON.stringify(recipe)} at ${fiveKSeconds} s: ${total} s, not ${fast} to ${slow}`;
      assert.ok(total > fast - 60 && total < slow + 60, story);
      const mostMinutes = fiveKSeconds > 2600 ? 15 : fiveKSeconds > 2400 ? 35 : Infinity;
      const isSpeedRun = recipe.repeats ?? recipe.tempoKm;
      assert.ok(isSpeedRun || Math.max(...seconds) <= mostMinutes * 60, story);
    }
  }
});

test('a catalogue plan starts on a Monday and ends on the chosen day', () => {
  const answers = {
    ability: 'BEGINNER',
    days: '["TUESDAY","THURSDAY","SUNDAY"]',
    longRun: 'SUNDAY',
    numberOfDays: '3',
    raceTime: '1:00:00',
    raceTimeType: '10km',
    raceDay: 'SATURDAY',
  };
  const plan = { id: 'TEN_WEEK_10K_IMPROVEMENT', planLength: 10, raceDistance: 10 };
  const read = readAnswers(answers, plan, asDay('2026-12-26'));
  assert.deepEqual([read.startDate, read.endDate], ['2026-12-28', '2027-03-06']);
  assert.ok(read.fiveKSeconds > 1700 && read.fiveKSeconds < 1750);
  assert.equal(readAnswers({ ...answers, raceDate: '2027-02-28' }, plan, asDay('2026-12-26')).startDate, '2026-12-21');
});
