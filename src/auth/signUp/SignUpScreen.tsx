import { TrackingEventType } from '@/services/analytics';
import type { SocialProvider } from '@/services/authRef';
import { isIOS } from '@/services/environment';
import { logger } from '@/services/logger';
import { strings } from '@/text';

import { FormScreen } from '../forms/FormScreen';
import { OrDivider } from '../forms/OrDivider';
import { readRefusal } from '../signIn/readRefusal';
import { SocialButtons } from '../social/SocialButtons';
import { useSocialSignIn } from '../social/useSocialSignIn';
import { SignUpForm } from './SignUpForm';
import { useEmailSignUp } from './useEmailSignUp';
import { useNewAccount } from './useNewAccount';

const signUpPressed = (kind: SocialProvider) => ({
  name: 'Sign Up',
  type: TrackingEventType.EVENT,
  properties: { signUpMethod: kind.toLowerCase() },
});

/** A new account, by e-mail or with a social one. */
export function SignUpScreen() {
  const { title, authError, authNoEmailError, alreadyExistsError, ...texts } = strings.signUpScreen;
  const goOn = useNewAccount();
  const emailSignUp = useEmailSignUp(goOn);
  const social = useSocialSignIn({
    onError(error) {
      logger.error('Error opening the social sign-up', error);
      return authError;
    },
    onSignedIn: goOn,
    onRefused(error) {
      const hasNoEmail = error?.message === 'attributes required: [email]';
      logger[hasNoEmail ? 'warn' : 'error']('The social sign-up was refused', error);
      if (hasNoEmail) return authNoEmailError;
      // Who has signed up in another way would try again in vain.
      return readRefusal(error?.message ?? '')?.method ? alreadyExistsError : authError;
    },
  });

  return (
    <FormScreen title={title}>
      <SignUpForm signUp={emailSignUp} isBlocked={!!social.busyKind} />
      <OrDivider />
      <SocialButtons
        social={social}
        labels={{
          Apple: isIOS() ? texts.signUpApple : undefined,
          Google: texts.signUpGoogle,
          Facebook: texts.signUpFacebook,
        }}
        trackingEvent={signUpPressed}
        disabled={emailSignUp.isSigningUp}
      />
    </FormScreen>
  );
}
