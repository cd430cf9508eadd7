import { fireEvent, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';

import { useGetCommunityFeedQuery } from '@/api';
import { files } from '@/platform/files';
import { ROUTE_SHARE_TO_COMMUNITY_SCREEN } from '@/services/routes';
import { press, renderScreen, toast } from '@/testing';

import { ShareToCommunityScreen } from './ShareToCommunityScreen';

const pagination = { limit: 20, offset: 0 };

function ScreenOverFeed(props: ComponentProps<typeof ShareToCommunityScreen>) {
  const posts = useGetCommunityFeedQuery({ variables: { pagination, sorting: 'RECENT' } }).data?.getCommunityFeed
    ?.posts;
  return (
    <>
      <p>Newest: {posts?.[0]?.title}</p>
      <ShareToCommunityScreen {...props} />
    </>
  );
}

test('a card needs a title and a caption, which outlive a failed upload, and is posted once', async () => {
  const upload = jest.spyOn(files, 'upload').mockRejectedValueOnce(new Error('No network')).mockResolvedValue(204);
  const params = { cardDimensions: [4, 5], shareImage: { tempFileRef: 'file:///cache/card.jpg' } } as const;
  await renderScreen(ROUTE_SHARE_TO_COMMUNITY_SCREEN, ScreenOverFeed, { as: 'ana', params });
  fireEvent.change(screen.getByPlaceholderText('Title (required)'), { target: { value: 'Hot day' } });
  await press('Post');
  expect(upload).not.toHaveBeenCalled();

  fireEvent.change(screen.getByPlaceholderText('Say something... (required)'), { target: { value: 'Never again' } });
  await press('Post');
  expect(toast()).toBe('Unable to post to community');
  await press('Post');
  expect(toast()).toBe('Posted to community');
  screen.getByText('✅ Image posted to the community');
  screen.getByText('Newest: Hot day');
  await press('Post');
  expect(upload).toHaveBeenCalledTimes(2);
});
