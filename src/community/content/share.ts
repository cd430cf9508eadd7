import { buildConfig } from '@/platform/buildConfig';
import { sharing } from '@/platform/sharing';
import { CLUB_KELVO_DEEP_LINK, COMMUNITY } from '@/services/links';
import { logger } from '@/services/logger';

/** What a link to the community can open. */
type CommunityLinkPath = 'post' | 'comment' | 'space';

interface SharedRoute {
  path: CommunityLinkPath;
  id: string;
  params?: Record<string, string>;
}

/** As web forms write it. */
const encode = (text: string) =>
  encodeURIComponent(text)
    .replace(/[!'()~]/g, (character) => `%${character.charCodeAt(0).toString(16).toUpperCase()}`)
    .replace(/%20/g, '+');

export function createCommunityDeepLink(
  path: CommunityLinkPath,
  id: string,
  params: Record<string, string> = {},
): string {
  const query = Object.entries({ [path]: id, ...params })
    .map(([key, value]) => `${encode(key)}=${encode(value)}`)
    .join('&');
  return `${CLUB_KELVO_DEEP_LINK}${buildConfig('AF_ROUTE_CLUB')}/${COMMUNITY}?${query}`;
}

/** Hands a link to a post, comment or space to the system's share sheet. */
export const useShareCurrentRoute =
  ({ path, id, params }: SharedRoute) =>
  async (): Promise<void> => {
    try {
      await sharing.shareLink({ url: createCommunityDeepLink(path, id, params) });
    } catch (error) {
      // Closing the share sheet counts as one, too.
      logger.info('Error sharing current route', error);
    }
  };
