import { runAlong } from '../../../src/platform/map/town.ts';
import { addDays, mondayOf } from '../../../src/services/calendarDay.ts';
import { addBest } from '../../activity/bests.ts';
import { saveBasicActivity } from '../../activity/save.ts';
import { createShoe } from '../../activity/shoes.ts';
import { suggest, suggestedWorkout } from '../../instant/suggestions.ts';
import { raceById } from '../../race/races.ts';
import { connect } from '../../service/connections.ts';
import { moveWorkout } from '../../workout/changes.ts';
import { weeks, workouts } from '../../workout/workouts.ts';
import type { Person, Runner } from '../people.ts';
import { followWeek, runWorkout, startPlan, weekOf, workoutsIn } from '../plans.ts';
import { recordRun } from '../runs.ts';

export const ana: Runner = {
  shows: 'half marathon, week 3 of 12: nearly every screen',
  story(person) {
    const shoeId = buyShoes(person);
    train(person, shoeId);
    runBesideThePlan(person, shoeId);
    addOneOffs(person);
    connect(person.on(-14), 'garmin', ['ACTIVITY_EXPORT', 'WORKOUT_IMPORT']);
    connect(person.on(-14), 'strava', ['read', 'activity:write']);
  },
};

/** Five kilometers in 24 minutes, with the best times on the way. */
const PARK_RUN = [
  ['KM', 277],
  ['MILE', 452],
  ['TWOMI', 916],
  ['FIVEKM', 1440],
] as const;

/** Answers the pair that she runs in. */
function buyShoes({ on }: Person): string {
  const { id } = createShoe(on(-60), {
    brand: 'Swift',
    model: 'Road 4',
    color: 'Turquoise',
    name: 'Daily shoe',
    distance: 182_000,
    targetDistance: 800_000,
    active: true,
  });
  createShoe(on(-40), { brand: 'Swift', model: 'Race 2', color: 'Red', name: 'Race day', targetDistance: 400_000 });
  return id;
}

function train(person: Person, shoeId: string) {
  const { now, today } = person;
  const raceDate = addDays(mondayOf(today), 7 * 10 - 1);
  const race = raceById(now, `race_riverside-run-london_half-marathon_${raceDate}`)!;
  const order = startPlan(person, {
    weeklyKm: 35,
    longestKm: 10,
    weeksAgo: 2,
    raceName: race.name,
    raceId: race.id,
    strength: {},
    mobilityDay: 'FRIDAY',
  });
  // A little faster than planned, which brings the offer of faster paces.
  followWeek(person, order, 1, 0.95, shoeId);
  const hard = workoutsIn(now, order, 2).find(
    ({ recipe }) => recipe.type === 'RUN' && (recipe.repeats ?? recipe.tempoKm),
  );
  runWorkout(person, order, hard!, 0.95, shoeId);
  weeks(now).change(weekOf(now, order, 2).id, { skipped: true });
  const easy = workoutsIn(now, order, 3).find(({ recipe }) => recipe.type === 'RUN' && recipe.run === 'EASY_RUN');
  if (easy) moveWorkout(now, { id: easy.id, weekday: 4 });
}

function runBesideThePlan({ on }: Person, shoeId: string) {
  addBest(on(-200), 'FIVEKM', 1_530_000, on(-200).now());
  for (const [type, seconds] of PARK_RUN) addBest(on(-5), type, seconds * 1000, on(-5).now());
  // On no day of the week has she been away for so long that her plan would begin gently again.
  recordRun(on(-9, 18), { km: 10, secondsPerKm: 330, name: 'Evening Run', route: runAlong('north'), shoeId });
  saveBasicActivity(on(-9, 19), { type: 'MOBILITY', name: 'Mobility', createdOn: on(-9, 19).now(), duration: 1200 });
}

function addOneOffs({ now, today }: Person) {
  for (const [runType, day] of [
    ['INTERVALS', -2],
    ['EASY_RUN', 0],
  ] as const) {
    const [id] = suggest({ runType, goalType: 'DISTANCE', goalValue: 6, benchmarkTime: 1500, benchmarkDistance: 5 });
    workouts(now).put({
      ...suggestedWorkout(id!, now.runner),
      id: `instant_${now.newId()}`,
      date: addDays(today, day),
    });
  }
}
