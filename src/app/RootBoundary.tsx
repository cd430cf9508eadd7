import { type ReactNode, useEffect, useState } from 'react';
import { StatusBar } from 'react-native';

import { purgeSnapshot } from '@/api/cache/purgeSnapshot';
import { screen } from '@/platform/screen';
import { attempt, guarded } from '@/services/guarded';
import { logger } from '@/services/logger';
import { AppErrorScreen } from '@/ui/AppErrorScreen';
import { ErrorBoundary } from '@/ui/ErrorBoundary';
import { Themes } from '@/ui/theme';

const ANSWER_LIMIT_MS = 5000;

/**
 * For what fails outside every screen. The stored answers of the server are the likeliest cause, and the only thing on
 * the phone that can be had again: they go, and nothing else does. The app then starts again by itself, but only once.
 */
export function RootBoundary({ children }: { children: ReactNode }) {
  const [hasRestarted, setHasRestarted] = useState(false);

  function recover(error: unknown) {
    logger.error('The app failed', error);
    attempt('Purging the stored cache', purgeSnapshot);
    setHasRestarted(true);
  }

  return (
    <ErrorBoundary
      resetKey={hasRestarted}
      onError={recover}
      fallback={(retry) => hasRestarted && <FailedApp retry={retry} />}
    >
      {children}
    </ErrorBoundary>
  );
}

function FailedApp({ retry }: { retry: () => void }) {
  // The navigation, which hides it otherwise, may never have stood.
  useEffect(
    () => void guarded('Hiding the splash screen', ANSWER_LIMIT_MS, () => screen.hideSplash({ fade: false })),
    [],
  );
  return (
    <>
      <StatusBar barStyle="light-content" />
      <AppErrorScreen themeOverride={Themes.dark} onPressRefresh={retry} />
    </>
  );
}
