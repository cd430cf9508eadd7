/** The server may answer that it has not done something: that is a failure like any other. */
export function expectDone(isDone: boolean | null | undefined): void {
  if (!isDone) throw new Error('The server has not done it');
}
