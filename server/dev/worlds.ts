import { randomUUID } from 'node:crypto';
import { copyFileSync, existsSync, mkdirSync, readdirSync, renameSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';

import { type CalendarDay, dayOf, startOfDay } from '../../src/services/calendarDay.ts';
import type { Context } from '../context.ts';
import { createTokens, type KeyPair, loadKeys, type Tokens } from '../identity/tokens.ts';
import { readSettings } from '../settings.ts';
import { type Row, Store, table } from '../store.ts';
import { keepPeople } from './keepPeople.ts';
import { type ClockSetting, readClock, writeClock } from './clock.ts';

const DAY = 86_400_000;

/** The day whose ready-made accounts a world has. */
const days = table<Row & { day: CalendarDay }>('dev_day');

/** One copy of everything: accounts, community, clock and faults, in a file of its own. */
export interface World {
  name: string;
  store: Store;
  tokens: Tokens;
  /** What rules and resolvers get to see of this world. */
  context(address: string): Context;
  setClock(setting: ClockSetting): number;
}

export class Worlds {
  readonly #folder: string;
  readonly #keys: KeyPair;
  readonly #open = new Map<string, World>();
  /** Writes the ready-made accounts into an empty world whose time has been set. */
  readonly #fill: (context: Context) => void;

  constructor(folder: string, fill: (context: Context) => void) {
    this.#folder = folder;
    this.#fill = fill;
    mkdirSync(folder, { recursive: true });
    this.#keys = loadKeys(join(folder, 'keys.json'));
    this.#removeForgotten();
  }

  get(name: string): World | undefined {
    return this.#open.get(name) ?? (existsSync(this.#file(name)) ? this.#start(name) : undefined);
  }

  /** A new world as it is at a moment; worlds of the same day are copies of one template. */
  create(now = Date.now(), name = `t${randomUUID().slice(0, 8)}`): World {
    const day = dayOf(now);
    const template = `template-${day}`;
    if (!existsSync(this.#file(template))) this.#makeTemplate(template, day);
    copyFileSync(this.#file(template), this.#file(name));
    const world = this.#start(name);
    world.setClock({ set: now, frozen: false });
    return world;
  }

  /** The world for people. On its first start of a day the ready-made accounts begin anew; all others stay. */
  openMain(): World {
    const existing = this.get('main');
    const today = dayOf(Date.now());
    if (existing && days(existing).get('filled')?.day === today) return existing;
    const next = this.create(Date.now(), existing ? 'main-next' : 'main');
    days(next).put({ id: 'filled', day: today });
    if (!existing) return next;

    keepPeople(existing.store, next.store, this.#file('main'));
    next.store.sql.exec('PRAGMA wal_checkpoint(TRUNCATE)');
    next.store.close();
    this.#open.delete('main-next');
    this.remove('main');
    renameSync(this.#file('main-next'), this.#file('main'));
    this.remove('main-next');
    return this.#start('main');
  }

  remove(name: string) {
    this.#open.get(name)?.store.close();
    this.#open.delete(name);
    for (const ending of ['', '-wal', '-shm']) rmSync(this.#file(name) + ending, { force: true });
  }

  close() {
    for (const { store } of this.#open.values()) store.close();
    this.#open.clear();
  }

  #file(name: string): string {
    if (!/^[a-z0-9-]+$/i.test(name)) throw new Error(`"${name}" can't be the name of a world`);
    return join(this.#folder, `${name}.sqlite`);
  }

  #makeTemplate(name: string, day: CalendarDay) {
    const draft = `${name}-draft`;
    this.remove(draft);
    const world = this.#start(draft);
    world.setClock({ set: startOfDay(day).getTime(), frozen: true });
    world.store.transaction(() => this.#fill(world.context('')));
    world.store.sql.exec(`VACUUM INTO '${this.#file(name)}'`);
    this.remove(draft);
  }

  #start(name: string): World {
    const store = new Store(this.#file(name));
    let clock = readClock(store);
    const now = () => clock.frozenAt ?? Date.now() + clock.ahead;
    const world: World = {
      name,
      store,
      tokens: createTokens(this.#keys, `/w/${name}`),
      context: (address) => ({ store, now, newId: randomUUID, settings: readSettings(store), address }),
      setClock: (setting) => {
        clock = writeClock(store, setting, now());
        return now();
      },
    };
    this.#open.set(name, world);
    return world;
  }

  /** Tests that were stopped leave their worlds behind. */
  #removeForgotten() {
    for (const file of readdirSync(this.#folder)) {
      const name = file.replace(/\.sqlite$/, '');
      if (name === file || name === 'main') continue;
      if (Date.now() - statSync(join(this.#folder, file)).mtimeMs > DAY) this.remove(name);
    }
  }
}
