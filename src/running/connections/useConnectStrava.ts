import { strings } from '@/text';
import { Toast } from '@/ui/Toast';

import { STRAVA } from './strava';
import { type ConnectOutcome, useConnectService } from './useConnectService';

/** For a card among others: the runner is told here of what has failed. Never fails. */
export function useConnectStrava(userId: string | undefined): () => Promise<ConnectOutcome> {
  const { connect } = useConnectService(STRAVA, { id: userId, isConnected: false });
  return async () => {
    const outcome = await connect();
    if (outcome === 'refused' || outcome === 'unsaved') {
      Toast.hide();
      const text1 = outcome === 'unsaved' ? strings.connectedApps.stravaError : strings.common.error;
      Toast.show({ type: 'error', text1 });
    }
    return outcome;
  };
}
