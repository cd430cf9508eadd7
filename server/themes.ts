import type { RunnerContext } from './context.ts';

/** Resolvers by type and field, as the schema names them. */
export type Resolvers = Record<string, Record<string, unknown>>;

export interface Theme {
  resolvers: Resolvers;
  /** Writes this theme's share of the ready-made accounts. */
  fill?(context: RunnerContext): void;
}

export const themes: Theme[] = [];
