/*
 * Offers the ways into an account that its login types name: the password form, social buttons or
 * both, and a button for leaving to another account. The password sign-in is created here and not
 * in the form, so that a running attempt can disable that button as well. In the other direction,
 * a busy social sign-in blocks the password form.
 */
import type { RefObject } from 'react';
import type { TextInputInstance } from 'react-native';

import { LoginType } from '@/api/enums';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';

import { EmailInput } from '../forms/EmailInput';
import { OrDivider } from '../forms/OrDivider';
import { SocialButtons } from '../social/SocialButtons';
import type { SocialSignIn } from '../social/useSocialSignIn';
import { PasswordForm } from './PasswordForm';
import { usePasswordSignIn } from './usePasswordSignIn';

interface SignInMethodsProps {
  loginTypes: readonly LoginType[];
  /** Empty when the service refused a social account without naming its address. */
  rememberedEmail: string;
  social: SocialSignIn;
  /**
   * Passed through to the password form; without a password among the types, no field is there to
   * fill it.
   */
  passwordInput: RefObject<TextInputInstance | null>;
  onLeave: () => void;
}

// Read out here: within a component, a name that begins with "use" counts as a hook.
const anotherAccountLabel = strings.signInEmailScreen.useAnotherAccount;

/** Exactly the ways in which this account has been used. */
export function SignInMethods({ loginTypes, rememberedEmail, social, passwordInput, onLeave }: SignInMethodsProps) {
  const texts = strings.signInEmailScreen;
  // Called even when the account has no password, because a hook must run on every render.
  const signIn = usePasswordSignIn(strings.signInPasswordScreen.authEmailPasswordError);
  const has = (type: LoginType) => loginTypes.includes(type);
  const hasPassword = has(LoginType.Email);
  // An undefined label marks a method that the account hasn't used. For Email and Google, `Google`
  // alone has a label; the divider reads the same labels and appears, since there is a password
  // and at least one social method. For Google alone there is no divider.
  const labels = {
    Apple: has(LoginType.Apple) ? texts.continueWithApple : undefined,
    Google: has(LoginType.Google) ? texts.continueWithGoogle : undefined,
    Facebook: has(LoginType.Facebook) ? texts.continueWithFacebook : undefined,
  };

  return (
    <>
      <AppText type="bodySm">{texts.signInIncorrectAuthTypeDescription(loginTypes)}</AppText>
      {hasPassword && (
        <PasswordForm
          rememberedEmail={rememberedEmail}
          signIn={signIn}
          passwordInput={passwordInput}
          isBlocked={!!social.busyKind}
        />
      )}
      {!hasPassword && !!rememberedEmail && (
        <EmailInput placeholder={texts.placeholder} value={rememberedEmail} editable={false} />
      )}
      {hasPassword && Object.values(labels).some(Boolean) && <OrDivider />}
      <SocialButtons social={social} labels={labels} />
      <AppButton type="text" disabled={signIn.isSigningIn} onPress={onLeave}>
        {anotherAccountLabel}
      </AppButton>
    </>
  );
}
