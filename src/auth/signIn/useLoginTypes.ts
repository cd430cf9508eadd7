import { useCheckEmailAddressLazyQuery } from '@/api';
import { LoginType } from '@/api/enums';
import { logger } from '@/services/logger';

const SOCIAL: readonly LoginType[] = [LoginType.Google, LoginType.Apple, LoginType.Facebook];

export const isSocial = (type: LoginType) => SOCIAL.includes(type);

/** Asks how an address has signed in before; undefined without an answer. */
export function useLoginTypes() {
  const [checkEmailAddress] = useCheckEmailAddressLazyQuery({ fetchPolicy: 'no-cache' });
  return async (email: string): Promise<readonly LoginType[] | undefined> => {
    const answer = await checkEmailAddress({ variables: { email } }).catch((error: unknown) =>
      logger.error('Error checking email address on Sign In', error),
    );
    if (!answer) return undefined;
    return (answer.data?.checkEmailAddress ?? []).filter((type) => type != null);
  };
}
