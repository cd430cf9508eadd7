import { act, fireEvent, screen } from '@testing-library/react';

import { files } from '@/platform/files';
import { type Photo, photos } from '@/platform/photos';
import { simulatedDevice } from '@/platform/simulator';
import { FeatureFlag } from '@/services/flags';
import { navigationRef } from '@/services/navigation';
import { ROUTE_COMMUNITY_CREATE_POST, ROUTE_COMMUNITY_EXPLORE_SPACES, ROUTE_COMMUNITY_STACK } from '@/services/routes';
import { openRouteNames, openRoutes, pass, press, renderScreen, server, settle, toast } from '@/testing';

import { CommunityCreatePostScreen } from './CommunityCreatePostScreen';
import { createContentTestIDs, postInputTestIDs } from './testIDs';

test('a shared run never goes out without its card: sending tries a failed upload again', async () => {
  const params = { shareImage: { tempFileRef: 'blob:card' } };
  jest.spyOn(photos, 'sizeOf').mockResolvedValue({ width: 900, height: 1600 });
  const upload = jest.spyOn(files, 'upload').mockResolvedValue(403);
  await renderScreen(ROUTE_COMMUNITY_CREATE_POST, CommunityCreatePostScreen, { params });
  expect(toast()).toBe('Failed to upload provided image');

  fireEvent.change(screen.getByTestId(createContentTestIDs.titleInput), { target: { value: 'Up the hill' } });
  await press(screen.getByTestId(postInputTestIDs.spaceSelector));
  await press((await screen.findAllByTestId(postInputTestIDs.spaceOptionItem))[0]!);
  await press('Post');
  expect(server.sent('CreatePost')).toEqual([]);

  upload.mockResolvedValue(204);
  await press('Post');
  await settle();
  expect(server.sent('CreatePost')).toEqual([
    {
      input: {
        title: 'Up the hill',
        content: '',
        spaceId: expect.any(String),
        imageKeys: [expect.any(String)],
        tags: ['SHARE_YOUR_RUN'],
      },
    },
  ]);
  expect(openRoutes()).toEqual([]);
});

test('a picture whose line has gone quiet gives the post free again', async () => {
  const params = { shareImage: { tempFileRef: 'blob:card' } };
  jest.spyOn(photos, 'sizeOf').mockResolvedValue({ width: 900, height: 1600 });
  const neverEnds: typeof files.upload = (_url, { signal }) =>
    new Promise((_, reject) => signal.addEventListener('abort', () => reject(signal.reason)));
  jest.spyOn(files, 'upload').mockImplementation(neverEnds);
  await renderScreen(ROUTE_COMMUNITY_CREATE_POST, CommunityCreatePostScreen, { params });
  expect(toast()).toBeUndefined();
  await pass(180_000);
  expect(toast()).toBe('Failed to upload provided image');
});

test('a picture that takes the place of a failed card stays alone', async () => {
  const params = { shareImage: { tempFileRef: 'blob:card' } };
  jest.spyOn(photos, 'sizeOf').mockResolvedValue({ width: 900, height: 1600 });
  const upload = jest.spyOn(files, 'upload').mockClear().mockResolvedValueOnce(403).mockResolvedValue(204);
  simulatedDevice.flags.setGate(FeatureFlag.COMMUNITY_ALLOW_MULTIPLE_PHOTOS, false);
  jest.spyOn(photos, 'pick').mockResolvedValue([{ path: 'blob:hill', width: 300, height: 200, mime: 'image/jpeg' }]);
  await renderScreen(ROUTE_COMMUNITY_CREATE_POST, CommunityCreatePostScreen, { params });
  await press('Add pictures');
  fireEvent.change(screen.getByTestId(createContentTestIDs.titleInput), { target: { value: 'Up the hill' } });
  await press(screen.getByTestId(postInputTestIDs.spaceSelector));
  await press((await screen.findAllByTestId(postInputTestIDs.spaceOptionItem))[0]!);
  await press('Post');
  await settle();
  expect(upload.mock.calls.map(([, { file }]) => file)).toEqual(['blob:card', 'blob:hill']);
  expect(server.sent('CreatePost')).toHaveLength(1);
});

test('a post that is sent while the phone still prepares its pictures waits for them', async () => {
  jest.spyOn(files, 'upload').mockResolvedValue(204);
  let prepare = (_: Photo[]) => {};
  jest.spyOn(photos, 'pick').mockReturnValue(new Promise((resolve) => (prepare = resolve)));
  await renderScreen(ROUTE_COMMUNITY_CREATE_POST, CommunityCreatePostScreen);
  fireEvent.change(screen.getByTestId(createContentTestIDs.titleInput), { target: { value: 'Up the hill' } });
  await press(screen.getByTestId(postInputTestIDs.spaceSelector));
  await press((await screen.findAllByTestId(postInputTestIDs.spaceOptionItem))[0]!);
  await press('Add pictures');
  await press('Post');
  expect(server.sent('CreatePost')).toEqual([]);
  await act(async () => prepare([{ path: 'blob:hill', width: 300, height: 200, mime: 'image/jpeg' }]));
  await settle();
  expect(server.sent('CreatePost')).toMatchObject([{ input: { imageKeys: [expect.any(String)] } }]);
});

test('a swipe throws nothing away that is written', async () => {
  await renderScreen(ROUTE_COMMUNITY_CREATE_POST, CommunityCreatePostScreen);
  const swipes = () => [
    (navigationRef.getCurrentOptions() as { gestureEnabled?: boolean }).gestureEnabled,
    !simulatedDevice.system.pressBack(),
  ];
  expect(swipes()).toEqual([true, true]);
  fireEvent.change(screen.getByTestId(createContentTestIDs.titleInput), { target: { value: 'Up the hill' } });
  expect(swipes()).toEqual([false, false]);
});

test('a runner without a space is led to them, and back to what they wrote', async () => {
  await renderScreen(ROUTE_COMMUNITY_CREATE_POST, CommunityCreatePostScreen, { as: 'tenk' });
  await press(screen.getByTestId(postInputTestIDs.spaceSelector));
  await press('Explore Spaces');
  expect(openRouteNames()).toEqual([ROUTE_COMMUNITY_CREATE_POST, ROUTE_COMMUNITY_STACK]);
  expect(openRoutes().at(-1)?.params).toMatchObject({ screen: ROUTE_COMMUNITY_EXPLORE_SPACES });
});
