import { useNavigation } from '@react-navigation/native';

import type { ToggleWatchInput, Watch } from '@/api';
import { logger } from '@/services/logger';
import { logConnectWatchEvent } from '@/services/tracking';

import { useToggleWatch } from './useToggleWatch';

/** An account elsewhere that the runner opens to the app on a page of its own. */
export interface OAuthService {
  watch: Watch;
  /** As the log has it. */
  name: string;
  /** Of the runner's record; there while the service is connected. */
  tokenField:
    'corosToken' | 'fitbitToken' | 'googleCalendarToken' | 'outlookCalendarToken' | 'stravaToken' | 'suuntoToken';
  /**
   * Shows that page, if it is still wanted once it can be shown, and gives what the backend needs; nothing when too little
   * was allowed. None of it may be logged.
   */
  authorise(isWanted: () => boolean): Promise<Partial<ToggleWatchInput> | null>;
}

/**
 * "cancelled": the runner closed the page. "refused": no authorisation came of it. "lacksScopes": something was left out.
 * "unsaved": the backend didn't take it.
 */
export type ConnectOutcome = 'connected' | 'cancelled' | 'refused' | 'lacksScopes' | 'unsaved';

const PENDING_TOKEN = { __typename: 'ServiceToken', accessToken: 'pending' };

interface Account {
  id?: string;
  isConnected: boolean;
}

/** Connects a service through its own page, or connects it anew. Never fails. */
export function useConnectService({ watch, name, tokenField, authorise }: OAuthService, { id, isConnected }: Account) {
  const navigation = useNavigation();
  const { toggle, answer } = useToggleWatch(id);

  async function connect(): Promise<ConnectOutcome> {
    let input: Partial<ToggleWatchInput> | null;
    try {
      input = await authorise(navigation.isFocused);
    } catch (error) {
      if (String(error).includes('error -3')) return 'cancelled';
      logger.error(`${name} oauth2 failed`, error);
      return 'refused';
    }
    logger.info(`${name} oauth response`);
    if (!input) return 'lacksScopes';

    logger.info(`Updating ${name} tokens in Users DB`);
    try {
      await toggle({ ...input, watch, enable: true }, { [tokenField]: PENDING_TOKEN });
    } catch (error) {
      logger.error(`Unable to update ${name} tokens to DB`, error);
      return 'unsaved';
    }
    if (!isConnected) void logConnectWatchEvent(watch);
    return 'connected';
  }

  return { connect, answer };
}
