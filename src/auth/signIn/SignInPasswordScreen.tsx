/*
 * Signs in with a password for the address that the route brings along. The form holds the typed
 * text, while the error and the progress come from `usePasswordSignIn`, so submitting just checks,
 * hands over and doesn't wait. During an attempt the main button shows as loading and the way to
 * the forgotten password is disabled.
 */
import { useNavigation } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { Keyboard } from 'react-native';

import { navigateTo } from '@/services/navigation';
import { ROUTE_FORGOTTEN_PASSWORD, type ROUTE_SIGN_IN_PASSWORD, type RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { enterPasswordSchema } from '@/text/validation';
import { AppButton } from '@/ui/AppButton';
import { useForm } from '@/ui/useForm';

import { FormScreen } from '../forms/FormScreen';
import { PasswordInput } from '../forms/PasswordInput';
import { usePasswordSignIn } from './usePasswordSignIn';

export const signInPasswordScreenTestIDs = {
  screen: 'sign-in-password-screen',
  form: 'form',
  passwordInput: 'password-input',
  signInButton: 'sign-in-button',
  forgottenPasswordButton: 'forgotten-password-button',
};

type SignInPasswordScreenProps = NativeStackScreenProps<RouteParams, typeof ROUTE_SIGN_IN_PASSWORD>;

/** The second step for those who sign in with a password. */
export function SignInPasswordScreen({ route }: SignInPasswordScreenProps) {
  const navigation = useNavigation();
  const { title, placeholder, signInButton, forgottenPasswordBtn, unknownError } = strings.signInPasswordScreen;
  // The button is disabled while the password is empty, but the keyboard's submit key isn't, so an
  // empty password can still reach the check and needs a schema.
  const form = useForm({ password: '' }, { password: enterPasswordSchema });
  const signIn = usePasswordSignIn(unknownError);

  function submit() {
    Keyboard.dismiss();
    // The route's params can be absent, so the address may be undefined; no attempt is started
    // then.
    const email = route.params?.email;
    // The check stands first, so it runs whether or not there is an address. `void` marks the
    // promise as left alone on purpose: the outcome shows through `signIn.error` and
    // `signIn.isSigningIn`.
    if (form.check() && email) void signIn.attempt(email, form.values.password);
  }

  return (
    <FormScreen title={title} testID={signInPasswordScreenTestIDs.screen} formTestID={signInPasswordScreenTestIDs.form}>
      <PasswordInput
        placeholder={placeholder}
        value={form.values.password}
        onChangeText={(text) => {
          // The field's invalid mark and its message both read `signIn.error`, so this takes both
          // away; otherwise they would stand beside a password that hasn't been tried yet.
          signIn.clearError();
          form.change('password', text);
        }}
        onSubmitEditing={submit}
        isInvalid={!!signIn.error}
        errorMessage={signIn.error}
        testID={signInPasswordScreenTestIDs.passwordInput}
      />
      <AppButton
        type="action"
        disabled={!form.values.password}
        loading={signIn.isSigningIn}
        onPress={submit}
        trackingEvent={{ name: 'Sign In Pressed' }}
        testID={signInPasswordScreenTestIDs.signInButton}
      >
        {signInButton}
      </AppButton>
      <AppButton
        type="secondary"
        disabled={signIn.isSigningIn}
        onPress={() => {
          Keyboard.dismiss();
          navigateTo(navigation, ROUTE_FORGOTTEN_PASSWORD);
        }}
        trackingEvent={{ name: 'Forgotten Password Pressed' }}
        testID={signInPasswordScreenTestIDs.forgottenPasswordButton}
      >
        {forgottenPasswordBtn}
      </AppButton>
    </FormScreen>
  );
}
