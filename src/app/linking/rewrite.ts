import {
  ARTICLE,
  COMMUNITY,
  COMMUNITY_COMMENT,
  COMMUNITY_POST,
  COMMUNITY_SPACE,
  ENABLE_NOTIFICATIONS,
  INTERCOM_SUPPORT,
  PERFORMANCE,
  RACE_REFER,
  REFER_PLAN,
  SHARE_PLAN,
  SHARE_YOUR_PLAN,
  STRENGTH,
} from '@/services/links';

import { configuredPaths } from './paths';

/** Short words in links, and the paths that they stand for. */
export const REPLACEMENT_RULES: ReadonlyMap<string, string> = new Map([
  [ENABLE_NOTIFICATIONS, `notifications/${ENABLE_NOTIFICATIONS}`],
  [PERFORMANCE, `activitiesHome/${PERFORMANCE}`],
  [ARTICLE, 'support'],
  [STRENGTH, `managePlan/${STRENGTH}`],
  [SHARE_YOUR_PLAN, `managePlan/${SHARE_YOUR_PLAN}`],
  [SHARE_PLAN, 'sharePlan/share'],
  [REFER_PLAN, 'sharePlan/refer'],
  [INTERCOM_SUPPORT, `support/${INTERCOM_SUPPORT}`],
]);

const COMMUNITY_CONTENT = [COMMUNITY_SPACE, COMMUNITY_POST, COMMUNITY_COMMENT];

/** Values stay as they were written: a token may hold characters that decoding and encoding would change. */
const pairsOf = (query: string) => query.split('&').filter(Boolean);

function rewriteCommunity(query: string): [path: string, query: string] {
  const pairs = pairsOf(query);
  for (const kind of COMMUNITY_CONTENT) {
    const named = pairs.find((pair) => pair.startsWith(`${kind}=`));
    if (!named) continue;
    const id = named.slice(kind.length + 1);
    return [`${COMMUNITY}/${kind}/${id}`, pairs.filter((pair) => pair !== named).join('&')];
  }
  return [COMMUNITY, query];
}

/** Puts the path that a short word stands for in its place. Some words take their target from the query. */
export function replacePathSegment(segment: string, query: string): [path: string, query: string] {
  if (segment === COMMUNITY) return rewriteCommunity(query);
  if (segment === RACE_REFER) return [segment, query.replace(/(^|&)deep_link_sub1=/, '$1raceIds=')];
  return [REPLACEMENT_RULES.get(segment) ?? segment, query];
}

/** Links from the app's own scheme may have it before their path; it means nothing. */
const FILLER = 'app';

/**
 * The path that the navigation knows, from a link's path and query or from a whole link. Shared links carry a route
 * word before their path ("join/shareplan"), which only tells websites apart.
 */
export function parseDeeplinkPath(link: string): string {
  const end = link.indexOf('?');
  const address = end < 0 ? link : link.slice(0, end);
  const pieces = address
    .replace(/^https?:\/\/[^/]*|^[a-z][\w+.-]*:\/\//i, '')
    .split('/')
    .filter((piece) => piece && piece !== FILLER);
  const isKnown = (piece: string) => configuredPaths.has(piece) || REPLACEMENT_RULES.has(piece);
  if (pieces[0] && !isKnown(pieces[0])) pieces.shift();

  const [first, ...rest] = pieces;
  if (!first) return '';
  const [path, query] = replacePathSegment(first, end < 0 ? '' : link.slice(end + 1));
  return [path, ...rest].join('/') + (query && `?${query}`);
}
