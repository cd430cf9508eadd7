import type { CommunityReaction, CommunitySpaceType } from '../../src/api/enums.ts';
import { createComment, createPost, followSpace, giveBadge, pinPost, pinSpace, react } from '../community/changes.ts';
import { type Space, spaces } from '../community/content.ts';
import type { Context } from '../context.ts';
import { EVENTS } from '../race/events.ts';
import { comingRaces } from '../race/races.ts';
import { personOf } from './people.ts';
import type { RunnerName } from './runners/index.ts';

const GENERAL = [
  ['Training Talk', 'Questions about plans, paces and everything between.'],
  ['Share Your Run', 'Show us where you have been today.'],
  ['Nutrition', 'What to eat before, during and after.'],
  ['Injury and Recovery', 'Getting back without doing too much too soon.'],
  ['Shoes and Kit', 'What you run in and what you would not buy again.'],
  ['First 5K', 'For everybody who is just getting started.'],
];
const AMBASSADORS = ['Ines runs', 'Team Tomas', 'Trail with Tilda'];
const CITIES = [
  ['London', 'GB'],
  ['Manchester', 'GB'],
  ['Edinburgh', 'GB'],
  ['New York', 'US'],
  ['Chicago', 'US'],
  ['Berlin', 'DE'],
  ['Paris', 'FR'],
  ['Sydney', 'AU'],
];

const TOPICS = [
  'How do you keep easy runs easy?',
  'First week done!',
  'Best snack before a long run?',
  'My longest run so far',
  'Running in the rain',
  'Does anybody else love hill repeats?',
  'Two weeks to go',
  'New shoes, new me',
];
const ANSWERS = [
  'Well done!',
  'I know the feeling.',
  'Keep it up, it gets easier.',
  'Thanks for sharing.',
  'See you at the start line!',
];
const REACTIONS: CommunityReaction[] = ['LIKE', 'LOVE', 'WOW', 'LAUGH'];
const FOLLOWED = 23;
const MEMBERS: RunnerName[] = [
  'ana',
  'miles',
  'done',
  'couch',
  'away',
  'history',
  'classic',
  'limited',
  'soon',
  'coach',
];

export function fillCommunity(context: Context) {
  const add = (type: CommunitySpaceType, name: string, info: string, fields: Partial<Space> = {}) =>
    spaces(context).put({
      id: context.newId(),
      type,
      name,
      info,
      createdAt: context.now(),
      otherMembers: 40 + 13 * name.length,
      ...fields,
    });
  const general = GENERAL.map(([name, info]) => add('GENERAL', name!, info!));
  const others = [
    ...AMBASSADORS.map((name) => add('AMBASSADOR', name, 'Come along and say hello.')),
    ...CITIES.map(([city, country]) =>
      add('LOCATION', `${city} Runners`, `Find company for your runs in ${city}.`, { city, country }),
    ),
    ...comingRaces({ ...context, runner: '' }, EVENTS)
      .slice(0, 16)
      .map(({ name, city, country, date }) =>
        add('RACE', name, 'Everybody who trains for this race.', {
          city: String(city),
          country: String(country),
          date: date!,
        }),
      ),
  ];
  add('AMBASSADOR', 'Early Birds', 'A small group that meets before work.', { code: 'SUNRISE' });

  const people = MEMBERS.map((name) => personOf(context, name).on);
  for (const when of people) for (const { id } of general) followSpace(when(-30), id);
  const ana = personOf(context, 'ana').on;
  const coach = personOf(context, 'coach').on;
  for (const { id } of others.slice(0, FOLLOWED - general.length)) followSpace(ana(-30), id);
  pinSpace(ana(-30), general[0]!.id, true);
  for (const { id } of general) giveBadge(coach(-60), id);

  let turn = 0;
  const next = <T>(list: readonly T[]) => list[turn++ % list.length]!;
  const friends = people.filter((_, i) => MEMBERS[i] !== 'ana');
  TOPICS.forEach((title, i) => {
    for (const [j, { id: spaceId }] of general.entries()) {
      const day = -1 - ((i * general.length + j) % 28);
      const isAna = j === 0 && i < 5;
      const author = isAna ? ana : next(friends);
      const post = createPost(author(day, 7 + j), { title, spaceId, content: `${title} Tell me what you think.` });
      if (j === 0 && i === 2) pinPost(coach(day, 20), post.id, true);
      // Ana's posts are popular: their answers and reactions are her notifications.
      const answers = isAna ? 6 : i % 3;
      for (let k = 0; k < answers; k++)
        createComment(next(friends)(day, 12 + k), { parentId: post.id, content: next(ANSWERS) });
      for (const reaction of REACTIONS.slice(0, isAna ? 3 : i % 4)) react(next(friends)(day, 19), post.id, reaction);
    }
  });
}
