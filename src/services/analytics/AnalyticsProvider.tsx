import { type ReactNode, useEffect, useState } from 'react';

import { productAnalytics } from '@/platform/analytics';
import { buildConfig } from '@/platform/buildConfig';

import { useFeatureFlags } from '../flags';
import { guarded } from '../guarded';
import { AnalyticsContext } from './context';
import { createAnalytics } from './createAnalytics';

const START_LIMIT_MS = 10_000;

function useAnalyticsProvider() {
  const { logFeatureFlagEvent } = useFeatureFlags();
  // Made once: it remembers whether the marketing service is ready.
  const [analytics] = useState(() => createAnalytics(logFeatureFlagEvent));

  useEffect(() => {
    const host = buildConfig('MIXPANEL_HOST') ?? '';
    void guarded('Starting product analytics', START_LIMIT_MS, () => productAnalytics.start(host));
  }, []);

  return analytics;
}

export function AnalyticsProvider({ children }: { children: ReactNode }) {
  return <AnalyticsContext value={useAnalyticsProvider()}>{children}</AnalyticsContext>;
}
