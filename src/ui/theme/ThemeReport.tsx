import { useEffect, useEffectEvent } from 'react';

import { useGetUserInfoLazyQuery } from '@/api/generated/start';
import { useAnalytics } from '@/services/analytics';

import type { Themes } from './colors';

/** Tells product analytics which theme the signed-in runner sees. */
export function ThemeReport({ theme }: { theme: Themes }) {
  const [getUserInfo] = useGetUserInfoLazyQuery();
  const { identify } = useAnalytics();

  const report = useEffectEvent(async () => {
    const { data } = await getUserInfo();
    const user = data?.userProfile;
    if (user) await identify(user.id, { theme });
  });

  useEffect(() => {
    report().catch(() => {});
  }, [theme]);

  return null;
}
