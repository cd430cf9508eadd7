import { type InitialState, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useRef, useState } from 'react';

import { buildConfig } from '@/platform/buildConfig';
import { marketing } from '@/platform/marketing';
import { screen } from '@/platform/screen';
import { useAnalytics } from '@/services/analytics';
import { useAuthSelector } from '@/services/authContext';
import { AuthRef, AuthState } from '@/services/authRef';
import { routingInstrumentation } from '@/services/crashReporting';
import { isAndroid, isIOS } from '@/services/environment';
import { guarded } from '@/services/guarded';
import { logger } from '@/services/logger';
import { navigationRef } from '@/services/navigation';
import { isActivityInProgress, isSessionStored } from '@/services/recordingStatus';
import type { RouteParams } from '@/services/routes';
import { ROUTE_STACK_ROOT } from '@/services/routes/startNames';
import { COLORS_V2 } from '@/ui/theme';

import { iterableConfig } from './iterableConfig';
import type { linking as appLinking } from './linking';
import { firstScreensOf, followLink } from './linking/follow';
import { RootNavigator } from './RootNavigator';
import { saveNavigation, saveOnLeaving, takeSavedNavigation } from './savedNavigation';

const Stack = createNativeStackNavigator<RouteParams>();

const ANSWER_LIMIT_MS = 20_000;
const DARK_STATES: readonly (AuthState | undefined)[] = [
  AuthState.ONBOARDING,
  AuthState.UNAUTHORIZED,
  AuthState.COGNITO_MIGRATION,
  AuthState.FORCE_UPDATE,
];

interface AppNavigatorProps {
  linking: typeof appLinking;
}

/** A run or a session in progress brings back its screens, whatever link started the app; else the link decides. */
async function findFirstScreens(getInitialURL: () => Promise<string | null>): Promise<InitialState | undefined> {
  const saved = isActivityInProgress() || isSessionStored() ? takeSavedNavigation() : undefined;
  if (saved) return saved;
  const url = await getInitialURL();
  return url ? firstScreensOf(url) : undefined;
}

/** Undefined until it is known where the app opens; null opens the first screen. */
function useFirstScreens({ getInitialURL }: AppNavigatorProps['linking']) {
  const [state, setState] = useState<InitialState | null>();
  useEffect(() => {
    findFirstScreens(getInitialURL).then(
      (found) => setState(found ?? null),
      (error: unknown) => {
        logger.error('Finding the first screens failed', error);
        setState(null);
      },
    );
  }, [getInitialURL]);
  return state;
}

/** The splash screen goes when there is something to see: the state is known and the navigation stands. */
function useStartEnd(isReady: boolean) {
  const authState = useAuthSelector((auth) => auth.authState);
  const isChecked = useRef(false);

  useEffect(() => {
    if (isAndroid() && DARK_STATES.includes(authState)) {
      void guarded('Colouring the window', ANSWER_LIMIT_MS, () => screen.setWindowColour(COLORS_V2.primary.codBlack));
    }
    if (!authState || !isReady) return;
    logger.info('Navigation and authentication are ready');
    void guarded('Hiding the splash screen', ANSWER_LIMIT_MS, () => screen.hideSplash({ fade: isIOS() }));
    if (isChecked.current) return;
    isChecked.current = true;
    void AuthRef.current?.checkForceAppUpdate();
  }, [authState, isReady]);
}

/** The container of all navigation, with one screen: the stack that the authentication state asks for. */
export function AppNavigator({ linking }: AppNavigatorProps) {
  const { setIterableInitRef } = useAnalytics();
  const firstScreens = useFirstScreens(linking);
  const [isReady, setIsReady] = useState(false);

  useStartEnd(isReady);
  useEffect(saveOnLeaving, []);
  useEffect(() => linking.subscribe(followLink), [linking]);

  async function start() {
    routingInstrumentation.registerNavigationContainer(navigationRef);
    setIsReady(true);
    // Screens that are restored as they were change nothing.
    saveNavigation();
    const isStarted = await guarded('Starting marketing messages', ANSWER_LIMIT_MS, async () => {
      await marketing.start(buildConfig('ITERABLE_API_KEY') ?? '', iterableConfig);
      return true;
    });
    if (isStarted) setIterableInitRef(true);
  }

  if (firstScreens === undefined) return null;
  return (
    <NavigationContainer
      ref={navigationRef}
      initialState={firstScreens ?? undefined}
      // Links are followed above, in the browser as on phones; the container only resolves those inside the app.
      linking={{ ...linking, enabled: false }}
      documentTitle={{ enabled: false }}
      onReady={start}
      onStateChange={saveNavigation}
    >
      <Stack.Navigator
        screenOptions={{
          headerShown: false,
          animation: 'none',
          contentStyle: { backgroundColor: COLORS_V2.primary.codBlack },
        }}
      >
        <Stack.Screen name={ROUTE_STACK_ROOT} component={RootNavigator} />
      </Stack.Navigator>
    </NavigationContainer>
  );
}
