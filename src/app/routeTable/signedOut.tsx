import * as route from '@/services/routes';

import { createStack } from '../createStack';
import { placeholder } from '../PlaceholderScreen';

export const InsecureStackNavigator = createStack(route.ROUTE_WELCOME, {
  [route.ROUTE_WELCOME]: placeholder('WelcomeScreen'),
  [route.ROUTE_MIGRATION_SIGN_IN]: placeholder('SignInEmailScreen'),
  [route.ROUTE_SIGN_IN_EMAIL]: placeholder('SignInEmailScreen'),
  [route.ROUTE_SIGN_IN_PASSWORD]: placeholder('SignInPasswordScreen'),
  [route.ROUTE_FORGOTTEN_PASSWORD]: placeholder('ForgottenPasswordScreen'),
  [route.ROUTE_RESET_PASSWORD]: placeholder('ResetPasswordScreen'),
  [route.ROUTE_SIGN_UP]: placeholder('SignUpScreen'),
});
