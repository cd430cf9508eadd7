import { fireEvent, screen } from '@testing-library/react';

import { files } from '@/platform/files';
import { photos } from '@/platform/photos';
import { ROUTE_COMMUNITY_CREATE_POST } from '@/services/routes';
import { openRoutes, press, renderScreen, server, settle, toast } from '@/testing';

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
