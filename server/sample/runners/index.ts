import type { Runner } from '../people.ts';
import { ana } from './ana.ts';
import { history } from './history.ts';
import { friend, partner } from './invitations.ts';
import {
  away,
  busy,
  classic,
  couch,
  done,
  hills,
  indoors,
  limited,
  miles,
  newcomer,
  soon,
  tenk,
} from './shortStories.ts';
import { social } from './social.ts';
import { varied } from './varied.ts';
import { late, veteran } from './veteran.ts';

/** The accounts that every world has, by name. A state that only some tests need is better made by a wish. */
export const RUNNERS = {
  ana,
  new: newcomer,
  miles,
  done,
  tenk,
  busy,
  couch,
  away,
  history,
  classic,
  indoors,
  limited,
  soon,
  hills,
  varied,
  friend,
  partner,
  veteran,
  late,
  social,
  coach: { shows: 'a coach, who pins, likes and replies' },
} satisfies Record<string, Runner>;

export type RunnerName = keyof typeof RUNNERS;

export const RUNNER_NAMES = Object.keys(RUNNERS) as RunnerName[];
