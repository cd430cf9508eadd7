/** A busy machine may be long in getting there. */
const LONGEST_WAIT_MS = 90_000;

/** Asks again until it is so: for what no element tells, such as a place on the screen or what the server holds. */
export async function until(isSo: () => Promise<boolean>): Promise<void> {
  const limit = Date.now() + LONGEST_WAIT_MS;
  while (!(await isSo())) {
    if (Date.now() > limit) throw new Error(`Never true: ${isSo}`);
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
}
