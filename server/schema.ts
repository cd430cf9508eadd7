import type { Resolvers as SchemaResolvers } from '../src/api/generated/resolvers.ts';
import type { Profile } from './account/profiles.ts';
import type { Activity } from './activity/activities.ts';
import type { RunnerContext } from './context.ts';
import type { Order } from './order/orders.ts';

/** The stored rows that stand behind types of the schema; all other objects are worked out as the schema has them. */
export interface Rows {
  User: Profile;
  Order: Order;
  Activity: Activity;
}

export type Resolvers = SchemaResolvers<RunnerContext, Rows>;
