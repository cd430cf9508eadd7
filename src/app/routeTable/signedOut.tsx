import * as route from '@/services/routes';
import { Themes } from '@/ui/theme';

import { createStack, withTheme } from '../createStack';
import { placeholder } from '../PlaceholderScreen';

const SignedOutStack = createStack(route.ROUTE_WELCOME, {
  [route.ROUTE_WELCOME]: placeholder('WelcomeScreen'),
  [route.ROUTE_MIGRATION_SIGN_IN]: placeholder('SignInEmailScreen'),
  [route.ROUTE_SIGN_IN_EMAIL]: placeholder('SignInEmailScreen'),
  [route.ROUTE_SIGN_IN_PASSWORD]: placeholder('SignInPasswordScreen'),
  [route.ROUTE_FORGOTTEN_PASSWORD]: placeholder('ForgottenPasswordScreen'),
  [route.ROUTE_RESET_PASSWORD]: placeholder('ResetPasswordScreen'),
  [route.ROUTE_SIGN_UP]: placeholder('SignUpScreen'),
});

export const InsecureStackNavigator = withTheme(SignedOutStack, Themes.dark);
