export * from './accessors';
export type * from './forms';
export * from './keys';
