import { addDays, mondayOf } from '../../../src/services/calendarDay.ts';
import { setProfile } from '../../account/profiles.ts';
import type { Person, Runner } from '../people.ts';
import { startPlan } from '../plans.ts';

/** Held on the Sunday that ends a plan of twelve weeks from next Monday. */
const halfMarathon = ({ today }: Person) =>
  `race_harbour-run-bristol_half-marathon_${addDays(mondayOf(today), 7 * 12 + 6)}`;

export const friend: Runner = {
  shows: 'a plan for a race, to be copied from a shared link',
  story: (person) =>
    startPlan(person, {
      weeksAgo: -1,
      raceId: halfMarathon(person),
      raceName: 'Harbour Run Half Marathon',
      days: ['MONDAY', 'WEDNESDAY', 'FRIDAY', 'SUNDAY'],
      terrain: 'Rolling',
      trainingMode: 'BALANCED',
      weeklyKm: 40,
      longestKm: 16,
    }),
};

export const partner: Runner = {
  shows: 'no plan yet, sent by the organiser of a race',
  joinedDaysAgo: 0,
  story: (person) => setProfile(person.now, { partnerCodeRaceAttribution: halfMarathon(person) }),
};
