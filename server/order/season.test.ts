import assert from 'node:assert/strict';
import { test } from 'node:test';

import { addDays, mondayOf } from '../../src/services/calendarDay.ts';
import { Season, type SeenDay, type Sight } from '../testing/season.ts';

/** SEASONS=3000 node --test server/order/season.test.ts tries that many; SEASON=17 tells one of them. */
const { SEASONS = '15', SEASON } = process.env;

interface Moment extends Sight {
  season: Season;
  /** What was seen the last time. */
  before?: Moment;
  runs: SeenDay[];
}

/** How estimates and personal bests name the distances. */
const KEYS: Record<number, [estimate: string, best: string]> = {
  5: ['FIVE_K', 'FIVEKM'],
  10: ['TEN_K', 'TENKM'],
  21.1: ['HALF', 'HALFMARATHON'],
  42.2: ['MARATHON', 'MARATHON'],
};
const sum = (numbers: number[]) => numbers.reduce((total, each) => total + each, 0);
const listed = (items: (string | undefined)[]) => items.filter((item) => item !== undefined).join(', ');

/** What a runner or a coach would say. Each answers what contradicts it, if anything does. */
const RULES: Record<string, (moment: Moment) => string | false> = {
  'today’s run can be started': ({ runs, day }) =>
    listed(runs.filter(({ date, lockedV3 }) => date === day && lockedV3.isLocked).map(({ runTitle }) => runTitle)),
  'what was run can be ticked': ({ season }) => listed(season.refused),
  'what was ticked stays ticked': ({ runs, before }) => {
    const ticked = new Set(before?.runs.filter(({ completed }) => completed).map(({ id }) => id));
    return listed(runs.filter(({ completed, id }) => ticked.has(id) && !completed).map(({ id }) => id));
  },
  'the plan is in this week, or in a later one': ({ order: { plan }, day }) => {
    const isNow = ({ date }: SeenDay) => date && mondayOf(date) === mondayOf(day);
    const thisWeek = plan.weeks.findIndex(({ days }) => days.some(isNow));
    return plan.activeWeekIndex < thisWeek && `in week ${plan.activeWeekIndex + 1}, not ${thisWeek + 1}`;
  },
  'the race keeps its day and its name': ({ order, season: { goal } }) =>
    (order.raceDate !== goal.day || (order.raceName ?? undefined) !== goal.name) &&
    `${order.raceName} ${order.raceDate}`,
  'nothing but the race stands on its day': ({ runs, season: { goal } }) =>
    listed(
      runs
        .filter(({ date, runType }) => date === goal.day && !['RACE', 'TIME_TRIAL'].includes(runType!))
        .map(({ runTitle }) => runTitle),
    ),
  'a plan is over once its race has been run': ({ order: { plan }, season: { goal, runs } }) =>
    plan.completed !== runs.some(({ isRace, day }) => isRace && day === goal.day) && `completed: ${plan.completed}`,
  'everything that was run counts': ({ totals, season: { runs } }) => {
    const km = sum(runs.map((run) => run.km));
    const counted = totals.totalDistance / 1000;
    const isRight = Math.abs(counted - km) < 0.1 && totals.totalActivities === runs.length;
    return !isRight && `${counted} km in ${totals.totalActivities} runs, not ${km} in ${runs.length}`;
  },
  'what was earned stays': ({ trophies, before }) =>
    listed(before?.trophies.filter((trophy) => !trophies.includes(trophy)) ?? []),
  'a personal best is as fast as the fastest run of its distance': ({ bests, season: { runs } }) =>
    listed(
      runs.map(({ km, seconds }) => {
        const best = bests[KEYS[km]?.[1] ?? ''];
        return best && best > 1000 * seconds ? `${km} km in ${seconds} s, not ${best / 1000}` : undefined;
      }),
    ),
  'nobody gets faster by a week without a run': ({ estimates, order, day, isMorning, before, season: { runs } }) => {
    const isSamePlan = before?.order.id === order.id;
    const hasRun = runs.some((run) => run.day >= addDays(day, -7));
    const [former, now] = [before?.estimates.FIVE_K, estimates.FIVE_K!];
    return isSamePlan && isMorning && !hasRun && former! > now && `5 km in ${now} s, not ${former}`;
  },
  'nobody is expected to be slower than in the race just run': ({ estimates, day, season: { runs } }) => {
    const race = runs.findLast(({ isRace }) => isRace);
    if (!race || race.day < addDays(day, -28)) return false;
    const estimate = estimates[KEYS[race.km]![0]]!;
    return estimate > race.seconds && `${race.km} km in ${estimate} s after ${race.seconds} s`;
  },
};

const found = new Map<string, string[]>();
const seeds = SEASON ? [Number(SEASON)] : Array.from({ length: Number(SEASONS) }, (_, i) => i);
for (const seed of seeds) {
  const season = new Season(seed);
  const broken = new Set<string>();
  let before: Moment | undefined;
  for (const sight of season.looks()) {
    const runs = sight.order.plan.weeks.flatMap(({ days }) => days).filter(({ runType }) => runType);
    const moment = { ...sight, season, before, runs };
    for (const [sentence, rule] of Object.entries(RULES)) {
      const contradiction = !broken.has(sentence) && rule(moment);
      if (!contradiction) continue;
      broken.add(sentence);
      const story = [...season.story, `${season.day} ${contradiction}`].join('\n');
      found.set(sentence, [...(found.get(sentence) ?? []), `Season ${seed}:\n${story}`]);
    }
    before = { ...moment, before: undefined };
  }
  if (SEASON) console.log(season.story.join('\n'));
}

for (const sentence of Object.keys(RULES)) {
  test(sentence, () => {
    const stories = found.get(sentence) ?? [];
    assert.equal(stories.length, 0, `not so in ${stories.length} of ${seeds.length} seasons. ${stories[0]}`);
  });
}
