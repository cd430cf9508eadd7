import { type RefetchList, type ToggleWatchInput, useUpdateToggleWatchMutation } from '@/api';

type ConnectionField =
  | 'appleFitness'
  | 'appleWatch'
  | 'calendarSyncing'
  | 'corosToken'
  | 'fitbitToken'
  | 'garminPermissions'
  | 'garminToken'
  | 'googleCalendarToken'
  | 'healthConnect'
  | 'outlookCalendarToken'
  | 'stravaToken'
  | 'suuntoToken';

/** What screens show of the runner while the backend is still being asked. */
export type ShownConnections = Partial<Record<ConnectionField, unknown>>;

/**
 * Connects a service to the runner's account, or disconnects it:
 *
 *     await toggle({ watch: Watch.Coros, enable: false }, { corosToken: null });
 *
 * A failure brings back what was shown before.
 */
export function useToggleWatch(userId: string | undefined) {
  const [toggleWatch, { loading, reset, data }] = useUpdateToggleWatchMutation();

  const toggle = (input: ToggleWatchInput, shown: ShownConnections = {}, refetchQueries?: RefetchList) => {
    reset();
    const fields = Object.fromEntries(Object.entries(shown).map(([field, value]) => [field, () => value]));
    return toggleWatch({
      variables: { input },
      // The answer holds every connection, and only these are known to change.
      optimisticResponse: { toggleWatch: null },
      update: (cache, answer) => {
        if (answer.data?.toggleWatch) return;
        cache.modify({ id: cache.identify({ __typename: 'User', id: userId ?? '' }), fields });
      },
      refetchQueries,
    });
  };

  return { toggle, loading, answer: data?.toggleWatch };
}
