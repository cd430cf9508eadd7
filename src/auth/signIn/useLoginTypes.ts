import { useCheckEmailAddressLazyQuery } from '@/api';
import { LoginType } from '@/api/enums';
import { logger } from '@/services/logger';

const SOCIAL: readonly LoginType[] = [LoginType.Google, LoginType.Apple, LoginType.Facebook];

export const isSocial = (type: LoginType) => SOCIAL.includes(type);

/** Asks how an address has signed in before. Without an answer it counts as one that has a password. */
export function useLoginTypes() {
  const [checkEmailAddress] = useCheckEmailAddressLazyQuery({ fetchPolicy: 'no-cache' });
  return async (email: string): Promise<readonly LoginType[]> => {
    const answer = await checkEmailAddress({ variables: { email } }).catch((error: unknown) =>
      logger.error('Error checking email address on Sign In', error),
    );
    return (answer?.data?.checkEmailAddress ?? []).filter((type) => type != null);
  };
}
