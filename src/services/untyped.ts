/**
 * Stand for the real type of a route's parameter or a stored value until its screen or owner is built. Nothing can be read
 * from an `Untyped`: put the real type in its place instead of casting.
 */
export type Untyped = object;

/** The same for a text that is really one of a few. */
export type UntypedText = string;
