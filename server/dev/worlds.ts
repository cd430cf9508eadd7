import { createHash, randomUUID } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { type CalendarDay, dayOf, startOfDay } from '../../src/services/calendarDay.ts';
import type { Context } from '../context.ts';
import { createTokens, type KeyPair, loadKeys, type Tokens } from '../identity/tokens.ts';
import { type Row, Store, table } from '../store.ts';
import { isDamage, Trouble } from '../trouble.ts';
import { type ClockSetting, readClock, writeClock } from './clock.ts';
import { keepPeople } from './keepPeople.ts';
import { readSettings } from './settings.ts';

const DAY = 86_400_000;

/** Tests don't say when they are done with a world; it opens again if it is asked for after all. */
const MOST_OPEN = 64;
const NAME = /^[a-z0-9-]{1,64}$/;

/** A world as it is when a day begins. */
interface Template {
  file: Buffer;
  /** Changes with the day and with any change of the code that shows in the sample data. */
  fingerprint: string;
}

/** The template from which a world's ready-made accounts come. */
const origins = table<Row & { fingerprint: string }>('dev_origin');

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
  readonly folder: string;
  readonly #keys: KeyPair;
  /** The one that was used last comes last. */
  readonly #open = new Map<string, World>();
  /** Never kept on disk: no template outlives the code that made it, and no other backend can meet it. */
  readonly #templates = new Map<CalendarDay, Template>();
  /** Writes the ready-made accounts into an empty world whose time has been set. */
  readonly #fill: (context: Context) => void;

  constructor(folder: string, fill: (context: Context) => void) {
    this.folder = folder;
    this.#fill = fill;
    mkdirSync(folder, { recursive: true });
    this.#keys = loadKeys(join(folder, 'keys.json'));
    this.#removeForgotten();
  }

  get(name: string): World | undefined {
    const world = this.#open.get(name);
    if (!world) return NAME.test(name) && existsSync(this.#file(name)) ? this.#start(name) : undefined;
    this.#open.delete(name);
    this.#open.set(name, world);
    return world;
  }

  /** A new world as it is at a moment; worlds of the same day are copies of one template. */
  create(now = Date.now(), name = `t${randomUUID().slice(0, 8)}`): World {
    const { file } = this.#template(dayOf(now));
    this.remove(name);
    // In one step: a start that is cut short must not leave half a world.
    const draft = this.#file(`draft-${randomUUID()}`);
    writeFileSync(draft, file);
    renameSync(draft, this.#file(name));
    const world = this.#start(name);
    world.setClock({ set: now, frozen: false });
    return world;
  }

  /** The world for people. With a new day or new sample data the ready-made accounts begin anew; all others stay. */
  openMain(): World {
    // Only now is it sure that no other backend is writing one.
    this.#removeDrafts();
    const existing = this.#openKept('main');
    const { fingerprint } = this.#template(dayOf(Date.now()));
    if (existing && origins(existing).get('template')?.fingerprint === fingerprint) return existing;
    const next = this.create(Date.now(), existing ? 'main-next' : 'main');
    origins(next).put({ id: 'template', fingerprint });
    if (!existing) return next;

    keepPeople(existing.store, next.store, this.#file('main'));
    next.store.sql.exec('PRAGMA wal_checkpoint(TRUNCATE)');
    // Shut, each is a single file, so that one takes the other's place in one step and nobody's account is ever lost.
    this.#shut('main-next');
    this.#shut('main');
    renameSync(this.#file('main-next'), this.#file('main'));
    return this.#start('main');
  }

  /** A world that holds people's own accounts, looked through first: damage would show only later, in any answer. */
  #openKept(name: string): World | undefined {
    try {
      const world = this.get(name);
      const [report] = world?.store.sql.prepare('PRAGMA quick_check(1)').all() ?? [];
      if (!report || report.quick_check === 'ok') return world;
    } catch (error) {
      if (!isDamage(error)) throw error;
    }
    this.#shut(name);
    throw new Trouble(
      `${this.#file(name)} is damaged: delete it and start again. The ready-made runners come back, accounts of your own don't.`,
    );
  }

  remove(name: string) {
    this.#shut(name);
    for (const ending of ['', '-wal', '-shm', '-journal']) rmSync(this.#file(name) + ending, { force: true });
  }

  close() {
    for (const { store } of this.#open.values()) store.close();
    this.#open.clear();
  }

  #file(name: string): string {
    if (!NAME.test(name)) throw new Error(`"${name}" can't be the name of a world`);
    return join(this.folder, `${name}.sqlite`);
  }

  #template(day: CalendarDay): Template {
    const template = this.#templates.get(day) ?? this.#makeTemplate(day);
    this.#templates.set(day, template);
    return template;
  }

  #makeTemplate(day: CalendarDay): Template {
    const store = new Store(':memory:');
    const draft = `draft-${randomUUID()}`;
    try {
      const now = () => startOfDay(day).getTime();
      store.transaction(() =>
        this.#fill({ store, now, newId: randomUUID, settings: readSettings(store), address: '' }),
      );
      store.sql.prepare('VACUUM INTO ?').run(this.#file(draft));
      const file = readFileSync(this.#file(draft));
      return { file, fingerprint: createHash('sha256').update(file).digest('hex') };
    } finally {
      store.close();
      this.remove(draft);
    }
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
    if (this.#open.size > MOST_OPEN) this.#shut(this.#open.keys().next().value!);
    return world;
  }

  #shut(name: string) {
    this.#open.get(name)?.store.close();
    this.#open.delete(name);
  }

  /** Left by a backend that was killed while it made a world. */
  #removeDrafts() {
    for (const file of readdirSync(this.folder)) if (file.startsWith('draft-')) rmSync(join(this.folder, file));
  }

  /** Tests that were stopped leave their worlds behind. */
  #removeForgotten() {
    for (const file of readdirSync(this.folder)) {
      const name = file.replace(/\.sqlite$/, '');
      if (!NAME.test(name) || name === file || name === 'main') continue;
      if (Date.now() - statSync(join(this.folder, file)).mtimeMs > DAY) this.remove(name);
    }
  }
}
