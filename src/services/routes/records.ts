/** Stands for a big record among a route's parameters; finds the record again after a restart. */
export type RecordKey<T = unknown> = string & { readonly __record?: T };
