export * from './accessors';
export * from './backups';
export type * from './forms';
export * from './keys';
export * from './records';
export * from './signOut';
