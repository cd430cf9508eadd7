export const isObject = (value: unknown): value is Record<PropertyKey, unknown> =>
  (typeof value === 'object' && value !== null) || typeof value === 'function';

export const isUndefined = (value: unknown): value is undefined => value === undefined;
export const isNull = (value: unknown): value is null => value === null;
export const isNullOrUndefined = (value: unknown): value is null | undefined => value == null;

/** The opposite of a type test, which narrows the rest: `list.filter(not(isNull))`. */
export const not =
  <U>(test: (value: unknown) => value is U) =>
  <T>(value: T): value is Exclude<T, U> =>
    !test(value);

export const isNotUndefined = not(isUndefined);
export const isNotNull = not(isNull);
export const isNotUndefinedOrNull = not(isNullOrUndefined);
