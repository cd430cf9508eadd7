import { z } from 'zod';

import { connect, disconnect, type Service, SERVICES } from '../../service/connections.ts';
import { wish } from './wish.ts';

/** Each service is connected (true, or the list of what it allows), taken off (false) or left as it is. */
export const connections = wish(
  z.partialRecord(z.enum(SERVICES), z.union([z.boolean(), z.array(z.string())])),
  ({ on, now }, wanted) => {
    for (const [service, state] of Object.entries(wanted) as [Service, boolean | string[]][]) {
      if (state) connect(on(-14), service, state === true ? undefined : state);
      else disconnect(now, service);
    }
  },
);
