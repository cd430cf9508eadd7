import { useApolloClient } from '@apollo/client/react';

import type { AppClient } from './AppClient';

/** The client, with the calls that refresh the plan and other queries. */
export const useAppClient = () => useApolloClient() as AppClient;
