import type { TrackingEvent } from '@/services/analytics';
import type { SocialProvider } from '@/services/authRef';
import { AlertText } from '@/ui/AlertText';

import { SocialLoginButton } from './SocialLoginButton';
import type { SocialSignIn } from './useSocialSignIn';

const KINDS = ['Apple', 'Google', 'Facebook'] as const;
const LOOK = { Apple: 'apple', Google: 'google', Facebook: 'facebook' } as const;

interface SocialButtonsProps {
  social: SocialSignIn;
  /** Kinds without a label have no button. */
  labels: Partial<Record<SocialProvider, string>>;
  /** Of signing in unless given. */
  trackingEvent?: (kind: SocialProvider) => TrackingEvent;
  disabled?: boolean;
  testIDs?: Record<SocialProvider, string>;
}

const signInPressed = (kind: SocialProvider) => ({ name: `Sign In With ${kind} Pressed` });

export function SocialButtons({
  social,
  labels,
  trackingEvent = signInPressed,
  disabled,
  testIDs,
}: SocialButtonsProps) {
  const { busyKind, error, press } = social;
  const kinds = KINDS.filter((kind) => labels[kind]);
  return (
    <>
      {error && <AlertText type="bodySm">{error}</AlertText>}
      {kinds.map((kind) => (
        <SocialLoginButton
          key={kind}
          type={LOOK[kind]}
          loading={busyKind === kind}
          disabled={!!busyKind || disabled}
          onPress={() => press(kind)}
          trackingEvent={trackingEvent(kind)}
          testID={testIDs?.[kind]}
        >
          {labels[kind]!}
        </SocialLoginButton>
      ))}
    </>
  );
}
