import { z } from 'zod';

import { ACTIVITY_KINDS, type ActivityKind } from '../activityKinds.ts';
import { wish } from './wish.ts';

const KINDS = Object.keys(ACTIVITY_KINDS) as ActivityKind[];

/** Adds an activity of each named kind, such as ["fourHours"]. The runner "varied" has most of them. */
export const activityKinds = wish(z.array(z.enum(KINDS)).max(KINDS.length), (person, kinds) => {
  for (const kind of kinds) ACTIVITY_KINDS[kind](person);
});
