import assert from 'node:assert/strict';
import { test } from 'node:test';

import { addDays, type CalendarDay, daysBetween, mondayOf, weeksBetween } from '../../src/services/calendarDay.ts';
import { Season, type SeenDay, type Sight } from '../testing/season.ts';

/** SEASONS=0-2999 tries more of them, and SEASONS=17 tells the story of one. */
const { SEASONS = '0-14' } = process.env;

interface Moment extends Sight {
  season: Season;
  /** What was seen the last time. */
  before?: Moment;
  runs: SeenDay[];
}

/** How estimates, personal bests and next plans name the distances. */
const KEYS: Record<number, [estimate: string, best: string, plan: string]> = {
  5: ['FIVE_K', 'FIVEKM', 'EIGHT_WEEK_5K_IMPROVEMENT'],
  10: ['TEN_K', 'TENKM', 'TEN_WEEK_10K_IMPROVEMENT'],
  21.1: ['HALF', 'HALFMARATHON', 'TWELVE_WEEK_HALF'],
  42.2: ['MARATHON', 'MARATHON', 'SIXTEEN_WEEK_FULL'],
};
const FINISHES = ['RACE', 'TIME_TRIAL'];
const secondsOf = (clock: string) => clock.split(':').reduce((total, part) => total * 60 + Number(part), 0);
const sum = (numbers: number[]) => numbers.reduce((total, each) => total + each, 0);
const listed = (items: (string | undefined)[]) => items.filter((item) => item !== undefined).join(', ');

const wasAway = (days: CalendarDay[]) =>
  days.toSorted().some((day, i, all) => i > 0 && daysBetween(all[i - 1]!, day) >= 10);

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
  'the race is as many weeks away as the calendar says': (moment) => {
    const { order, day, isMorning, season } = moment;
    const { plan, planV2 } = order;
    const left = planV2.planLength - plan.activeWeekIndex - 1;
    const isAhead = plan.weeks.slice(0, plan.activeWeekIndex + 1).some(({ skipped }) => skipped);
    const weeks = Math.max(0, weeksBetween(day, season.goal.day));
    return isMorning && !isAhead && left !== Math.min(weeks, planV2.planLength - 1) && `${left} weeks, not ${weeks}`;
  },
  'the race keeps its day and its name': ({ order, season: { goal } }) =>
    (order.raceDate !== goal.day || (order.raceName ?? undefined) !== goal.name) &&
    `${order.raceName} ${order.raceDate}`,
  'nothing but the race stands on its day': ({ runs, season: { goal } }) =>
    listed(
      runs
        .filter(({ date, runType }) => date === goal.day && !FINISHES.includes(runType!))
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
  'nobody gets faster by a week without a run': ({ estimates, order, day, isMorning, before, runs, season }) => {
    const isSamePlan = before?.order.id === order.id;
    const ticks = (of: SeenDay[] = []) => of.filter(({ completed }) => completed).length;
    const hasRun = season.runs.some((run) => run.day >= addDays(day, -7)) || ticks(runs) > ticks(before?.runs);
    const [former, now] = [before?.estimates.FIVE_K, estimates.FIVE_K!];
    return isSamePlan && isMorning && !hasRun && former! > now && `5 km in ${now} s, not ${former}`;
  },
  'nobody comes back from a break to a longer run than they are used to': (moment) => {
    const { order, day, isMorning, season, runs } = moment;
    const ticked = runs.filter(({ completed }) => completed);
    const last = [...season.runs.map((run) => run.day), ...ticked.map(({ date }) => date)].toSorted().at(-1);
    if (!isMorning || !last || last > addDays(day, -10)) return false;
    // In a plan's first weeks, what the runner told counts as well.
    const begin = runs.find(({ date }) => date)?.date;
    if (!begin || begin > addDays(last, -28)) return false;
    const isAhead = ({ date, runType }: SeenDay) => date && date >= day && !FINISHES.includes(runType!);
    const week = order.plan.weeks[order.plan.activeWeekIndex]!.days.filter(isAhead);
    const longest = Math.max(0, ...week.map(({ distance }) => distance));
    const usual = Math.max(...ticked.map(({ distance }) => distance), ...season.runs.map(({ km }) => km));
    return longest > usual && `${longest} km after a break, and ${usual} km before`;
  },
  'nothing fast comes in the ten days after a half marathon, and in the three weeks after a marathon': (moment) => {
    const { runs, day, season } = moment;
    const race = season.runs.findLast(({ isRace, km }) => isRace && km > 20);
    const restUntil = race && addDays(race.day, race.km > 40 ? 21 : 10);
    const isFast = ({ runType }: SeenDay) => ['INTERVALS', 'TEMPO', 'HILLS'].includes(runType!);
    return listed(
      runs
        .filter((run) => race && run.date > race.day && run.date >= day && run.date < restUntil! && isFast(run))
        .map(({ date, runTitle }) => `${runTitle} on ${date}`),
    );
  },
  'a long run is a safe step from the longest of the last weeks': (moment) => {
    const { order, day, isMorning, season, runs } = moment;
    const { weeks, activeWeekIndex } = order.plan;
    // In a plan's first weeks, what the runner told counts as well; and whoever skips ahead wants what is there.
    const begin = runs.find(({ date, completed }) => completed && date)?.date;
    const isAhead = weeks.slice(Math.max(0, activeWeekIndex - 5), activeWeekIndex).some(({ skipped }) => skipped);
    if (!isMorning || !begin || begin > addDays(day, -42) || isAhead) return false;
    const since = addDays(day, -56);
    const done = [
      ...season.runs.filter((run) => run.day >= since).map(({ km }) => km),
      ...runs.filter(({ completed, date }) => completed && date >= since).map(({ distance }) => distance),
    ];
    const planned = weeks[activeWeekIndex]!.days.filter(
      ({ runType, completed, date }) => runType && !FINISHES.includes(runType) && !completed && date >= day,
    );
    const [longest, next] = [done, planned.map(({ distance }) => distance)].map((kms) => Math.max(0, ...kms));
    return longest! > 0 && next! > 1.2 * longest! + 1 && `${next} km after at most ${longest} km`;
  },
  'a week asks for little more than the fullest of the last ones, and for less after weeks with hardly a run': (
    moment,
  ) => {
    const { order, day, isMorning, season, runs } = moment;
    const { weeks, activeWeekIndex } = order.plan;
    const begin = runs.find(({ date, completed }) => completed && date)?.date;
    const isAhead = weeks.slice(0, activeWeekIndex + 1).some(({ skipped }) => skipped);
    if (!isMorning || !begin || begin > addDays(day, -42) || isAhead) return false;
    const recorded = new Set(season.runs.map((run) => run.day));
    const ticked = runs.filter(({ completed, date }) => completed && date < day && !recorded.has(date));
    const done = [...season.runs, ...ticked.map(({ date, distance }) => ({ day: date, km: distance }))];
    const weeksAgo = Map.groupBy(done, (run) => weeksBetween(run.day, day));
    const kms = Array.from({ length: 9 }, (_, i) => sum((weeksAgo.get(i) ?? []).map(({ km }) => km)));
    const fullest = Math.max(...kms.slice(1));
    const wasOff = sum(kms.slice(1, 4)) < 0.2 * fullest;
    const ahead = weeks[activeWeekIndex]!.days.filter(({ runType }) => runType && !FINISHES.includes(runType));
    const next = sum(ahead.map(({ distance }) => distance));
    const most = wasOff ? 0.8 * fullest + 2 : 1.25 * fullest + 4;
    const isUsual = fullest > 10 && kms.slice(1).filter((km) => km > 0.5 * fullest).length > 1;
    return isUsual && next > most && `${next} km after ${kms.slice(1).join(', ')} km`;
  },
  'no time is promised to whoever gets to the race without having run half of its distance, and one is to whoever trained on for a race without hills':
    ({ expected, day, runs, season, order }) => {
      const { goal } = season;
      if (day >= goal.day || goal.km < 21 || order.plan.completed) return false;
      const done = season.runs.filter((run) => !run.isRace && run.km > 2 && run.day >= addDays(goal.day, -70));
      const ahead = runs.filter((run) => !run.completed && !run.skipped && run.date >= day && run.date < goal.day);
      const longest = Math.max(0, ...done.map(({ km }) => km), ...ahead.map(({ distance }) => distance));
      const isTold = expected.length > 0;
      const isTrained = !goal.terrain && longest > 0.8 * goal.km && !wasAway([...done.map((run) => run.day), day]);
      const isWrong = isTold ? longest < 0.45 * goal.km : isTrained;
      return isWrong && `${isTold ? expected.join(' to ') : 'no time'} with ${longest} km for ${goal.km}`;
    },
  'nobody is expected to be slower than in the race just run': ({ estimates, promises, day, season: { runs } }) => {
    const race = runs.findLast(({ isRace }) => isRace);
    if (!race || race.day < addDays(day, -28)) return false;
    // Whoever has been away since then is slower, and so is whoever has run less than that race in three weeks.
    const since = runs.filter((run) => run.day > race.day && run.km > 2);
    const hardlyRan = day >= addDays(race.day, 21) && sum(since.map(({ km }) => km)) < race.km;
    if (hardlyRan || wasAway([race.day, ...since.map((run) => run.day), day])) return false;
    const [estimate, , plan] = KEYS[race.km]!;
    const times = [estimates[estimate]!, secondsOf(promises[plan] ?? '0')];
    return Math.max(...times) > race.seconds && `${race.km} km in ${times.join()} s after ${race.seconds} s`;
  },
};

const found = new Map<string, string[]>();
const [first = 0, last = first] = SEASONS.split('-').map(Number);
const seeds = Array.from({ length: last - first + 1 }, (_, i) => first + i);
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
  if (seeds.length === 1) console.log(season.story.join('\n'));
}

for (const sentence of Object.keys(RULES)) {
  test(sentence, () => {
    const stories = found.get(sentence) ?? [];
    assert.equal(stories.length, 0, `not so in ${stories.length} of ${seeds.length} seasons. ${stories[0]}`);
  });
}
