import { buildConfig } from '@/platform/buildConfig';
import { CLUB_KELVO_DEEP_LINK, COMMUNITY, COMMUNITY_COMMENT, COMMUNITY_POST, COMMUNITY_SPACE } from '@/services/links';
import {
  ROUTE_COMMUNITY_COMMENT,
  ROUTE_COMMUNITY_POST,
  ROUTE_COMMUNITY_SPACE,
  type RouteTarget,
} from '@/services/routes';

const targetOf: Record<string, (id: string) => RouteTarget> = {
  [COMMUNITY_POST]: (postId) => ({ route: ROUTE_COMMUNITY_POST, params: { postId } }),
  [COMMUNITY_COMMENT]: (commentId) => ({ route: ROUTE_COMMUNITY_COMMENT, params: { commentId } }),
  [COMMUNITY_SPACE]: (spaceId) => ({ route: ROUTE_COMMUNITY_SPACE, params: { spaceId } }),
};

/** "?post=12" and "/post/12" mean the same. */
const PLACE = /^(?:\?|\/)(post|comment|space)[=/]([\w-]+)(?=$|[&?#])/;

/**
 * The screen that a share link of the community leads to. Strangers write these: they may open a post, a comment or a
 * space and nothing else, and whatever more they say isn't passed on.
 */
export function readCommunityLink(address: string): RouteTarget | undefined {
  const start = `${CLUB_KELVO_DEEP_LINK}${buildConfig('AF_ROUTE_CLUB')}/${COMMUNITY}`;
  if (!address.startsWith(start)) return undefined;
  const [, kind, id] = PLACE.exec(address.slice(start.length)) ?? [];
  return kind && id ? targetOf[kind]?.(id) : undefined;
}
