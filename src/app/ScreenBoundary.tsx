import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { AppClient } from '@/api/client/AppClient';
import { useAppClient } from '@/api/client/useAppClient';
import { network } from '@/platform/network';
import { AuthRef } from '@/services/authRef';
import { logger } from '@/services/logger';
import { isRecorderBusy } from '@/services/recordingStatus';
import { ROUTE_SECURE_ROOT, ROUTE_WELCOME } from '@/services/routes/startNames';
import { common } from '@/text/table/common';
import { AppBackButton } from '@/ui/AppBackButton';
import type { ScreenNavigation } from '@/ui/AppBackButton/goBackOrHome';
import { AppButton } from '@/ui/AppButton';
import { AppErrorScreen } from '@/ui/AppErrorScreen';
import { AppScreen } from '@/ui/AppScreen';
import { ErrorBoundary } from '@/ui/ErrorBoundary';
import { SPACING, useThemeColors } from '@/ui/theme';

export const failureTestIDs = { screen: 'failed-screen', header: 'failed-header' };

interface ScreenLayoutProps {
  children: ReactNode;
  options: { headerShown?: boolean };
}

/** A navigator's `screenLayout`: a screen that throws gives way to the error screen, and all others go on. */
export const withScreenBoundary = ({ children, options }: ScreenLayoutProps) => (
  <RouteBoundary part="screen" fallback={(retry) => <FailedScreen hasHeader={!!options.headerShown} retry={retry} />}>
    {children}
  </RouteBoundary>
);

/** The same for a screen's `header`, which navigators draw beside the screen and not in it. */
export function withHeaderBoundary<P>(header: (props: P) => ReactNode) {
  return function GuardedHeader(props: P) {
    return (
      <RouteBoundary part="header" fallback={(retry) => <FailedHeader retry={retry} />}>
        <Drawn draw={() => header(props)} />
      </RouteBoundary>
    );
  };
}

/** A boundary catches only what throws below it. */
const Drawn = ({ draw }: { draw: () => ReactNode }) => draw();

interface RouteBoundaryProps {
  part: 'screen' | 'header';
  fallback: (retry: () => void) => ReactNode;
  children: ReactNode;
}

/** Opened with other parameters, a screen gets another try. */
function RouteBoundary({ part, fallback, children }: RouteBoundaryProps) {
  const { name, params } = useRoute();
  const report = (error: unknown) => logger.error(`The ${part} ${name} failed`, error);
  return (
    <ErrorBoundary resetKey={params} onError={report} fallback={fallback}>
      {children}
    </ErrorBoundary>
  );
}

/**
 * What the screen failed on may be a cached answer, which would fail it again, and at every launch. The cache stays
 * where it couldn't be filled again, and under a run.
 */
async function refresh(client: AppClient, retry: () => void) {
  if (AuthRef.current?.isLoggedIn && network.state() !== 'offline' && !isRecorderBusy()) {
    // Open screens notice that their answers are gone, and ask again.
    await client.cache.reset();
  }
  retry();
}

/** Whether a screen lies beneath the one in front, or the start screen can take its place. */
function hasWayBack(navigation: ScreenNavigation | undefined): boolean {
  const state = navigation?.getState();
  if (!state || state.type === 'tab') return false;
  if (state.index > 0) return true;
  const home = [ROUTE_SECURE_ROOT, ROUTE_WELCOME].find((name) => (state.routeNames as string[]).includes(name));
  return home ? state.routes[0]?.name !== home : hasWayBack(navigation?.getParent());
}

function WayBack() {
  const navigation = useNavigation();
  return useIsFocused() && hasWayBack(navigation as ScreenNavigation) && <AppBackButton />;
}

/** A header brings its own way back. */
function FailedScreen({ hasHeader, retry }: { hasHeader: boolean; retry: () => void }) {
  const client = useAppClient();
  return (
    <AppScreen testID={failureTestIDs.screen} edges={hasHeader ? undefined : ['top']} isFocusAware>
      {!hasHeader && (
        <View style={styles.bar}>
          <WayBack />
        </View>
      )}
      <AppErrorScreen onPressRefresh={() => void refresh(client, retry)} />
    </AppScreen>
  );
}

function FailedHeader({ retry }: { retry: () => void }) {
  const client = useAppClient();
  const { top } = useSafeAreaInsets();
  const { background } = useThemeColors();
  return (
    <View testID={failureTestIDs.header} style={{ paddingTop: top, backgroundColor: background }}>
      <View style={styles.bar}>
        <WayBack />
        <AppButton type="text" size="small" onPress={() => void refresh(client, retry)} containerStyle={styles.refresh}>
          {common.apiRefreshBtn}
        </AppButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { minHeight: SPACING.s48, flexDirection: 'row', alignItems: 'center' },
  refresh: { marginLeft: 'auto', marginRight: SPACING.s16 },
});
