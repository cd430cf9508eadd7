/*
 * Writes spaces, people, badges, posts and reactions into the world, dated in the past. Spaces
 * come first because follows, pins, badges and posts need their ids; then each person becomes a
 * function that gives a context on a chosen day, and the posts are written through those. The
 * accounts in RUNNERS must exist beforehand, as only the people with portraits are added here.
 * Spaces draw their ids in order, so inserting one changes the ids of later ones.
 */
import type { CommunityProfileBadge, CommunitySpaceType } from '../../src/api/enums.ts';
import { setProfile } from '../account/profiles.ts';
import {
  createComment,
  createPost,
  followSpace,
  giveBadge,
  pinPost,
  pinSpace,
  react,
  setFlags,
} from '../community/changes.ts';
import { type Space, spaces } from '../community/content.ts';
import type { Context } from '../context.ts';
import { markAllSeenAndRead } from '../notification/resolvers.ts';
import { EVENTS } from '../race/events.ts';
import { comingRaces, eventOf } from '../race/races.ts';
import { addRunner, personOf } from './people.ts';
import { avatarKey, photoKey } from './pictures.ts';
import { ELSEWHERE, POSTS, type SamplePost } from './posts.ts';
import { RUNNER_NAMES, type RunnerName } from './runners/index.ts';

/**
 * Each name must be a key of POSTS, or filling throws. Ana pins the first two, so the order
 * counts.
 */
const GENERAL = [
  ['Training Talk', 'Plans, paces and everything in between.'],
  ['Share Your Run', 'Show us where you have been today.'],
  ['Nutrition', 'What to eat before, during and after.'],
  ['Injury and Recovery', 'Getting back without doing too much too soon.'],
  ['Shoes and Kit', 'What you run in, and what you’d never buy again.'],
  ['First 5K', 'For everybody who is just starting out.'],
  ['General', 'Everything else that moves you.'],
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
/** They are only met in the community. Each with a portrait. */
const PORTRAITS = {
  grace: 10,
  kwame: 2,
  elin: 1,
  omar: 12,
  yuki: 8,
  priya: 16,
  lucas: 11,
  nora: 4,
  jonah: 5,
  bea: 9,
  tilda: 15,
  mila: 13,
  sam: 14,
  ines: 6,
  tomas: 7,
};
/**
 * This order decides who likes a post first.
 */
const PEOPLE = Object.keys(PORTRAITS);
const COACHS_PORTRAIT = 3;
/** Older than any post. */
const SPACE_AGE_MS = 300 * 86_400_000;
/** How many spaces Ana follows. */
const FOLLOWED = 23;

type On = ReturnType<typeof personOf>['on'];

export function fillCommunity(context: Context) {
  // `fields` is spread last so that a race can replace the derived picture. "Training Talk" has 13
  // characters, hence 40 + 13 * 13 = 209 other members.
  const add = (type: CommunitySpaceType, name: string, info: string, fields: Partial<Space> = {}) =>
    spaces(context).put({
      id: context.newId(),
      type,
      name,
      info,
      createdAt: context.now() - SPACE_AGE_MS,
      picture: `space-${name.toLowerCase().replaceAll(' ', '-')}`,
      otherMembers: 40 + 13 * name.length,
      ...fields,
    });
  const general = GENERAL.map(([name, info]) =>
    add('GENERAL', name!, info!, name === 'Share Your Run' ? { takesSharedRuns: true } : {}),
  );
  const races = comingRaces({ ...context, runner: '' }, EVENTS);
  // Positions matter: the first is pinned and carries a badge, and each index picks a post from
  // ELSEWHERE. An event without a coming race drops out, and later ones move up.
  const others = [
    ...AMBASSADORS.map((name) => add('AMBASSADOR', name, 'Come along and say hello.')),
    ...CITIES.map(([city, country]) =>
      add('LOCATION', `${city} Runners`, `Find company for your runs in ${city}.`, { city, country }),
    ),
    // The same ones in every season.
    ...EVENTS.slice(0, 16)
      .flatMap(({ key }) => races.find(({ id }) => eventOf(id) === key) ?? [])
      .map(({ name, city, country, date, image }) =>
        add('RACE', name, 'For everybody training for this race.', {
          picture: String(image),
          city: String(city),
          country: String(country),
          date: date!,
        }),
      ),
  ];
  // Kept out of `others`, so it gets no post, follow or pin here.
  add('AMBASSADOR', 'Early Birds', 'A small group that meets before work.', { code: 'SUNRISE' });

  const people = new Map<string, On>();
  // Only remembers how to make contexts; it adds no account.
  const meet = (name: string) => people.set(name, personOf(context, name).on);
  for (const [name, portrait] of Object.entries(PORTRAITS)) {
    addRunner(context, name, { shows: 'somebody of the community' });
    meet(name);
    setProfile(people.get(name)!(-300), { picture: avatarKey(portrait) });
  }
  MEMBERS.forEach(meet);
  setProfile(people.get('coach')!(-300), { picture: avatarKey(COACHS_PORTRAIT) });
  const [ana, coach] = [people.get('ana')!, people.get('coach')!];
  // Day -30 lies before the oldest post, which is 20 days old.
  for (const when of people.values()) {
    for (const { id } of general) followSpace(when(-30), id);
    setFlags(when(-30), { onboarded: true });
  }
  for (const name of RUNNER_NAMES) {
    // One has been away since the community was new.
    setFlags(personOf(context, name).on(-30), { featureTourComplete: name !== 'classic' });
  }
  // 23 less 7 general ones leaves 16: three ambassadors, eight cities and, if all are found, five
  // races.
  for (const { id } of others.slice(0, FOLLOWED - general.length)) followSpace(ana(-30), id);
  for (const { id } of [general[0]!, general[1]!, others[0]!]) pinSpace(ana(-30), id, true);
  giveBadges(people, general, others);

  // In the order of PEOPLE, because `write` matches the two by index. It must be set before the
  // first call of `write`.
  const friends = PEOPLE.map((name) => people.get(name)!);
  // Row 1 of Nutrition (column 2) falls on day -1 - 3 - 2 = -6 at 9 o'clock.
  general.forEach((space, column) => {
    POSTS[space.name]!.forEach((post, row) => write(post, space, -1 - 3 * row - (column % 3), 7 + column));
  });
  // Index 13 gives day -3 at 12 o'clock.
  others.forEach((space, index) =>
    write(ELSEWHERE[index % ELSEWHERE.length]!, space, -2 - (index % 12), 8 + (index % 9)),
  );
  // What is newer than that, Ana has yet to see.
  markAllSeenAndRead(ana(-3, 12));

  function write(post: SamplePost, space: Space, day: number, hour: number) {
    // Fractions of an hour work: 0.1 is six minutes.
    const who = (name: string, after: number) => people.get(name)!(day, hour + after);
    const { id } = createPost(people.get(post.by)!(day, hour), {
      spaceId: space.id,
      title: post.title,
      content: (post.text ?? '').replace('{name}', space.name),
      imageKeys: post.photos?.map(photoKey) ?? [],
      tags: space.takesSharedRuns ? ['SHARE_YOUR_RUN'] : [],
    });
    if (post.pinned) pinPost(coach(day, hour), id, true);
    for (const [index, [name, content, ...replies]] of (post.answers ?? []).entries()) {
      const answer = createComment(who(name, 1 + index / 10), { parentId: id, content });
      react(who(post.by, 2), answer.id, 'LIKE');
      for (const [other, text] of replies) createComment(who(other, 2), { parentId: answer.id, content: text });
    }
    // At most 15 can like a post, or 14 when its author is one of them. Of 14 reactions, the 6th
    // and 12th are LOVE.
    const admirers = friends.filter((_, index) => PEOPLE[index] !== post.by).slice(0, post.likes);
    admirers.forEach((when, index) => react(when(day, hour + 3), id, index % 6 === 5 ? 'LOVE' : 'LIKE'));
  }
}

/** One of each kind, some for a single space. */
function giveBadges(people: ReadonlyMap<string, On>, general: readonly Space[], others: readonly Space[]) {
  // A null space ties the badge to no single one.
  const give = (name: string, space: Space | null, badge: CommunityProfileBadge) =>
    giveBadge(people.get(name)!(-60), space?.id ?? null, badge);
  for (const space of general) give('coach', space, 'HEAD_COACH');
  give('tilda', null, 'ATHLETE');
  give('kwame', general[0]!, 'COACH');
  give('bea', null, 'KELVO_TEAM');
  give('yuki', null, 'KELVO_TEAM');
  give('ines', others[0]!, 'ATHLETE');
}
