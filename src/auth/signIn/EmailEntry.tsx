/*
 * Takes an email address, looks up the ways of signing in that it has been used with, and sends
 * the runner on: with a social account among them the parent takes over through `onKnownMethods`,
 * otherwise the password screen opens. The social buttons skip that lookup and work through the
 * `social` object, which the parent owns. While a social sign-in is busy, the continue button is
 * disabled.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard } from 'react-native';

import type { LoginType } from '@/api/enums';
import { navigateTo } from '@/services/navigation';
import { ROUTE_SIGN_IN_PASSWORD } from '@/services/routes';
import { strings } from '@/text';
import { emailSchema } from '@/text/validation';
import { AppButton } from '@/ui/AppButton';
import { useForm } from '@/ui/useForm';

import { EmailInput } from '../forms/EmailInput';
import { OrDivider } from '../forms/OrDivider';
import { SocialButtons } from '../social/SocialButtons';
import type { SocialSignIn } from '../social/useSocialSignIn';
import { signInEmailScreenTestIDs } from './testIDs';
import { isSocial, useLoginTypes } from './useLoginTypes';

interface EmailEntryProps {
  email: string;
  social: SocialSignIn;
  /** The address has been used with a social account. */
  onKnownMethods: (loginTypes: readonly LoginType[], email: string) => void;
}

export function EmailEntry({ email: givenEmail, social, onKnownMethods }: EmailEntryProps) {
  const navigation = useNavigation();
  const { placeholder, continueBtn, signInApple, signInGoogle, signInFacebook } = strings.signInEmailScreen;
  const form = useForm({ email: givenEmail }, { email: emailSchema });
  const findLoginTypes = useLoginTypes();
  const [isChecking, setIsChecking] = useState(false);

  async function submit() {
    Keyboard.dismiss();
    // The keyboard's submit key comes here too and doesn't heed the button's state, so a second
    // lookup is stopped here and not just by the button.
    if (isChecking || !form.check()) return;
    // The lookup and both ways onward get the same lower-case address: a typed RUNNER becomes
    // runner, while the field keeps what was typed.
    const email = form.values.email.toLowerCase();
    setIsChecking(true);
    // Without an answer, it counts as an address that has a password.
    const loginTypes = (await findLoginTypes(email)) ?? [];
    // Reset before the focus check, since that one may return early; a screen that stays mounted
    // would otherwise keep its button loading and ignore every further submit.
    setIsChecking(false);
    // The runner went back, which also ends the request.
    if (!navigation.isFocused()) return;
    // One social type is enough, even beside a password. An empty list has none, so it leads to
    // the password screen.
    if (loginTypes.some(isSocial)) onKnownMethods(loginTypes, email);
    else navigateTo(navigation, ROUTE_SIGN_IN_PASSWORD, { email });
  }

  return (
    <>
      <EmailInput
        placeholder={placeholder}
        value={form.values.email}
        onChangeText={(text) => form.change('email', text)}
        onSubmitEditing={submit}
        isInvalid={!!form.shownMessage('email')}
        errorMessage={form.shownMessage('email')}
        testID={signInEmailScreenTestIDs.emailInput}
      />
      <AppButton
        type="action"
        disabled={!form.values.email || !!social.busyKind}
        loading={isChecking}
        onPress={submit}
        trackingEvent={{ name: 'Sign In Email Continue Pressed' }}
        testID={signInEmailScreenTestIDs.continueButton}
      >
        {continueBtn}
      </AppButton>
      <OrDivider />
      <SocialButtons
        social={social}
        labels={{ Apple: signInApple, Google: signInGoogle, Facebook: signInFacebook }}
        testIDs={{
          Apple: signInEmailScreenTestIDs.signInWithAppleButton,
          Google: signInEmailScreenTestIDs.signInWithGoogleButton,
          Facebook: signInEmailScreenTestIDs.signInWithFacebookButton,
        }}
      />
    </>
  );
}
