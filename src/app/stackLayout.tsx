/** Phones present their modal screens themselves. */
export const stackLayout = undefined;
