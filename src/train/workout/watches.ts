import { Watch } from '@/api/enums';

type Maybe<T> = T | null | undefined;

/** In milliseconds since 1970. */
interface WatchUpdates {
  corosUpdatedAt: number;
  garminUpdatedAt: number;
  suuntoUpdatedAt: number;
  oldTimestamp: number;
}

/** The watches that have received a workout since the old time. */
export function updatedWatches({ corosUpdatedAt, garminUpdatedAt, suuntoUpdatedAt, oldTimestamp }: WatchUpdates) {
  const updates: [Watch, number][] = [
    [Watch.Coros, corosUpdatedAt],
    [Watch.Garmin, garminUpdatedAt],
    [Watch.Suunto, suuntoUpdatedAt],
  ];
  return updates.filter(([, time]) => time > oldTimestamp).map(([watch]) => watch);
}

type Token = Maybe<{ accessToken?: Maybe<string> }>;

interface ConnectedRunner {
  garminToken?: Token;
  stravaToken?: Token;
  corosToken?: Token;
  appleWatch?: unknown;
}

export function userHasWatchEnabled(user: Maybe<ConnectedRunner>): boolean {
  const tokens = [user?.garminToken, user?.stravaToken, user?.corosToken];
  return tokens.some((token) => token?.accessToken) || !!user?.appleWatch;
}
