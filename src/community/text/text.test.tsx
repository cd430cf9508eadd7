import { buildConfig } from '@/platform/buildConfig';
import { CLUB_KELVO_DEEP_LINK } from '@/services/links';

import { createCommunityDeepLink } from '../content/share';
import { readCommunityLink } from './communityLink';
import { cutParts, partsOf, shorten } from './textParts';

const club = `${CLUB_KELVO_DEEP_LINK}${buildConfig('AF_ROUTE_CLUB')}`;

test.each([
  [createCommunityDeepLink('post', 'p-1'), { route: 'CommunityPost', params: { postId: 'p-1' } }],
  [createCommunityDeepLink('comment', 'c1'), { route: 'CommunityComment', params: { commentId: 'c1' } }],
  [
    createCommunityDeepLink('space', 's1', { shouldAutoJoinSpace: 'true' }),
    { route: 'CommunitySpace', params: { spaceId: 's1' } },
  ],
  [`${club}/community/post/p1`, { route: 'CommunityPost', params: { postId: 'p1' } }],
  [`${club}/garmin-success?token=1`, undefined],
  [`${club}/community?action=1&post=p1`, undefined],
  [`${club}/community?post=../../managePlan`, undefined],
  [`${club}.example.com/community?post=p1`, undefined],
  [`https://elsewhere.example/?${club}/community?post=p1`, undefined],
])('%s opens %j', (address, target) => {
  expect(readCommunityLink(address)).toEqual(target);
});

test('a shared link is written as web forms write it', () => {
  expect(createCommunityDeepLink('post', 'a b', { from: "Ana's (run)~*" })).toBe(
    `${club}/community?post=a+b&from=Ana%27s+%28run%29%7E*`,
  );
});

test('a link that is cut leads where it did, and no other link that begins alike', () => {
  const text = 'See https://a.example/run/1 and https://a.example/run/12345/map/';
  const parts = cutParts(partsOf(text), text.length - 11);
  expect(parts.filter(({ address }) => address)).toEqual([
    { text: 'https://a.example/run/1', address: 'https://a.example/run/1' },
    { text: 'https://a.example/run', address: 'https://a.example/run/12345/map/' },
  ]);
});

test('no sign turns an address around, and Hebrew keeps those that it needs', () => {
  expect(partsOf('\u202ehttps://a.example\u200f/\u200fmoc.ovlek\u202c')).toEqual([
    { text: 'https://a.example/moc.ovlek', address: 'https://a.example/moc.ovlek' },
  ]);
  expect(partsOf('ריצה (5K)\u200f!')).toEqual([{ text: 'ריצה (5K)\u200f!' }]);
});

test('a shortened text leaves room for "see more", unless its lines are short, and cuts no emoji', () => {
  expect(shorten('A first line that is long, and more', 30)).toBe('A first line that i');
  expect(shorten('One\nTwo\nThree\n', 14)).toBe('One\nTwo\nThree');
  expect(shorten(`${'Nice run today '}👩🏽‍🚀👩🏽‍🚀👩🏽‍🚀`, 33)).toBe('Nice run today 👩🏽‍🚀');
});
