/*
 * Connects the API's race queries and mutations to the functions that find, list and store races,
 * always with the context of the runner who asks.
 */
import { profileOf, setProfile } from '../account/profiles.ts';
import type { Resolvers } from '../schema.ts';
import { comingRaces, createRace, eventOf, feedback, raceById, raceIndex } from './races.ts';

export const resolvers: Resolvers = {
  Query: {
    getRace: (_, { id }, context) => raceById(context, id),
    // Unknown ids are left out, so the answer can be shorter than the list asked for.
    getRaces: (_, { raceIds }, context) => raceIds.map((id) => raceById(context, id)).filter((race) => race !== null),
    // The filter for one race per event relies on the order by date and must come before the sort
    // by participants. Of several lengths on the same day, the event's first one stays.
    getMostPopularRaces: (_, { countryCode }, context) => {
      // Each event only once, in its next year.
      const races = comingRaces(context)
        .filter(({ country }) => country === countryCode)
        .filter(({ id }, index, all) => all.findIndex((other) => eventOf(other.id) === eventOf(id)) === index);
      return races.sort((a, b) => Number(b.participants) - Number(a.participants)).slice(0, 10);
    },
    getRaceIndexConfig: (_, _args, context) => [{ filename: 'name.store', content: raceIndex(context) }],
  },
  Mutation: {
    createRace: (_, { input }, context) => createRace(context, input),
    submitRaceFeedback: (_, { input }, context) => {
      feedback(context).put({ id: context.newId(), runner: context.runner, ...input });
      return true;
    },
    clearPartnerRaceAttribution: (_, _args, context) => {
      setProfile(context, { partnerCodeRaceAttribution: null });
      return profileOf(context);
    },
  },
};
