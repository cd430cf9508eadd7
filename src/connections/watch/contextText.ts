import type { GetAppleWatchUserInfoQuery } from '@/api';
import { strings } from '@/text';

import { type WatchOrder, watchWorkouts } from './watchWorkouts';

/** The link refuses a context above 262,144 bytes, and may store each letter in two. */
const MOST_LETTERS = 131_072;

interface WatchContext {
  order: WatchOrder;
  info: GetAppleWatchUserInfoQuery;
  token: string | null;
  refreshToken: string | null;
  timestamp: number;
}

/** All that our app on the watch lives on. */
export function contextText({ order, info, token, refreshToken, timestamp }: WatchContext) {
  const { basicPhrases: phrases, emojis } = strings.feedback;
  const { id: userId, name: firstName } = info.userProfile ?? {};
  const workouts = watchWorkouts(order, info.getActiveOrderV2?.planV2);
  const write = () =>
    JSON.stringify({
      token,
      refreshToken,
      userId,
      uom: order.uomV2,
      workouts,
      timestamp,
      firstName,
      phrases,
      emojis,
    });
  let text = write();
  // A refused context would leave an old plan on the watch, so rather the last weeks stay behind.
  while (text.length > MOST_LETTERS && workouts.length > 0) {
    workouts.length = Math.floor(workouts.length * 0.9);
    text = write();
  }
  return { text, count: workouts.length };
}
