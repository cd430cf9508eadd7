/*
 * Switches one screen between two views by its `loginTypes` state: undefined shows the email
 * entry, a list shows the sign-in methods of that account. The state starts from the route's
 * params and changes when the email entry finds social methods, when a refused social sign-in
 * names the right one, or when the runner leaves the methods. The social sign-in is held here,
 * above both views, so it outlasts a switch between them.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';

import { useAuthSelector } from '@/services/authContext';
import { AuthState } from '@/services/authRef';
import { logger } from '@/services/logger';
import type { ROUTE_MIGRATION_SIGN_IN, ROUTE_SIGN_IN_EMAIL, RouteParams } from '@/services/routes';
import { strings } from '@/text';

import { FormScreen } from '../forms/FormScreen';
import { useSocialSignIn } from '../social/useSocialSignIn';
import { EmailEntry } from './EmailEntry';
import { readRefusal } from './readRefusal';
import { SignInMethods } from './SignInMethods';
import { signInEmailScreenTestIDs } from './testIDs';

type SignInEmailScreenProps = NativeStackScreenProps<
  RouteParams,
  typeof ROUTE_SIGN_IN_EMAIL | typeof ROUTE_MIGRATION_SIGN_IN
>;

/**
 * Asks who signs in, and offers the ways in which that account has been used. Who comes back to it with another address
 * finds it as new.
 */
export const SignInEmailScreen = ({ route: { params } }: SignInEmailScreenProps) => (
  <SignIn key={params?.email} {...params} />
);

function SignIn({ email = '', loginTypes: known }: NonNullable<SignInEmailScreenProps['route']['params']>) {
  const authenticateUser = useAuthSelector((auth) => auth.authenticateUser);
  const [loginTypes, setLoginTypes] = useState(known);
  // Without known login types the address is no more than the email entry's starting text, which
  // the runner can still change.
  const [rememberedEmail, setRememberedEmail] = useState(known ? email : '');
  const passwordInput = useRef<TextInputInstance>(null);

  const social = useSocialSignIn({
    onError(error) {
      logger.error('Error opening the social sign-in', error);
      return strings.signUpScreen.authError;
    },
    onSignedIn: () => authenticateUser({ state: AuthState.AUTHENTICATED }),
    // A refusal that can be read changes the view and returns no error text; one that can't is
    // logged and gets the general message.
    onRefused(error) {
      const refusal = readRefusal(error?.message ?? '');
      if (!refusal) {
        logger.error('The social sign-in was refused', error);
        return strings.signUpScreen.authError;
      }
      // The named method replaces the whole list: after a refusal that names Google, the screen
      // offers Google alone. With no method named, the view stays as it is.
      if (refusal.method) setLoginTypes([refusal.method]);
      if (refusal.email) {
        setRememberedEmail(refusal.email);
        // The ref is null while no password field is mounted, and then nothing is focused.
        passwordInput.current?.focus();
      }
      return undefined;
    },
  });

  return (
    <FormScreen
      title={loginTypes ? strings.signInEmailScreen.signInTitleLoginType : strings.signInEmailScreen.title}
      testID={signInEmailScreenTestIDs.screen}
    >
      {loginTypes ? (
        <SignInMethods
          loginTypes={loginTypes}
          rememberedEmail={rememberedEmail}
          social={social}
          passwordInput={passwordInput}
          onLeave={() => {
            setLoginTypes(undefined);
            // A leftover address would be shown as the account's if a later refusal named a method
            // but no email.
            setRememberedEmail('');
          }}
        />
      ) : (
        <EmailEntry
          email={email}
          social={social}
          onKnownMethods={(types, email) => {
            setLoginTypes(types);
            setRememberedEmail(email);
          }}
        />
      )}
    </FormScreen>
  );
}
