import * as route from '../../src/services/routes/names.ts';
import { postThat } from './community.ts';
import { screen, type ScreenEntry } from './entry.ts';

const tab: Pick<ScreenEntry, 'as' | 'stacks'> = {
  as: 'ana',
  stacks: [route.ROUTE_SECURE_ROOT, route.ROUTE_COMMUNITY_TAB],
};
const post = { press: { button: 'Post' } };
const title = { type: 'Hill repeats in the rain', into: { testID: 'title-input' } };
const comment = { type: 'Well done, and see you on Sunday!', into: { testID: 'comment-field' } };
const params = postThat(({ reactions }) => reactions.comments > 1);

export const posting = {
  newPost: screen(route.ROUTE_COMMUNITY_FEED, { ...tab, steps: [post], shows: { testID: 'title-input' } }),
  writtenPost: screen(route.ROUTE_COMMUNITY_FEED, { ...tab, steps: [post, title], shows: { text: 'General' } }),
  chooseSpace: screen(route.ROUTE_COMMUNITY_FEED, {
    ...tab,
    steps: [post, { press: { testID: 'space-selector' } }],
    shows: { text: 'Choose Audience' },
  }),
  sharedRun: screen(route.ROUTE_COMMUNITY_CREATE_POST, { as: 'ana', shows: { text: 'Choose a space' } }),
  sharedWithoutSpaces: screen(route.ROUTE_COMMUNITY_CREATE_POST, {
    as: 'tenk',
    steps: [{ press: { testID: 'space-selector' } }],
    shows: { button: 'Explore Spaces' },
  }),
  comment: screen(route.ROUTE_COMMUNITY_POST, { ...tab, params, steps: [comment], shows: { text: 'Leave a comment' } }),
  commentInLarge: screen(route.ROUTE_COMMUNITY_POST, {
    ...tab,
    params,
    steps: [comment, { press: { button: 'Write in the large editor' } }],
    shows: { testID: 'content-input' },
  }),
};
