import type { z } from 'zod';

import { activeOrder, type Order } from '../../order/orders.ts';
import { Refusal } from '../../refusal.ts';
import type { Person } from '../people.ts';

/** One thing that a test may ask of a runner: the form of the request, and how it comes true. */
export const wish = <Shape extends z.ZodType>(
  shape: Shape,
  grant: (person: Person, wanted: z.output<Shape>) => void,
) => ({
  shape,
  grant,
});

export function planOrFail({ now }: Person): Order {
  const order = activeOrder(now);
  if (!order) throw new Refusal('The runner has no plan');
  return order;
}
