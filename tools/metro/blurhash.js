/** No picture of the app is a hash, so none needs decoding. */
export const useBlurhash = () => [null, false];
