import { LoginType } from '@/api/enums';

/** What the account must be signed in with first, by the reason that the identity service gives. */
const METHODS = {
  SIGN_IN_WITH_EMAIL_PASS_FIRST: LoginType.Email,
  SIGN_IN_WITH_GOOGLE_FIRST: LoginType.Google,
  SIGN_IN_WITH_FACEBOOK_FIRST: LoginType.Facebook,
  SIGN_IN_WITH_APPLE_FIRST: LoginType.Apple,
};

export interface SocialRefusal {
  method?: LoginType;
  email?: string;
}

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** The way in that a refused social sign-in points to; nothing when it was refused for another reason. */
export function readRefusal(message: string): SocialRefusal | undefined {
  if (!message.includes('PreSignUp') || !message.includes('SIGN_IN') || message.includes('SIGN_IN_FAILED')) {
    return undefined;
  }
  const reason = (Object.keys(METHODS) as (keyof typeof METHODS)[]).find((each) => message.includes(each));
  // The address ends with the sentence.
  const email = /EMAIL=(.+)\./s.exec(decode(message))?.[1];
  return { method: reason && METHODS[reason], email };
}
