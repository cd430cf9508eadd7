import { BLECommandType } from './protocol';

/** Asks `isWanted` before each write; resolves whether the command was carried out, and never rejects. */
type Work = (isWanted: () => boolean) => Promise<boolean>;

const SETTINGS: readonly BLECommandType[] = [BLECommandType.SPEED, BLECommandType.INCLINE];

interface Job {
  type: BLECommandType;
  work: Work;
  isWanted: boolean;
  resolve(isDone: boolean | Promise<boolean>): void;
}

/** A machine takes one command at a time, and the belt must end up as it was told last. */
export function createCommandQueue() {
  let waiting: Job[] = [];
  let running: Job | undefined;

  async function runNext() {
    if (running) return;
    const job = (running = waiting.shift());
    if (!job) return;
    job.resolve(await job.work(() => job.isWanted));
    running = undefined;
    void runNext();
  }

  function takeOut(isMeant: (job: Job) => boolean) {
    const taken = waiting.filter(isMeant);
    waiting = waiting.filter((job) => !isMeant(job));
    return taken;
  }

  /** Nothing that could move belt or deck is written any more, not even as a repeat. */
  function dropAllButStop() {
    const moves = ({ type }: Job) => type !== BLECommandType.STOP;
    if (running && moves(running)) running.isWanted = false;
    takeOut(moves).forEach((job) => job.resolve(false));
  }

  return {
    dropAllButStop,

    add(type: BLECommandType, work: Work): Promise<boolean> {
      if (type === BLECommandType.STOP) dropAllButStop();
      // A newer command replaces one of its kind that isn't written yet: a pause must not queue behind ten taps on "faster".
      const replaced = takeOut((job) => job.type === type);
      if (running?.type === type && SETTINGS.includes(type)) running.isWanted = false;
      const outcome = new Promise<boolean>((resolve) => waiting.push({ type, work, isWanted: true, resolve }));
      replaced.forEach((job) => job.resolve(outcome));
      void runNext();
      return outcome;
    },
  };
}
