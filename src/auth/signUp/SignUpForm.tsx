import { useEffect, useRef, useState } from 'react';
import { Keyboard, type TextInputInstance } from 'react-native';

import { TrackingEventType } from '@/services/analytics';
import { strings } from '@/text';
import { firstNameSchema, passwordSchema } from '@/text/validation';
import { emailSignUpSchema } from '@/text/validation/signUpEmail';
import { withCapital } from '@/text/words';
import { AppButton } from '@/ui/AppButton';
import { AppTextInput, signUpTestIDs } from '@/ui/AppTextInput';
import { TermsText } from '@/ui/TermsText';
import { useForm } from '@/ui/useForm';

import { EmailInput } from '../forms/EmailInput';
import { PasswordInput } from '../forms/PasswordInput';
import type { EmailSignUp } from './useEmailSignUp';

const rules = { firstName: firstNameSchema, email: emailSignUpSchema, password: passwordSchema };

interface SignUpFormProps {
  signUp: EmailSignUp;
  /** A social sign-up is under way. */
  isBlocked: boolean;
}

export function SignUpForm({ signUp, isBlocked }: SignUpFormProps) {
  const { disclaimer, emailPlaceholder, passwordPlaceholder, continueBtn } = strings.signUpScreen;
  const form = useForm({ firstName: '', email: '', password: '' }, rules);
  const [passwordHelp, setPasswordHelp] = useState('');
  const emailInput = useRef<TextInputInstance>(null);
  const passwordInput = useRef<TextInputInstance>(null);
  const hideHelp = () => setPasswordHelp('');

  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidHide', () => setPasswordHelp(''));
    return () => subscription.remove();
  }, []);

  function submit() {
    Keyboard.dismiss();
    if (form.check()) void signUp.attempt(form.values);
  }

  const emailMessage = form.shownMessage('email') ?? signUp.emailError;
  const passwordMessage = form.shownMessage('password');

  return (
    <>
      <AppTextInput
        hideNetworkError
        placeholder={strings.whatsYourName.placeholder}
        value={form.values.firstName}
        onChangeText={(text) => form.change('firstName', withCapital(text.trimStart()))}
        onFocus={hideHelp}
        onSubmitEditing={() => emailInput.current?.focus()}
        autoCorrect={false}
        autoComplete="given-name"
        textContentType="givenName"
        returnKeyType="next"
        submitBehavior="submit"
        // The button doesn't wait for a name, so an empty one has to be pointed at.
        isInvalid={!!form.messages.firstName}
        errorMessage={form.messages.firstName}
        testID={signUpTestIDs.nameInput}
      />
      <EmailInput
        hideNetworkError
        textInputRef={emailInput}
        placeholder={emailPlaceholder}
        value={form.values.email}
        onChangeText={(text) => {
          signUp.clearEmailError();
          form.change('email', text);
        }}
        onFocus={hideHelp}
        onSubmitEditing={() => passwordInput.current?.focus()}
        returnKeyType="next"
        submitBehavior="submit"
        isInvalid={!!emailMessage}
        errorMessage={emailMessage}
        testID={signUpTestIDs.emailInput}
      />
      <PasswordInput
        hideNetworkError
        autoComplete="new-password"
        textInputRef={passwordInput}
        placeholder={passwordPlaceholder}
        value={form.values.password}
        onChangeText={(text) => {
          signUp.clearError();
          form.change('password', text);
        }}
        onFocus={() => setPasswordHelp(strings.common.passwordHelp)}
        onSubmitEditing={submit}
        isInvalid={!!passwordMessage || !!signUp.error}
        error={passwordMessage || signUp.error || passwordHelp}
        errorIsPrompt={!passwordMessage}
        testID={signUpTestIDs.passwordInput}
      />
      <TermsText textAlign="center">{disclaimer}</TermsText>
      <AppButton
        type="action"
        disabled={!form.values.email || !form.values.password || isBlocked}
        loading={signUp.isSigningUp}
        onPress={submit}
        trackingEvent={{ name: 'Sign Up', type: TrackingEventType.EVENT, properties: { signUpMethod: 'email' } }}
        testID={signUpTestIDs.createAccountButton}
      >
        {continueBtn}
      </AppButton>
    </>
  );
}
