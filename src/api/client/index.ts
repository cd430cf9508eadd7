import { useEffect, useState } from 'react';

import { createAppClient } from './createAppClient';

/** The one client of a run, for every runner who signs in during it. Called by the root component alone. */
export function useAppGraphQLClient(tellOfNewPlan?: () => void) {
  const [{ client, clearCache, start }] = useState(() => createAppClient(tellOfNewPlan));
  useEffect(() => start(), [start]);
  return { client, clearCache };
}
