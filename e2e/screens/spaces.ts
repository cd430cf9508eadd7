import * as route from '../../src/services/routes/names.ts';
import { type ParamsHelp, screen, type ScreenEntry } from './entry.ts';

const tab: Pick<ScreenEntry, 'as' | 'stacks'> = {
  as: 'ana',
  stacks: [route.ROUTE_SECURE_ROOT, route.ROUTE_COMMUNITY_TAB],
};

/** As the editor of a shared run opens them. */
const withoutTabs: typeof tab = { as: 'ana', stacks: [route.ROUTE_COMMUNITY_STACK] };

interface Space {
  id: string;
  name: string;
  type: string;
  followingStatus: { isFollowing: boolean };
}

/** The first space, of any type, that is like this. */
const spaceThat =
  (isMeant: (space: Space) => boolean) =>
  async ({ ask }: Pick<ParamsHelp, 'ask'>) => {
    const fields = '{ spaces { id name type followingStatus { isFollowing } } }';
    const lists = await ask<Record<string, { spaces: Space[] }>>(
      `{ ${['GENERAL', 'LOCATION', 'RACE', 'AMBASSADOR']
        .map((type) => `${type}: getSpacesByType(pagination: { limit: 200 }, type: ${type}) ${fields}`)
        .join(' ')} }`,
    );
    const found = Object.values(lists).flatMap(({ spaces }) => spaces);
    return { spaceId: found.find(isMeant)!.id };
  };

const notJoined = spaceThat(({ type, followingStatus }) => type === 'RACE' && !followingStatus.isFollowing);
const search = (text: string) => ({ type: text, into: { testID: 'space-search' } });

export const spaces = {
  explore: screen(route.ROUTE_COMMUNITY_EXPLORE_SPACES, { ...tab, shows: { text: /^RACE$/ } }),
  exploreLoading: screen(route.ROUTE_COMMUNITY_EXPLORE_SPACES, {
    ...tab,
    faults: [{ operation: 'GetCommunitySpacesByType', drop: true, times: 10 }],
    shows: { text: 'Join Private Space' },
  }),
  popular: screen(route.ROUTE_COMMUNITY_SPACES, { ...tab, shows: { text: 'Popular Near You' } }),
  found: screen(route.ROUTE_COMMUNITY_SPACES, { ...tab, steps: [search('mar')], shows: { text: /Marathon/ } }),
  nothingFound: screen(route.ROUTE_COMMUNITY_SPACES, {
    ...tab,
    steps: [search('xylophone')],
    shows: { text: /no spaces found/ },
  }),
  searchFailed: screen(route.ROUTE_COMMUNITY_SPACES, {
    ...tab,
    faults: [{ operation: 'GetCommunitySpaceIndexConfig', drop: true, times: 10 }],
    shows: { button: 'Contact us' },
  }),
  mine: screen(route.ROUTE_COMMUNITY_SUBSCRIBED_SPACES, { ...tab, shows: { text: 'Training Talk' } }),
  mineFailed: screen(route.ROUTE_COMMUNITY_SUBSCRIBED_SPACES, {
    ...tab,
    faults: [{ operation: 'GetSubscribedSpaces', drop: true, times: 10 }],
    shows: { text: 'Failed to load spaces' },
  }),
  code: screen(route.ROUTE_COMMUNITY_SPACES_CODE_INPUT, { ...tab, shows: { text: 'Find private space' } }),
  codeUnknown: screen(route.ROUTE_COMMUNITY_SPACES_CODE_INPUT, {
    ...tab,
    steps: [{ press: { button: 'Find' } }],
    shows: { text: /couldn't find a space/ },
  }),
  toJoin: screen(route.ROUTE_COMMUNITY_SPACE, { ...tab, params: notJoined, shows: { button: 'Join' } }),
  joined: screen(route.ROUTE_COMMUNITY_SPACE, {
    ...tab,
    params: spaceThat(({ name }) => name === 'Nutrition'),
    shows: { button: 'Post' },
  }),
  about: screen(route.ROUTE_COMMUNITY_SPACE, {
    ...tab,
    params: notJoined,
    steps: [{ press: { text: 'About' } }],
    shows: { text: 'Space Info' },
  }),
  menu: screen(route.ROUTE_COMMUNITY_SPACE, {
    ...tab,
    params: spaceThat(({ name }) => name === 'Nutrition'),
    steps: [{ press: { button: 'Space actions' } }],
    shows: { text: 'Leave Space' },
  }),
  exploreOverPost: screen(route.ROUTE_COMMUNITY_EXPLORE_SPACES, { ...withoutTabs, shows: { text: /^RACE$/ } }),
  joinedOverPost: screen(route.ROUTE_COMMUNITY_SPACE, {
    ...withoutTabs,
    params: spaceThat(({ name }) => name === 'Nutrition'),
    shows: { button: 'Post' },
  }),
  unknown: screen(route.ROUTE_COMMUNITY_SPACE, {
    ...tab,
    params: { spaceId: 'gone' },
    shows: { text: 'Space not found' },
  }),
};
