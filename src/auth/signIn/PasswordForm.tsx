/*
 * Signs in with email and password as one option among several on its parent's screen. The address
 * is either given by the parent or typed here, and `email` merges the two for the field, the check
 * and the attempt. The password's text lives in the local form, but its error and progress come
 * from the parent's `signIn`, so that the parent can react to a running attempt too.
 */
import { useNavigation } from '@react-navigation/native';
import type { RefObject } from 'react';
import { Keyboard, type TextInputInstance } from 'react-native';

import { navigateTo } from '@/services/navigation';
import { ROUTE_FORGOTTEN_PASSWORD } from '@/services/routes';
import { strings } from '@/text';
import { emailSchema } from '@/text/validation';
import { AppButton } from '@/ui/AppButton';
import { useForm } from '@/ui/useForm';

import { EmailInput } from '../forms/EmailInput';
import { PasswordInput } from '../forms/PasswordInput';
import type { PasswordSignIn } from './usePasswordSignIn';

interface PasswordFormProps {
  /** Can't be changed here. When it is empty the runner enters one. */
  rememberedEmail: string;
  signIn: PasswordSignIn;
  /**
   * Created further up, so that a screen can focus the password from outside, as after a refused
   * social sign-in.
   */
  passwordInput: RefObject<TextInputInstance | null>;
  /** A social sign-in is under way. */
  isBlocked: boolean;
}

/** The password, among the other ways into an account. */
export function PasswordForm({ rememberedEmail, signIn, passwordInput, isBlocked }: PasswordFormProps) {
  const navigation = useNavigation();
  const { placeholder, forgottenPasswordBtn } = strings.signInPasswordScreen;
  const form = useForm({ email: '', password: '' }, { email: emailSchema });
  // A remembered address wins. It is an empty string when there is none, which `??` would keep, so
  // `||` is needed to fall through to the typed one.
  const email = rememberedEmail || form.values.email;

  function submit() {
    Keyboard.dismiss();
    // The form's own email stays empty while the address is remembered, so the merged one is
    // handed to the check.
    if (form.check({ email })) void signIn.attempt(email, form.values.password);
  }

  return (
    <>
      <EmailInput
        placeholder={strings.signInEmailScreen.placeholder}
        value={email}
        editable={!rememberedEmail}
        onChangeText={(text) => form.change('email', text)}
        isInvalid={!!form.shownMessage('email')}
        errorMessage={form.shownMessage('email')}
      />
      <PasswordInput
        textInputRef={passwordInput}
        placeholder={placeholder}
        value={form.values.password}
        onChangeText={(text) => {
          // The error belongs to the password that was tried, so it goes as soon as the text
          // changes.
          signIn.clearError();
          form.change('password', text);
        }}
        onSubmitEditing={submit}
        isInvalid={!!signIn.error}
        errorMessage={signIn.error}
      />
      <AppButton
        type="action"
        disabled={!email || isBlocked}
        onPress={submit}
        trackingEvent={{ name: 'Sign In Email Migration Pressed' }}
      >
        {strings.signInEmailScreen.continueBtn}
      </AppButton>
      <AppButton
        type="secondary"
        disabled={signIn.isSigningIn}
        onPress={() => {
          Keyboard.dismiss();
          navigateTo(navigation, ROUTE_FORGOTTEN_PASSWORD);
        }}
        trackingEvent={{ name: 'Forgotten Password Migration Pressed' }}
      >
        {forgottenPasswordBtn}
      </AppButton>
    </>
  );
}
