import { useBlockUserMutation } from '@/api';
import { logger } from '@/services/logger';
import { community } from '@/text/table/community';
import { Toast } from '@/ui/Toast';

import { expectDone } from './expectDone';

/** Tells whether it has worked, after saying so to the runner if it hasn't. */
export function useBlockUser(userId: string | undefined) {
  const [blockUser, { loading: isLoading }] = useBlockUserMutation();
  const block = (): Promise<boolean> =>
    blockUser({ variables: { userId: userId ?? '' } })
      .then(({ data }) => expectDone(data?.blockUser))
      .then(
        () => true,
        (error: unknown) => {
          logger.error('Error blocking user', error);
          Toast.show({ type: 'error', text1: community.content.menu.blockUser.error });
          return false;
        },
      );
  return { block, isLoading };
}
