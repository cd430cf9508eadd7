/** What was asked for doesn't exist or isn't the runner's. The caller gets the message; the log stays quiet. */
export class Refusal extends Error {
  readonly status: number;

  constructor(message: string, status = 400) {
    super(message);
    this.status = status;
  }
}
