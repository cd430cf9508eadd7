import { EquipmentType } from '../../../src/api/enums.ts';
import { daysBetween } from '../../../src/services/calendarDay.ts';
import { setProfile } from '../../account/profiles.ts';
import { WEEKDAYS } from '../../plan/index.ts';
import type { Runner } from '../people.ts';
import { followWeek, startPlan, tickWeeks, workoutsIn } from '../plans.ts';
import { recordRun } from '../runs.ts';
import { limits, locks } from '../wishes/limits.ts';
import { nextRuns } from '../wishes/nextRuns.ts';
import { schedule } from '../wishes/schedule.ts';

export const newcomer: Runner = {
  shows: 'no plan yet: questionnaire and permission prompts',
  joinedDaysAgo: 0,
};

export const miles: Runner = {
  shows: 'miles, effort instead of pace, two plans, strength in a gym',
  story(person) {
    setProfile(person.now, { unitOfMeasurementV2: 'MILES', speedTarget: 'RPE' });
    const first = startPlan(person, { weeksAgo: 20, weeks: 8, km: 5, ability: 'ELITE_PLUS' });
    tickWeeks(person.now, first, 4);
    const second = startPlan(person, {
      weeksAgo: 1,
      weeks: 14,
      km: 42.2,
      ability: 'ELITE_PLUS',
      raceTime: '17:30',
      weeklyKm: 70,
      longestKm: 20,
      days: ['MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'SATURDAY', 'SUNDAY'],
      baseUOM: 'MILES',
      strength: {
        ability: 'ADVANCED',
        days: ['MONDAY', 'WEDNESDAY', 'SATURDAY'],
        minutes: 60,
        equipment: Object.values(EquipmentType),
      },
    });
    followWeek(person, second, 1);
  },
};

export const done: Runner = {
  shows: 'a finished half marathon',
  story(person) {
    const { now, on, today } = person;
    const order = startPlan(person, { weeksAgo: 11, weeks: 11 });
    tickWeeks(now, order, 11);
    const race = workoutsIn(now, order, 11).find(({ recipe }) => recipe.type === 'RUN' && recipe.run === 'RACE')!;
    recordRun(on(daysBetween(today, race.date!)), {
      km: 21.1,
      secondsPerKm: 312,
      name: 'Race Day',
      workoutId: race.id,
    });
  },
};

export const tenk: Runner = {
  shows: 'a finished 10 km, which needs no recovery plan',
  story: (person) => tickWeeks(person.now, startPlan(person, { weeksAgo: 8, weeks: 8, km: 10 }), 8),
};

export const busy: Runner = {
  shows: 'a default time, a run moved across weeks, an emptied week',
  story(person) {
    tickWeeks(person.now, startPlan(person, { weeksAgo: 1, pilatesDay: 'FRIDAY' }), 1);
    schedule.grant(person, {
      moves: [{ from: { week: 3, day: 'MONDAY' }, to: { week: 2, day: 'WEDNESDAY' } }],
      emptiedWeek: 4,
      defaultTime: { week: 2, time: '18:30' },
    });
  },
};

export const couch: Runner = {
  shows: 'couch to 5K, week 2',
  story(person) {
    const order = startPlan(person, {
      planId: 'NEW_TO_RUNNING',
      weeksAgo: 1,
      ability: 'NEW_TO_RUNNING',
      days: ['TUESDAY', 'THURSDAY', 'SATURDAY'],
      raceTime: '35:00',
      raceDay: 'SATURDAY',
    });
    tickWeeks(person.now, order, 1);
  },
};

export const away: Runner = {
  shows: 'not seen for a month: welcome back',
  story(person) {
    tickWeeks(person.now, startPlan(person, { weeksAgo: 6 }), 2);
    setProfile(person.now, { lastActive: person.on(-31).now() });
  },
};

export const classic: Runner = {
  shows: 'an older plan that can be upgraded',
  // Before the day from which newcomers are spared the community's tour.
  joinedOn: Date.UTC(2025, 8, 1),
  story(person) {
    const order = startPlan(person, {
      planId: 'TEN_WEEK_10K_IMPROVEMENT',
      weeksAgo: 3,
      raceDay: 'SUNDAY',
      planVersion: 9,
    });
    tickWeeks(person.now, order, 3);
  },
};

export const indoors: Runner = {
  shows: 'the oldest plan that a treadmill can follow',
  story(person) {
    tickWeeks(person.now, startPlan(person, { weeksAgo: 2, planVersion: 10 }), 2);
  },
};

export const limited: Runner = {
  shows: 'limits reached, every kind of lock',
  story(person) {
    tickWeeks(person.now, startPlan(person, { weeksAgo: 4 }), 4);
    locks.grant(person, {
      1: 'UNCOMPLETE_TIME_LIMIT_REACHED',
      2: 'LAST_WEEK_SKIPPED',
      7: 'NOT_ACTIVE_WEEK',
      8: 'TIME_LIMIT_REACHED',
    });
    limits.grant(person, {
      runningAbility: true,
      schedule: true,
      raceTime: true,
      skipToWeek: true,
      workoutsCompleted: true,
      plansCreated: true,
    });
  },
};

export const hills: Runner = {
  shows: 'runs to record: hills today, then 45 steps',
  story(person) {
    startPlan(person, { weeks: 8, km: 10, terrain: 'Hilly', days: WEEKDAYS.slice(), runsPerWeek: 7, ability: 'ELITE' });
    nextRuns.grant(person, ['hills', 'manySteps']);
  },
};

export const soon: Runner = {
  shows: 'a plan that starts next week',
  story: (person) => startPlan(person, { weeksAgo: -1 }),
};
