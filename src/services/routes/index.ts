export { isInsecureStackRoute } from './isInsecureStackRoute';
export * from './names';
export type * from './screens';
export { findRecord, keepRecord, type RecordKey } from './records';
