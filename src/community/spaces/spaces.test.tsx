import { act, fireEvent, screen } from '@testing-library/react';

import { CommunitySpaceFragmentDoc, GetSpaceByCodeDocument } from '@/api';
import { useAppClient } from '@/api/client/useAppClient';
import { answerTo } from '@/api/testing/answers';
import { ROUTE_COMMUNITY_SPACES, ROUTE_COMMUNITY_SPACES_CODE_INPUT } from '@/services/routes';
import { openRoutes, pass, press, renderHookInApp, renderScreen, server, toast } from '@/testing';

import { CommunitySpacesCodeInputScreen } from './CommunitySpacesCodeInputScreen';
import { CommunitySpacesScreen } from './CommunitySpacesScreen';
import { useFollowingStatusMutations } from './useFollowingStatusMutations';
import { useSearchSpaces } from './useSearchSpaces';

describe('joining and leaving', () => {
  const status = (isFollowing: boolean, isPinned = false) => ({
    __typename: 'CommunitySpaceFollowingStatus',
    isFollowing,
    isPinned,
  });

  async function showSpace(membersCount: number | null, isFollowing: boolean) {
    const { result } = await renderHookInApp(() => ({
      cache: useAppClient().cache,
      ...useFollowingStatusMutations({ id: 's' }),
    }));
    const id = 'CommunitySpace:s';
    const read = () => result.current.cache.extract() as Record<string, Record<string, unknown>>;
    act(() => {
      result.current.cache.writeFragment({
        id,
        fragment: CommunitySpaceFragmentDoc,
        fragmentName: 'CommunitySpace',
        data: {
          __typename: 'CommunitySpace',
          id: 's',
          name: 'Hills',
          iconUri: null,
          membersCount,
          backgroundImageUri: null,
          type: 'GENERAL',
        },
      });
      result.current.cache.restore({
        ...read(),
        [id]: { ...read()[id], followingStatus: status(isFollowing) },
      } as never);
    });
    return { result, members: () => read()[id]!.membersCount };
  }

  test.each([
    ['followSpace', null, false, true, 1],
    ['followSpace', 7, true, true, 7],
    ['unfollowSpace', 0, true, false, 0],
    ['unfollowSpace', 8, true, false, 7],
    ['pinSpace', 8, true, true, 8],
  ] as const)('%s with %s members', async (name, before, wasFollowing, isFollowing, after) => {
    const { result, members } = await showSpace(before, wasFollowing);
    const operation = `${name[0]!.toUpperCase()}${name.slice(1)}`;
    server.on(operation, { data: { [name]: status(isFollowing) } });
    await act(async () => void (await result.current[name].mutate()));
    expect(members()).toBe(after);
  });

  test('a refusal is told, changes nothing and closes what was open', async () => {
    const { result, members } = await showSpace(8, true);
    server.on('UnfollowSpace', { errors: [{ message: 'No' }] });
    act(() => result.current.unfollowSpace.onOpen());
    await act(async () => void (await result.current.unfollowSpace.mutate()));
    expect([members(), result.current.unfollowSpace.isOpen, toast()]).toEqual([8, false, 'Something went wrong']);
  });
});

test('a search that was typed before the index came is answered when it comes', async () => {
  let arrive = (_: object) => {};
  server.on('GetCommunitySpaceIndexConfig', () => new Promise((resolve) => (arrive = resolve)));
  await renderScreen(ROUTE_COMMUNITY_SPACES, CommunitySpacesScreen, { params: { spaceType: 'LOCATION' } });
  const field = screen.getByPlaceholderText<HTMLInputElement>('Search In Location');
  fireEvent.change(field, { target: { value: 'zur' } });
  const content = JSON.stringify({
    LOCATION: { a: { id: 'a', name: 'Läufer', city: 'Zürich', date: 'soon' }, b: null },
  });
  const getCommunitySpaceIndexConfig = { __typename: 'ConfigFile', content, filename: '' };
  await act(async () => arrive({ data: { getCommunitySpaceIndexConfig } }));
  await pass(100);
  screen.getByText('Läufer');
});

test('the cards that wait for a search are out of reach until it finds something', async () => {
  const content = JSON.stringify({ LOCATION: { a: { id: 'a', name: 'Läufer', city: 'Zürich' } } });
  const getCommunitySpaceIndexConfig = { __typename: 'ConfigFile', content, filename: '' };
  server.on('GetCommunitySpaceIndexConfig', { data: { getCommunitySpaceIndexConfig } });
  await renderScreen(ROUTE_COMMUNITY_SPACES, CommunitySpacesScreen, { params: { spaceType: 'LOCATION' } });
  const field = screen.getByPlaceholderText<HTMLInputElement>('Search In Location');
  await act(async () => field.focus());
  screen.getByText('Läufer');
  for (const [value, reachable] of [
    ['', 0],
    ['z', 0],
    ['zu', 1],
    ['z', 0],
  ] as const) {
    fireEvent.change(field, { target: { value } });
    await pass(100);
    expect(screen.queryAllByRole('button', { name: /Läufer/ })).toHaveLength(reachable);
  }
});

test('a code is sent as it was typed; a lost request says so and keeps it', async () => {
  server.on('GetSpaceByCode', { data: { getSpaceByCode: null } });
  await renderScreen(ROUTE_COMMUNITY_SPACES_CODE_INPUT, CommunitySpacesCodeInputScreen);
  await press('Find');
  await screen.findByText("We couldn't find a space with this code");
  expect(server.sent('GetSpaceByCode')).toEqual([{ code: '' }]);
  server.on('GetSpaceByCode', { errors: [{ message: 'No' }] });
  await press('Find');
  expect([toast(), openRoutes().length]).toEqual(['Something went wrong', 1]);
});

test('thousands of spaces are prepared for the search in idle moments, a part in each', async () => {
  const idle: (() => void)[] = [];
  globalThis.requestIdleCallback = (work) => idle.push(work as () => void);
  const prepare = jest.spyOn(String.prototype, 'normalize');
  const workOf = async (step: () => unknown) => {
    prepare.mockClear();
    await act(async () => void step());
    return prepare.mock.calls.length;
  };
  const spaces = Array.from({ length: 2000 }, (_, id) => ({ id, name: `Marathon ${id}`, city: 'Lyon' }));
  const getCommunitySpaceIndexConfig = {
    __typename: 'ConfigFile',
    filename: '',
    content: JSON.stringify({ RACE: spaces }),
  };
  server.on('GetCommunitySpaceIndexConfig', { data: { getCommunitySpaceIndexConfig } });

  const { result } = await renderHookInApp(() => useSearchSpaces('RACE'));
  const work = [prepare.mock.calls.length];
  while (idle.length) work.push(await workOf(idle.shift()!));
  expect(Math.max(...work)).toBeLessThan(1500);
  expect(await workOf(() => expect(result.current.getSpaces('lyon', 2000)).toHaveLength(2000))).toBeLessThan(10);

  prepare.mockRestore();
  Reflect.deleteProperty(globalThis, 'requestIdleCallback');
});

test('whoever closes the screen while a code is looked up joins nothing', async () => {
  let answer = (_: object) => {};
  server.on('GetSpaceByCode', () => new Promise((resolve) => (answer = resolve)));
  await renderScreen(ROUTE_COMMUNITY_SPACES_CODE_INPUT, CommunitySpacesCodeInputScreen);
  await press('Find');
  await press('Close');
  await act(async () => answer({ data: answerTo(GetSpaceByCodeDocument) }));
  expect(openRoutes()).toEqual([]);
});
