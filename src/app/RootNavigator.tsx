import { useEffect } from 'react';

import { useAuthSelector } from '@/services/authContext';
import { AuthState } from '@/services/authRef';
import { logger } from '@/services/logger';
import {
  ROUTE_MIGRATION_SIGN_IN,
  ROUTE_WELCOME,
  ROUTE_WELCOME_TO_CLUB,
  ROUTE_WHATS_YOUR_GOAL,
} from '@/services/routes/startNames';
import { getStringFromMkkvStorage, USER_ID } from '@/services/store';
import { AppScreen } from '@/ui/AppScreen';
import { COLORS_V2 } from '@/ui/theme';

import { lazyScreen, loadScreen, preloadScreens } from './lazyScreen';

const loadSignedOut = () => import('./routeTable/signedOut');
const loadSignedIn = () => import('./SecureNavigator');
const loadPlanning = () => import('./routeTable/planning');

const { codBlack } = COLORS_V2.primary;
const InsecureStackNavigator = lazyScreen(loadSignedOut, 'InsecureStackNavigator', codBlack);
const SecureNavigator = lazyScreen(loadSignedIn, 'SecureNavigator');
const IntroductionStackNavigator = lazyScreen(loadPlanning, 'IntroductionStackNavigator');
const OnboardingStackNavigator = lazyScreen(loadPlanning, 'OnboardingStackNavigator', codBlack);
const ForceUpdateScreen = lazyScreen(() => import('./ForceUpdateScreen'), 'ForceUpdateScreen', codBlack);

async function loadWayToToday() {
  await loadScreen(SecureNavigator);
  await loadScreen((await loadSignedIn()).TodayHome);
}

// The state isn't known yet, but this much is likely.
void (getStringFromMkkvStorage(USER_ID) ? loadWayToToday() : loadSignedOut()).catch(() => {});

/** One stack per authentication state. States that share a stack leave it mounted when the state moves between them. */
export function RootNavigator() {
  const authState = useAuthSelector((auth) => auth.authState);

  useEffect(() => {
    if (authState) logger.info(`Authentication state: ${authState}`);
  }, [authState]);

  useEffect(() => {
    preloadScreens([SecureNavigator, OnboardingStackNavigator, IntroductionStackNavigator, InsecureStackNavigator]);
  }, []);

  switch (authState) {
    case AuthState.UNAUTHORIZED:
    case AuthState.COGNITO_MIGRATION: {
      const isMigrating = authState === AuthState.COGNITO_MIGRATION;
      return <InsecureStackNavigator initialRouteName={isMigrating ? ROUTE_MIGRATION_SIGN_IN : ROUTE_WELCOME} />;
    }
    case AuthState.INTRODUCTION:
      return <IntroductionStackNavigator />;
    case AuthState.ONBOARDING:
    case AuthState.ONBOARDING_RETURNED: {
      const hasReturned = authState === AuthState.ONBOARDING_RETURNED;
      return (
        <OnboardingStackNavigator initialRouteName={hasReturned ? ROUTE_WHATS_YOUR_GOAL : ROUTE_WELCOME_TO_CLUB} />
      );
    }
    case AuthState.FORCE_UPDATE:
      return <ForceUpdateScreen />;
    case AuthState.AUTHENTICATED:
      return <SecureNavigator />;
    case undefined:
      return <AppScreen customBackgroundColor={codBlack} />;
  }
}
