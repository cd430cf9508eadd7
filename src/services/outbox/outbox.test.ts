import { setImmediate } from 'node:timers/promises';

import type { AppClient } from '@/api';
import type { ChangedObject } from '@/api/cache';
import type { Clock } from '@/platform/clock';
import type { SimulatedDevice } from '@/platform/simulator';

import type * as Store from '../store';
import type * as Outbox from '.';

// All navigators would come with it, at each start of the app, and the API's client with the second.
jest.mock('../unsavedWork', () => ({ sessionEnd: {}, signInAgain: () => false }));
jest.mock('../isTraining', () => ({ isTraining: () => false }));
jest.mock('../isUnanswered', () => ({ isUnanswered: ({ message }: Error) => message !== 'Refused' }));

interface App {
  outbox: typeof Outbox;
  store: typeof Store;
  clock: Clock;
  device: SimulatedDevice;
}

/** The app is killed and launched again: only the store stays. What was under way never hears of the time that passes now. */
function launch(kept: string): App {
  let app!: App;
  jest.isolateModules(() => {
    app = {
      outbox: require('.'),
      store: require('../store'),
      clock: require('@/platform/clock').clock,
      device: require('@/platform/simulator').simulatedDevice,
    };
  });
  app.device.clock.stop();
  app.store.MkkvStorage.set('OUTBOX', kept);
  return app;
}

function dice(seed: number) {
  let state = seed * 7919;
  return <T>(...of: readonly T[]): T => of[(state = (state * 48271) % 2147483647) % of.length]!;
}

const MINUTE = 60_000;
const RUNNERS = ['Ann', 'Ben'];
const FIELDS = { note: ['text'], settings: ['pace', 'sound'] };

/** By their fields. Each value is the number of the change that made it so. */
type Values = Record<string, number>;

const NO_ANSWER = new TypeError('Network request failed');
const PASSING = new Error('Execution timed out');
const GONE = new Error('This note is gone');

const OUTCOMES = ['taken', 'taken without an answer', 'lost', 'refused for now'];
const OF_LATER_VERSION = { kind: 'later', about: '', owner: 'Ann', payload: {}, since: 0 };

/** Two runners change things on one phone, and whatever can go wrong does. In the end, all is well again. */
test.each(Array.from({ length: 40 }, (_, index) => index + 1))('nothing is lost: seed %i', async (seed) => {
  const pick = dice(seed);
  const changes: { runner: string; field: string; timesTold: number }[] = [];
  const server: Record<string, Values> = { Ann: {}, Ben: {} };
  const strays: string[] = [];
  const withoutNote = new Set<string>();
  let outcomes = OUTCOMES;
  let requests = 0;
  let app = launch(JSON.stringify([OF_LATER_VERSION]));
  let end = () => {};

  const runner = () => app.store.getStringFromMkkvStorage('USER_ID')!;
  const wait = (ms: number) => new Promise<void>((resolve) => app.clock.setTimeout(resolve, ms));

  async function pass(ms: number) {
    for (let left = ms; left >= 0; left -= 5000) {
      app.device.clock.advance(Math.min(left, 5000));
      await setImmediate();
    }
  }

  function reach(whom: string, values: Values) {
    const others = Object.values(values).filter((change) => changes[change]!.runner !== whom);
    strays.push(...others.map((change) => `${change} has reached ${whom}`));
  }

  function tell(values: Values) {
    reach(runner(), values);
    for (const change of Object.values(values)) changes[change]!.timesTold++;
  }

  const kind: Outbox.Kind<Values, void> = {
    name: 'entry',
    join: (earlier, later) => ({ ...earlier, ...later }),
    async send(_, values, amend) {
      requests++;
      const account = runner();
      const outcome = pick(...outcomes);
      const isGone = 'text' in values && withoutNote.has(account);
      if (outcome.startsWith('taken') && !isGone) {
        reach(account, values);
        Object.assign(server[account]!, values);
      }
      await wait(pick(100, 3000, 15_000, MINUTE));
      // What has joined it meanwhile stays.
      amend({});
      if (outcome === 'refused for now') throw PASSING;
      if (outcome !== 'taken') throw NO_ANSWER;
      if (isGone) throw GONE;
    },
    async isRefused(error, { isThere }) {
      await wait(pick(0, 0, 2000));
      return error === GONE || (isThere && error === PASSING);
    },
    tellRefused: tell,
  };
  const client = { cache: { change: () => [], complete() {} } } as unknown as AppClient;

  function signIn(name: string) {
    end();
    app.store.setStringToMkkvStorage('USER_ID', name);
    end = app.outbox.start(client, { entry: async () => kind } as unknown as Outbox.Kinds);
  }

  async function change() {
    const about = pick('note', 'settings') as keyof typeof FIELDS;
    const field = pick(...FIELDS[about]);
    const values = { [field]: changes.push({ runner: runner(), field, timesTold: 0 }) - 1 };
    await app.outbox.add(client, kind, about, values).catch(() => tell(values));
  }

  const events = [
    () => void change(),
    () => void change(),
    () => void [change(), change()],
    () => pass(pick(10_000, 30_000, 10 * MINUTE)),
    () => app.device.clock.set(app.clock.now() - pick(MINUTE, 60 * MINUTE)),
    () => signIn(pick(...RUNNERS)),
    () => void (pick(1, 2, 3) === 1 && withoutNote.add(runner())),
    function loseSignal() {
      app.device.network.set({ state: 'offline' });
      app.device.network.set({ state: 'online' });
    },
    function killApp() {
      const name = runner();
      app = launch(app.store.MkkvStorage.getString('OUTBOX')!);
      end = () => {};
      signIn(name);
    },
    async function fillPhone() {
      const { MkkvStorage } = app.store;
      const { set } = MkkvStorage;
      MkkvStorage.set = (key, value) => {
        if (String(value).length > MkkvStorage.getString(key)!.length) throw new Error('No space left');
        set(key, value);
      };
      // It is on the screen only, so its runner waits for the answer.
      outcomes = ['taken', 'refused for now'];
      let isOver = false;
      void change().then(() => (isOver = true));
      while (!isOver) await pass(5000);
      outcomes = OUTCOMES;
      MkkvStorage.set = set;
    },
  ];

  signIn('Ann');
  for (let event = 0; event < 40; event++) {
    await pick(...events)();
    await pass(pick(0, 0, 5000));
  }

  outcomes = ['taken'];
  await pass(15 * MINUTE);
  expect(app.outbox.waiting('entry')).toEqual([]);
  for (const name of RUNNERS) {
    signIn(name);
    await pass(5 * MINUTE);
  }
  const waits = app.store.getObjectFromMkkvStorage('OUTBOX');

  /** The last change of each field that wasn't refused. Of a deleted note, its runner has heard. */
  const wanted = (name: string) =>
    Object.values(FIELDS).flatMap((fields) =>
      fields.map((field) => {
        const own = [...changes.keys()].filter(
          (each) => changes[each]!.runner === name && changes[each]!.field === field,
        );
        const isTold = field === 'text' && withoutNote.has(name) && changes[own.at(-1)!]?.timesTold;
        return [field, isTold ? server[name]![field] : own.findLast((each) => !changes[each]!.timesTold)];
      }),
    );
  expect({ server, strays, waits, toldTwice: changes.filter(({ timesTold }) => timesTold > 1) }).toEqual({
    server: Object.fromEntries(RUNNERS.map((name) => [name, Object.fromEntries(wanted(name))])),
    strays: [],
    waits: [OF_LATER_VERSION],
    toldTwice: [],
  });

  // Once it has ended, it leaves the server alone.
  end();
  outcomes = ['lost'];
  requests = 0;
  void change();
  await pass(2 * MINUTE);
  expect(requests).toBe(1);
});

test('what the server has refused for a day is given up, once its runner can read of it', async () => {
  const { outbox, store, clock, device } = launch('[]');
  store.setStringToMkkvStorage('USER_ID', 'Ann');
  const told: object[] = [];
  const shown = { note: 'Calm' };
  const cache = {
    change: (objects: ChangedObject[]) => [['day', { ...shown }], cache.complete(objects)].slice(0, 1),
    complete: (objects: ChangedObject[]) => objects.forEach(([, fields]) => Object.assign(shown, fields)),
  };
  const kind: Outbox.Kind = {
    name: 'workoutNote',
    send: () => Promise.reject(outcome),
    show: (note) => [['day', { ...note }]],
    isRefused: () => false,
    tellRefused: (payload) => told.push(payload),
  };
  const client = { cache } as unknown as AppClient;
  const end = outbox.start(client, { workoutNote: async () => kind } as unknown as Outbox.Kinds);
  async function tryAfter(hours: number) {
    device.clock.set(clock.now() + hours * 60 * MINUTE);
    await outbox.flush();
    return [outbox.waiting().length, told.length];
  }

  let outcome: Error = NO_ANSWER;
  await outbox.add(client, kind, 'day', { note: 'Wind' });
  await outbox.add(client, kind, 'day', { note: 'Windy' });
  expect(await tryAfter(48)).toEqual([1, 0]);
  outcome = new Error('Refused');
  expect(await tryAfter(1)).toEqual([1, 0]);
  expect(await tryAfter(23)).toEqual([1, 0]);
  device.system.set({ appState: 'background' });
  expect(await tryAfter(1)).toEqual([1, 0]);
  expect(shown).toEqual({ note: 'Windy' });
  device.system.set({ appState: 'active' });
  expect(await tryAfter(0)).toEqual([0, 1]);
  expect([told, shown]).toEqual([[{ note: 'Windy' }], { note: 'Calm' }]);
  end();
});
