const { fetch: ask } = globalThis;

/**
 * Browsers fail with a `TypeError` when no answer comes, the phones' `fetch` with an error of its own. The identity
 * service's library knows a lost connection by the former: it tries again, and says so in the end.
 */
globalThis.fetch = async (address, options) => {
  try {
    return await ask(address, options);
  } catch (error) {
    throw options?.signal?.aborted ? error : new TypeError('Network request failed', { cause: error });
  }
};
