import * as route from '../../src/services/routes/names.ts';
import { screen } from './entry.ts';

const email = 'ana@example.com';

export const signedOut = {
  welcome: screen(route.ROUTE_WELCOME, { shows: { testID: 'sign-up-button' } }),
  email: screen(route.ROUTE_SIGN_IN_EMAIL, { shows: { testID: 'sign-in-email-screen' } }),
  migration: screen(route.ROUTE_MIGRATION_SIGN_IN, {
    authState: 'COGNITO_MIGRATION',
    shows: { testID: 'sign-in-email-screen' },
  }),
  onlyApple: screen(route.ROUTE_SIGN_IN_EMAIL, {
    params: { email, loginTypes: ['APPLE'] },
    shows: { button: 'Continue with Apple' },
  }),
  password: screen(route.ROUTE_SIGN_IN_PASSWORD, { params: { email }, shows: { testID: 'sign-in-button' } }),
  wrongPassword: screen(route.ROUTE_SIGN_IN_PASSWORD, {
    params: { email },
    steps: [{ type: 'wrong', into: { testID: 'password-input' } }, { press: { testID: 'sign-in-button' } }],
    shows: { text: 'Wrong email or password, please try again' },
  }),
  forgottenPassword: screen(route.ROUTE_FORGOTTEN_PASSWORD, { shows: { testID: 'submit-button' } }),
  resetMailSent: screen(route.ROUTE_FORGOTTEN_PASSWORD, {
    steps: [{ type: email, into: { testID: 'password-input' } }, { press: { testID: 'submit-button' } }],
    shows: { text: 'Reset email has been sent' },
  }),
  resetPassword: screen(route.ROUTE_RESET_PASSWORD, {
    params: { email, code: '123456' },
    shows: { testID: 'reset-password-screen' },
  }),
  signUp: screen(route.ROUTE_SIGN_UP, { shows: { testID: 'create-account-button' } }),
  forceUpdate: screen(route.ROUTE_STACK_ROOT, {
    world: { config: { minimumAppVersion: '99.0.0' } },
    shows: { button: 'Update now' },
  }),
};
