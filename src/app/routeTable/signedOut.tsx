import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import { SignedOutHeader } from '@/auth/SignedOutHeader';
import { WelcomeScreen } from '@/auth/welcome/WelcomeScreen';
import type { InsecureScreens } from '@/services/routes';
import * as route from '@/services/routes/startNames';
import { Themes } from '@/ui/theme';

import { createStack, withTheme } from '../createStack';
import { lazyScreen } from '../lazyScreen';

const SignInEmailScreen = lazyScreen(() => import('@/auth/signIn/SignInEmailScreen'), 'SignInEmailScreen');
const SignInPasswordScreen = lazyScreen(() => import('@/auth/signIn/SignInPasswordScreen'), 'SignInPasswordScreen');
const SignUpScreen = lazyScreen(() => import('@/auth/signUp/SignUpScreen'), 'SignUpScreen');
const ResetPasswordScreen = lazyScreen(() => import('@/auth/password/ResetPasswordScreen'), 'ResetPasswordScreen');
const ForgottenPasswordScreen = lazyScreen(
  () => import('@/auth/password/ForgottenPasswordScreen'),
  'ForgottenPasswordScreen',
);

const withHeader = (progress?: number): NativeStackNavigationOptions => ({
  headerShown: true,
  header: () => <SignedOutHeader progress={progress} />,
});

const SignedOutStack = createStack<InsecureScreens>(route.ROUTE_WELCOME, {
  // The one screen that isn't lazy: every new runner waits for it.
  [route.ROUTE_WELCOME]: WelcomeScreen,
  [route.ROUTE_MIGRATION_SIGN_IN]: { screen: SignInEmailScreen, options: withHeader(0.8) },
  [route.ROUTE_SIGN_IN_EMAIL]: { screen: SignInEmailScreen, options: withHeader(0.1) },
  [route.ROUTE_SIGN_IN_PASSWORD]: { screen: SignInPasswordScreen, options: withHeader(0.75) },
  [route.ROUTE_FORGOTTEN_PASSWORD]: ForgottenPasswordScreen,
  [route.ROUTE_RESET_PASSWORD]: { screen: ResetPasswordScreen, options: withHeader() },
  [route.ROUTE_SIGN_UP]: { screen: SignUpScreen, options: withHeader(0.1) },
});

export const InsecureStackNavigator = withTheme(SignedOutStack, Themes.dark);
