/*
 * Keeps a newsletter tick together with the other address that may go with it, and sends both to
 * the server on request. Ticking the box opens the modal if the profile's address is of a hidden
 * type; the modal then either supplies an address or takes the tick back. subscribe doesn't look
 * at the tick, so the caller decides whether to run it.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';

import {
  type GetWelcomeToClubQuery,
  useAddUserToMailingListMutation,
  useUpdateNotificationSettingsMutation,
} from '@/api';
import { useFeatureFlags } from '@/services/flags';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { NotificationSource } from '@/text/constants/notifications';
import { getHiddenEmailType } from '@/text/words';
import { Toast } from '@/ui/Toast';

/** The tick for the mailing list. An account whose address is hidden has to name another. */
export function useEmailOptIn(profile: GetWelcomeToClubQuery['userProfile'] | undefined) {
  const { logFeatureFlagEvent } = useFeatureFlags();
  const [updateSettings] = useUpdateNotificationSettingsMutation();
  const [addToMailingList] = useAddUserToMailingListMutation();
  const [isChecked, setIsChecked] = useState(false);
  const [otherEmail, setOtherEmail] = useState<string>();
  const hiddenEmailType = getHiddenEmailType(profile?.email ?? '');

  // Tick and address change as one. Unticking or closing the modal passes no address, so the old
  // one is forgotten and the next tick asks again.
  const choose = (checked: boolean, email?: string) => {
    Keyboard.dismiss();
    setIsChecked(checked);
    setOtherEmail(email);
  };

  /** Never rejects: a newsletter must not keep anybody from their plan. */
  const subscribe = () => {
    logFeatureFlagEvent('User subscribed to email in onboarding');
    // An address named in the modal wins over the account's own.
    const email = otherEmail ?? profile?.email ?? '';
    const settings = profile?.notificationSettings;
    // The list is joined after the settings are saved, and nobody waits for it. The optimistic
    // answer needs the other settings to spread, so without a loaded profile there is none.
    return updateSettings({
      variables: { input: { emailMarketing: true, source: NotificationSource.WELCOME_SCREEN } },
      optimisticResponse: settings
        ? {
            updateNotificationSettings: {
              __typename: 'User',
              id: profile.id,
              notificationSettings: { ...settings, emailMarketing: true },
            },
          }
        : undefined,
    }).then(
      () =>
        void addToMailingList({ variables: { input: { email } } }).catch(() =>
          logger.info('Could not join the mailing list'),
        ),
      (error: unknown) => {
        // Handling the error here turns the failure into a resolved promise, so the caller's next
        // step still runs.
        logger.info('Could not turn on email marketing', error);
        Toast.show({ type: 'error', text1: strings.common.error });
      },
    );
  };

  return {
    isChecked,
    toggle: () => choose(!isChecked),
    subscribe,
    modal: {
      hiddenEmailType,
      isOpen: isChecked && !!hiddenEmailType && !otherEmail,
      onClose: () => choose(false),
      onSubmit: (email: string) => choose(true, email),
    },
  };
}
