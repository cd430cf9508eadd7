export { isInsecureStackRoute } from './isInsecureStackRoute';
export * from './names';
export type * from './params';
export { findRecord, keepRecord, type RecordKey } from './records';
export type * from './stacks';
