import { bluetooth, type Bytes } from '@/platform/bluetooth';
import { clock } from '@/platform/clock';

import { getResponseFromData, ofMachine, OpCode, REQUEST_CONTROL_COMMAND, ResultCode } from './protocol';

const CONTROL_POINT = ofMachine('FITNESS_MACHINE_CONTROL_POINT');
const CONFIRM_LIMIT_MS = 5000;
const ANSWER_LIMIT_MS = 2000;

export class Refusal extends Error {
  readonly result: number;

  constructor(result: number) {
    super(`The machine refused with result code ${result}`);
    this.result = result;
  }
}

export class NoAnswer extends Error {
  override message = 'The machine did not answer';
}

/** Writes commands to one machine and waits for its answers. It takes one command at a time. */
export function createControlPoint(id: string) {
  /** Some machines never answer. After one wait in vain their confirmation of the write is all that counts. */
  let answers: 'yes' | 'no' | 'perhaps' = 'no';
  let awaited: { opCode: number | undefined; resolve(result: number): void } | undefined;
  let deadline: { at: number; giveUp(): void; fail(error: Error): void } | undefined;

  /** Null when the time is up. */
  function within<T>(ms: number, work: Promise<T>): Promise<T | null> {
    let timer: number;
    return new Promise<T | null>((resolve, reject) => {
      deadline = { at: clock.now() + ms, giveUp: () => resolve(null), fail: reject };
      timer = clock.setTimeout(deadline.giveUp, ms);
      work.then(resolve, reject);
    }).finally(() => clock.clearTimeout(timer));
  }

  async function exchange(command: Bytes): Promise<number> {
    const answer = new Promise<number>((resolve) => (awaited = { opCode: command[0], resolve }));
    if ((await within(CONFIRM_LIMIT_MS, bluetooth.write(id, CONTROL_POINT, command))) === null)
      throw new Error('The write was not confirmed');
    const result = answers === 'no' ? null : await within(ANSWER_LIMIT_MS, answer);
    if (answers === 'perhaps') answers = 'no';
    // From a machine that does answer, silence is not enough to take the belt for stopped.
    if (result === null && answers === 'yes' && command[0] === OpCode.STOP) throw new NoAnswer();
    return result ?? ResultCode.SUCCESS;
  }

  return {
    async listen() {
      await bluetooth.monitor(id, CONTROL_POINT, (value) => {
        const response = getResponseFromData(value);
        if (!response) return;
        answers = 'yes';
        if (response.opCode === awaited?.opCode) awaited.resolve(response.result);
      });
      if (answers === 'no') answers = 'perhaps';
    },

    within,

    /** False when it wasn't wanted any more by the time it could be written. Rejects when it fails or is refused. */
    async request(command: Bytes, isWanted: () => boolean): Promise<boolean> {
      if (!isWanted()) return false;
      let result = await exchange(command);
      if (result === ResultCode.CONTROL_NOT_PERMITTED) {
        if (!isWanted()) return false;
        await exchange(REQUEST_CONTROL_COMMAND);
        if (!isWanted()) return false;
        result = await exchange(command);
      }
      if (result !== ResultCode.SUCCESS) throw new Refusal(result);
      return true;
    },

    /** Behind other apps Android's timers rest, but the machine's reports still come. */
    checkDeadline() {
      if (deadline && clock.now() >= deadline.at) deadline.giveUp();
    },

    close: () => deadline?.fail(new Error('The link has ended')),
  };
}
