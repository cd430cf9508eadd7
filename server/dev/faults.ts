import { randomUUID } from 'node:crypto';

import { z } from 'zod';

import { between } from '../input.ts';
import { type Row, type Store, table } from '../store.ts';

/** Spoils the next answers to an operation or an address, for one account or for all. */
export const faultShape = z
  .strictObject({
    /** A GraphQL or identity operation. */
    operation: z.string(),
    /** What follows the world's name in an address, as "rodWorkoutUpload". */
    path: z.string(),
    /** An e-mail address, or the part of it before "@example.com". */
    account: z.string(),
    times: z.number().min(1),
    /** Do the work first, then spoil the answer. */
    after: z.boolean(),

    /** Milliseconds to wait before the answer. */
    delay: between(0, 1e9),
    /** Answer with this HTTP status. */
    status: between(200, 599).int(),
    /** Answer with this error; identity operations take "Name: message". */
    error: z.string(),
    /** Answer with this member of the result's union, as "UpdateOrderEditLimit". */
    refusal: z.string(),
    /** Break the connection. */
    drop: z.boolean(),
  })
  .partial()
  .refine(({ operation, path }) => operation || path, 'A fault needs an operation or a path');

export type Fault = z.infer<typeof faultShape>;

const faults = table<Row & Fault>('dev_faults');

export function addFault(store: Store, fault: Fault) {
  faults({ store }).put({ times: 1, ...fault, id: randomUUID() });
}

export const hasFaults = (store: Store) => faults({ store }).all().length > 0;

export function clearFaults(store: Store) {
  for (const { id } of faults({ store }).all()) faults({ store }).remove(id);
}

export function takeFault(store: Store, call: { operation?: string; path: string; email?: string }): Fault | undefined {
  const isMeant = ({ operation, path, account }: Fault) =>
    (operation ? operation === call.operation : path?.replace(/\/$/, '') === call.path) &&
    (!account || account === call.email || `${account}@example.com` === call.email);
  const fault = faults({ store }).all().find(isMeant);
  if (!fault) return undefined;
  const left = (fault.times ?? 1) - 1;
  if (left > 0) faults({ store }).change(fault.id, { times: left });
  else faults({ store }).remove(fault.id);
  return fault;
}
