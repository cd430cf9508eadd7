import { executeSync, Kind, parse } from 'graphql';

import * as api from '..';
import { answerTo, schema } from '../testing/answers';
import { AppCache } from '.';
import { splitByWeeks } from './changedWeeks';
import { fillGaps } from './gaps';
import { appCachePersistenceMapper } from './snapshot';
import { thinRoute } from './thinRoute';
import { editUnlinkedActivities } from './unlinkedActivities';
import { watchPlan } from './watchPlan';
import { withWholeValues } from './wholeValues';

const { ActivityType, GetCommunitySpaceDocument, GetSubscribedSpacesDocument } = api;

const queries = Object.entries(api).flatMap(([name, value]) => {
  if (!name.endsWith('Document') || !('definitions' in (value as object))) return [];
  const document = value as typeof api.GetUserInfoDocument;
  const [operation] = document.definitions;
  return operation?.kind === Kind.OPERATION_DEFINITION && operation.operation === 'query' ? [document] : [];
});

const nameOf = ({ definitions: [operation] }: (typeof queries)[number]) =>
  operation?.kind === Kind.OPERATION_DEFINITION ? operation.name!.value : '';

it.each([0, -1] as const)(
  'keeps stored answers whole, whatever is asked next about the same objects (%i)',
  (member) => {
    const cache = new AppCache();
    const write = (query: (typeof queries)[number]) =>
      cache.writeQuery({ query, data: answerTo(query, member) as never });
    queries.forEach(write);
    const damage = queries.flatMap((next) => {
      write(next);
      const damaged = queries.filter((query) => !cache.diff({ query, optimistic: true }).complete);
      damaged.forEach(write);
      return damaged.map((query) => `${nameOf(next)} damages ${nameOf(query)}`);
    });
    expect(damage).toEqual([]);
  },
);

it.each<[string, (value: unknown) => unknown]>([
  ['a list', (value) => [value]],
  ['an object', (value) => ({ value })],
  ['a text', () => 'text'],
  ['null', () => null],
  ['nothing', () => undefined],
])('takes every answer, also where a snapshot of another version has %s for each field', (_, spoil) => {
  const complain = jest.spyOn(console, 'warn').mockImplementation();
  const refused = queries.filter((query) => {
    const data = answerTo(query) as never;
    const stored = new AppCache();
    stored.writeQuery({ query, data });
    const snapshot = Object.entries(stored.extract()).map(([id, { __typename, ...fields } = {}]) => {
      const spoilt = Object.entries(fields).map(([field, value]) => [field, spoil(value)]);
      return [id, { __typename, ...Object.fromEntries(spoilt) }];
    });
    const cache = new AppCache().restore(Object.fromEntries(snapshot));
    try {
      cache.writeQuery({ query, data });
      expect(cache.readQuery({ query })).toEqual(stored.readQuery({ query }));
      return false;
    } catch {
      return true;
    }
  });
  complain.mockRestore();
  expect(refused.map(nameOf)).toEqual([]);
});

it('takes lists from which something was deleted without a complaint', () => {
  const complain = jest.spyOn(console, 'warn').mockImplementation();
  const cache = new AppCache();
  for (const query of [api.AllOrdersDocument, api.GetAllPbsDocument, api.GetShoesDocument]) {
    const data = Object.entries(answerTo(query));
    cache.writeQuery({ query, data: Object.fromEntries(data) as never });
    const shorter = data.map(([name, value]) => [name, Array.isArray(value) ? [] : value]);
    cache.writeQuery({ query, data: Object.fromEntries(shorter) as never });
  }
  expect(complain).not.toHaveBeenCalled();
  complain.mockRestore();
});

it.each([
  [false, 'A_REASON_OF_TOMORROW', 'NOT_LOCKED'],
  [false, 'FUTURE_WEEK_VIEWABLE', 'FUTURE_WEEK_VIEWABLE'],
  [true, 'A_REASON_OF_TOMORROW', 'A_REASON_OF_TOMORROW'],
  [null, 'FUTURE_WEEK_LOCKED', 'FUTURE_WEEK_LOCKED'],
  [null, null, 'NOT_LOCKED'],
])('a workout whose lock is %s for %s counts as %s', (isLocked, lockedType, expected) => {
  const cache = new AppCache();
  const part = { id: 'Day:run', fragment: parse('fragment Lock on Day { lockedV3 { isLocked lockedType } }') };
  const lockedV3 = { __typename: 'LockedV3', isLocked, lockedType };
  cache.writeFragment({ ...part, data: { __typename: 'Day', id: 'run', lockedV3 } });
  expect(cache.readFragment(part)).toMatchObject({ lockedV3: { isLocked, lockedType: expected } });
});

describe('the plan', () => {
  const query = api.GetWeekDetailDocument;
  const weeksOf = (data: Answer) => data.getActiveOrderV2.plan.weeks;
  const runOf = (week: Answer) => week.days.find(({ __typename }: Answer) => __typename === 'Day');

  /** Two weeks, which share no object. */
  function plan(): Answer {
    const data = answerTo(query);
    const second = JSON.stringify(weeksOf(data)[0]).replaceAll('.id"', '.id 2"');
    weeksOf(data).push(JSON.parse(second));
    return data;
  }

  function cacheWithPlan() {
    const cache = new AppCache();
    cache.writeQuery({ query, data: plan() });
    return cache;
  }

  it.each<[string, object, object]>([
    ['the overview', api.GetPlanOverviewDocument, {}],
    ['Today', api.GetTodayHomeDataDocument, {}],
    ['the days', api.GetDayDetailDocument, {}],
    ['one day', api.GetFullDayDetailDocument, { input: { workoutId: 'Day.id' } }],
    ['a run’s steps', api.GetRecordWorkoutStepsDocument, { workoutId: 'Day.id' }],
    ['its routines', api.GetWarmCoolRoutineDocument, { workoutId: 'Day.id' }],
    ['strength exercises', api.GetStrengthPartsOverviewDocument, { workoutId: 'DayStrength.id' }],
  ])('answers the query of %s too', (_, part, variables) => {
    expect(cacheWithPlan().diff({ query: part as never, variables, optimistic: true }).missing).toBeUndefined();
  });

  it('does not answer for a workout that it lacks', () => {
    const variables = { workoutId: 'other' };
    expect(cacheWithPlan().readQuery({ query: api.GetWarmCoolRoutineDocument, variables })).toBeNull();
  });

  it.each<[string, (week: Answer, weeks: Answer[]) => unknown]>([
    ['a tick', (week) => (runOf(week).completed = false)],
    ['a lock', (week) => (week.lockedV3.unlockedInDays = null)],
    ['a pace deep in the steps', (week) => (runOf(week).outdoor.stepsV2[0].steps[0].paces.fast.mps = 4)],
    ['steps that are gone', (week) => (runOf(week).outdoor.stepsV2 = null)],
    ['an exercise of a routine', (week) => (runOf(week).warmUpRoutine.exercises[0].duration = 1)],
    ['an unlinked activity', (week) => (runOf(week).linkedActivitiesV2 = [])],
    ['days in another order', (week) => week.days.reverse()],
    ['a shorter plan', (_, weeks) => weeks.pop()],
  ])('shows %s, and leaves other weeks as they are', (_, change) => {
    const cache = cacheWithPlan();
    const [first] = weeksOf(cache.readQuery({ query }));
    const data = plan();
    // The made-up answer has one id for both surfaces, and one for both routines.
    Object.assign(runOf(weeksOf(data)[1]), { treadmill: null, coolDownRoutine: null });
    cache.writeQuery({ query, data: JSON.parse(JSON.stringify(data)) });
    change(weeksOf(data)[1], weeksOf(data));
    cache.writeQuery({ query, data });
    expect(cache.readQuery({ query })).toEqual(data);
    expect(weeksOf(cache.readQuery({ query }))[0]).toBe(first);
  });

  it('is read for screens just as the library would, and what stays keeps its identity', () => {
    const cache = cacheWithPlan();
    const { current } = watchPlan(cache);
    const expectSame = () => {
      const { __typename, ...data } = current().data as Answer;
      expect(cache.readFragment({ id: 'ROOT_QUERY', fragment: api.PlanOverviewFragmentDoc }, true)).toEqual(data);
    };
    const before = current();
    expectSame();
    cache.writeQuery({ query, data: plan() });
    expect(current()).toBe(before);

    const untick = () => cache.modify({ id: 'Day:Day.id 2', fields: { completed: () => false } });
    cache.recordOptimisticTransaction(untick, 'tick');
    expectSame();
    const [first, second] = weeksOf(current().data);
    expect([first === weeksOf(before.data)[0], runOf(second).completed]).toEqual([true, false]);
    cache.removeOptimistic('tick');
    expect(current()).toEqual(before);

    cache.evict({ id: 'Activity:Activity.id' });
    expectSame();
    cache.evict({ id: 'Day:Day.id', fieldName: 'runTitle' });
    expect(current()).toEqual({ data: expect.anything(), isWhole: false });
  });

  it('writes no week of an answer that it knows, and keeps no step as an object', () => {
    const cache = cacheWithPlan();
    expect(splitByWeeks(cache.lookUpStored, withWholeValues(query), plan())?.changedWeeks).toEqual([]);
    expect(Object.keys(cache.extract()).join()).not.toMatch(/StepV2|WarmCoolExercise/);
  });

  it('is stored with small drawings of its runs, which an answer with the full ones leaves alone', () => {
    const places = Array.from({ length: 3600 }, (_, i) => [
      250 + 250 * Math.sin(i / 573),
      250 - 250 * Math.cos(i / 573),
    ]);
    const drawing = places.map(([x, y]) => `${x!.toFixed(1)},${y!.toFixed(1)}`).join(' ');
    const drawn = JSON.parse(JSON.stringify(plan()), (field, value) => (field === 'routeSVG' ? drawing : value));
    const before = new AppCache();
    before.writeQuery({ query, data: drawn });
    const snapshot = appCachePersistenceMapper(before.extract());
    const thin = Object.values(snapshot).flatMap((object) => (object?.routeSVG as string) ?? []);
    expect(thin.length).toBeGreaterThan(0);
    for (const text of thin) {
      const points = text.split(' ').map((point) => point.split(',').map(Number));
      expect(points.length).toBeLessThan(50);
      // Halfway between two points the circle is furthest from its drawing.
      const middles = points
        .slice(1)
        .map(([x, y], i) => Math.hypot((x! + points[i]![0]!) / 2 - 250, (y! + points[i]![1]!) / 2 - 250));
      expect(Math.min(...middles)).toBeGreaterThan(244);
      expect(thinRoute(text)).toBe(text);
    }

    const restored = new AppCache().restore(snapshot);
    expect(splitByWeeks(restored.lookUpStored, withWholeValues(query), drawn)?.changedWeeks).toEqual([]);
  });

  it('is known to be none after a restart, with all that comes with it', () => {
    const before = new AppCache();
    before.writeQuery({ query, data: { ...answerTo(query), getActiveOrderV2: null } as never });
    const cache = new AppCache().restore(appCachePersistenceMapper(before.extract()));
    expect(watchPlan(cache).current()).toMatchObject({ data: { getActiveOrderV2: null }, isWhole: true });
  });

  it('is known to be none again for a runner who has signed out and in', async () => {
    const cache = new AppCache();
    const { current } = watchPlan(cache);
    const signIn = () => cache.writeQuery({ query, data: { ...answerTo(query), getActiveOrderV2: null } as never });
    signIn();
    const before = current();
    await cache.reset();
    expect(current()).toEqual({ isWhole: false });
    signIn();
    expect(current()).toEqual(before);
  });

  it('keeps its other weeks where the server leaves out the figures of one', () => {
    const cache = new AppCache();
    const data = plan();
    weeksOf(data)[1].totalDistance = null;
    cache.writeQuery({ query, data });
    const { current } = watchPlan(cache);
    const [first] = weeksOf(current().data);
    cache.modify({ id: 'Day:Day.id 2', fields: { completed: () => false } });
    const [same, second] = weeksOf(current().data);
    expect([same === first, runOf(second).completed, second.totalDistance]).toEqual([true, false, expect.any(Number)]);
  });

  it('is there without the network after an update that asks for a field more, unless that may not be null', () => {
    const variables = { input: { startDate: 0, endDate: 1 } };
    const queries = [query, api.GetInstantWorkoutSummariesDocument, api.GetUserRecordSettingsDocument];
    const requests = queries.map((each) => ({ query: each, variables }));
    const stored = new AppCache();
    for (const request of requests) stored.writeQuery({ ...request, data: answerTo(request.query) as never });
    const snapshot = JSON.stringify(stored.extract());

    const fields = new Set(Array.from(snapshot.matchAll(/"(\w+)":/g), ([, name]) => name!));
    const needed = [...fields].filter((field) => {
      const older = JSON.parse(snapshot, (_, value) => {
        if (value?.__typename) delete value[field];
        return value;
      });
      const cache = new AppCache().restore(older);
      fillGaps(cache);
      return requests.some((request) => {
        const { complete, result } = cache.diff<Answer>({ ...request, optimistic: true });
        const promised = { schema, document: request.query, rootValue: result, variableValues: variables };
        return !complete || executeSync(promised).errors;
      });
    });
    const basics = [
      'id',
      'key',
      'userProfile',
      'getActiveOrderV2',
      'plan',
      'weeks',
      'days',
      'outdoor',
      'treadmill',
      'parts',
    ];
    expect(needed.sort()).toEqual([...basics, '__typename', 'stepsV2', 'exercises'].sort());
  });

  it('lacks steps whose text was cut short, until the next answer brings them', () => {
    const snapshot = JSON.stringify(cacheWithPlan().extract(), (_, value) =>
      typeof value === 'string' && value.startsWith('[') ? value.slice(0, -1) : value,
    );
    const cache = new AppCache().restore(JSON.parse(snapshot));
    const shown: unknown[] = [];
    cache.watch({ query, optimistic: true, immediate: true, callback: ({ complete }) => shown.push(complete) });
    cache.modify({ id: 'Day:Day.id', fields: { completed: () => false } });
    expect(shown).not.toContain(true);
    cache.writeQuery({ query, data: plan() });
    expect(cache.readQuery({ query })).toEqual(plan());
    expect(shown.at(-1)).toBe(true);
  });

  it('keeps its steps when a query asks for less of them', () => {
    const cache = cacheWithPlan();
    const outlines = { query: api.GetConnecetdAppsInfoDocument };
    cache.writeQuery({ ...outlines, data: answerTo(outlines.query) as never });
    expect(cache.readQuery(outlines)).toEqual(answerTo(outlines.query));
    expect(weeksOf(cache.readQuery({ query }))).toEqual([weeksOf(plan())[0]]);
  });
});

/** Answers to documents of this file's own, which have no generated types. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any
type Answer = any;

const activity = (id: string, createdOn: number | null) => ({ __typename: 'Activity' as const, id, createdOn });

/** The parts of the activity query that matter to its pages. */
const ActivitiesDocument = parse(`
  query Activities($nextToken: String, $unlinked: Boolean, $activityType: [ActivityType]) {
    getAllActivities(nextToken: $nextToken, unlinked: $unlinked, activityType: $activityType) {
      nextToken
      activities { id createdOn }
    }
  }
`);

describe('a list of activities', () => {
  const newest = 100;
  const loaded = {
    activities: [
      ['a', newest],
      ['b', 90],
      ['c', 80],
      ['d', 70],
    ],
    nextToken: 'after d',
  } as const;

  function listAfter(
    pages: { activities: readonly (readonly [string, number | null])[]; nextToken: string | null; asked?: string }[],
  ) {
    const cache = new AppCache();
    for (const { activities, nextToken, asked } of pages) {
      const page = {
        __typename: 'ActivityPage',
        nextToken,
        activities: activities.map(([id, time]) => activity(id, time)),
      };
      cache.writeQuery({
        query: ActivitiesDocument,
        variables: { nextToken: asked },
        data: { getAllActivities: page },
      });
    }
    const { getAllActivities: list } = cache.readQuery<Answer>({ query: ActivitiesDocument })!;
    return { ids: list.activities.map(({ id }: { id: string }) => id).join(''), nextToken: list.nextToken };
  }

  it.each([
    [
      'joins a further page',
      {
        activities: [
          ['d', 70],
          ['e', 60],
        ],
        nextToken: null,
        asked: 'after d',
      },
      'abcde',
      null,
    ],
    [
      'shows a new run first',
      {
        activities: [
          ['n', 110],
          ['a', newest],
          ['b', 90],
        ],
        nextToken: 'after b',
      },
      'nabcd',
      'after d',
    ],
    [
      'loses a deleted run, yet keeps older rows',
      {
        activities: [
          ['a', newest],
          ['c', 80],
        ],
        nextToken: 'after c',
      },
      'acd',
      'after d',
    ],
    [
      'keeps its older rows beside a run without a date',
      {
        activities: [
          ['a', newest],
          ['u', null],
          ['b', 90],
        ],
        nextToken: 'after b',
      },
      'uabcd',
      'after d',
    ],
    [
      'starts afresh when the page no longer reaches it',
      {
        activities: [
          ['z', 300],
          ['y', 200],
        ],
        nextToken: 'after y',
      },
      'zy',
      'after y',
    ],
    ['ends with a page that nothing follows', { activities: [['a', newest]], nextToken: null }, 'a', null],
  ] as const)('%s', (_, page, ids, nextToken) => {
    expect(listAfter([loaded, page])).toEqual({ ids, nextToken });
  });

  it('is read once for what is shown and for what is confirmed, unless they differ', () => {
    const cache = new AppCache();
    const list = (ids: string[]) => ({
      query: ActivitiesDocument,
      data: {
        getAllActivities: { __typename: 'ActivityPage', nextToken: null, activities: ids.map((id) => activity(id, 1)) },
      },
    });
    const read = (optimistic: boolean) => cache.diff<Answer>({ query: ActivitiesDocument, optimistic }).result;
    const count = (optimistic: boolean) => read(optimistic)!.getAllActivities!.activities!.length;
    cache.writeQuery(list(['a', 'b']));
    expect(read(false)).toBe(read(true));
    cache.recordOptimisticTransaction((shown) => void shown.writeQuery(list(['a'])), 'edit');
    expect([count(true), count(false)]).toEqual([1, 2]);
    cache.removeOptimistic('edit');
    expect(read(false)).toBe(read(true));
    expect(count(true)).toBe(2);
  });

  it('is kept per activity type, and an edit reaches all that hold the type', () => {
    const cache = new AppCache();
    const asked = [undefined, [ActivityType.Run], [ActivityType.Strength]].map((activityType) => ({
      unlinked: true,
      activityType,
    }));
    const variables = [...asked, { unlinked: false }];
    for (const given of variables) {
      const page = { __typename: 'ActivityPage', nextToken: null, activities: [activity('a', 1), activity('b', 2)] };
      cache.writeQuery({ query: ActivitiesDocument, variables: given, data: { getAllActivities: page } });
    }
    editUnlinkedActivities(cache, (activities, holds) =>
      holds(ActivityType.Run) ? activities.filter(({ __ref }) => __ref !== 'Activity:a') : activities,
    );
    const lengths = variables.map(
      (given) =>
        cache.readQuery<Answer>({ query: ActivitiesDocument, variables: given })!.getAllActivities.activities.length,
    );
    expect(lengths).toEqual([1, 1, 2, 2]);
  });
});

describe('pages of other lists', () => {
  const space = (id: string) => ({ ...(answerTo(GetCommunitySpaceDocument).getSpaceById as object), id });
  const comment = (id: string) => ({ __typename: 'CommunityCommentWithReactions', id });

  const spaces = (ids: string, offset: number) => ({
    query: GetSubscribedSpacesDocument,
    variables: { pagination: { limit: 2, offset } },
    data: { getSubscribedSpaces: { __typename: 'SubscribedSpaces', hasMore: true, spaces: [...ids].map(space) } },
  });
  const PostDocument = parse(`
    query Post($commentsPagination: CursorPagination!) {
      getCommunityPostById(postId: "1", commentsPagination: $commentsPagination) {
        id
        comments { nextCursor comments { id } }
      }
    }
  `);
  const comments = (ids: string, cursor?: string) => ({
    query: PostDocument,
    variables: { commentsPagination: { limit: 2, cursor } },
    data: {
      getCommunityPostById: {
        __typename: 'CommunityPostWithReactionsAndComments',
        id: '1',
        comments: { __typename: 'CommunityCommentPage', nextCursor: `after ${ids}`, comments: [...ids].map(comment) },
      },
    },
  });

  it.each([
    ['spaces', spaces('ab', 0), spaces('bc', 2), spaces('b', 0), (data: Answer) => data.getSubscribedSpaces.spaces],
    [
      'comments',
      comments('ab'),
      comments('bc', 'after ab'),
      comments('b'),
      (data: Answer) => data.getCommunityPostById.comments.comments,
    ],
  ])('join %s, until the first page is asked for again', (_, first, second, refetched, listOf) => {
    const cache = new AppCache();
    const idsAfter = (page: typeof first) => {
      cache.writeQuery(page as never);
      return listOf(cache.readQuery(first as never)).map(({ id }: { id: string }) => id);
    };
    expect([first, second, refetched].map(idsAfter)).toEqual([['a', 'b'], ['a', 'b', 'c'], ['b']]);
  });

  it('drops comments from further down than a list that has begun anew', () => {
    const cache = new AppCache();
    for (const page of [comments('ab'), comments('cd', 'after ab'), comments('ab'), comments('ef', 'after cd')])
      cache.writeQuery(page as never);
    expect(cache.readQuery<Answer>(comments('ab'))!.getCommunityPostById.comments).toMatchObject({
      nextCursor: 'after ab',
      comments: [{ id: 'a' }, { id: 'b' }],
    });
  });
});

it('never shows the Strava account that a connection answered', () => {
  const cache = new AppCache();
  const AccountDocument = parse('{ userProfile { id stravaAccountData { id } } }');
  const data = {
    userProfile: { __typename: 'User', id: '1', stravaAccountData: { __typename: 'StravaAccountData', id: '2' } },
  };
  cache.writeQuery({ query: AccountDocument, data });
  expect(cache.diff({ query: AccountDocument, optimistic: true, returnPartialData: true }).result).toEqual({
    userProfile: { __typename: 'User', id: '1' },
  });
});
