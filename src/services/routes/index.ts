export * from './names';
export type * from './params';
export type { RecordKey } from './records';
