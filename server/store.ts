import { DatabaseSync, type StatementSync } from 'node:sqlite';

/** What every stored fact has: its own id, the runner it belongs to, and the thing it is part of. */
export interface Row {
  id: string;
  runner?: string | null;
  parent?: string | null;
}

/** One SQLite file. Rows are read once and then kept in memory, since this process is the only writer. */
export class Store {
  readonly sql: DatabaseSync;
  readonly #tables = new Map<string, Table<Row>>();
  readonly #computed = new Map<string, unknown>();

  constructor(file: string) {
    this.sql = new DatabaseSync(file);
    // Survives the end of this process, though not a power cut: enough for a development tool.
    this.sql.exec('PRAGMA journal_mode = WAL; PRAGMA synchronous = OFF;');
  }

  table<R extends Row>(name: string): Table<R> {
    let table = this.#tables.get(name);
    if (!table) {
      table = new Table<Row>(this, name);
      this.#tables.set(name, table);
    }
    return table as unknown as Table<R>;
  }

  tableNames(): string[] {
    const rows = this.sql.prepare("SELECT name FROM sqlite_schema WHERE type = 'table' ORDER BY name").all();
    return rows.map((row) => String(row.name));
  }

  /** All of the work is stored, or nothing. One transaction may lie within another. */
  transaction<T>(work: () => T): T {
    this.sql.exec('SAVEPOINT work');
    try {
      return work();
    } catch (error) {
      // A full disk has ended it already.
      if (this.sql.isTransaction) this.sql.exec('ROLLBACK TO work');
      this.forget();
      throw error;
    } finally {
      if (this.sql.isTransaction) this.sql.exec('RELEASE work');
    }
  }

  /** Keeps a computed value until anything is written. */
  compute<T>(key: string, work: () => T): T {
    if (!this.#computed.has(key)) this.#computed.set(key, work());
    return this.#computed.get(key) as T;
  }

  /** Everything that belongs to a runner, whatever table it is in. */
  removeRunner(runner: string) {
    for (const name of this.tableNames()) this.sql.prepare(`DELETE FROM ${name} WHERE runner = ?`).run(runner);
    this.forget();
  }

  written() {
    this.#computed.clear();
  }

  forget() {
    this.#computed.clear();
    // The tables too: one that was made by work which is taken back no longer exists.
    this.#tables.clear();
  }

  close() {
    this.sql.close();
  }
}

class Table<R extends Row> {
  readonly #store: Store;
  readonly #rows = new Map<string, Readonly<R> | undefined>();
  readonly #lists = new Map<string, readonly Readonly<R>[]>();
  readonly #one: StatementSync;
  readonly #write: StatementSync;
  readonly #delete: StatementSync;
  readonly #name: string;

  constructor(store: Store, name: string) {
    this.#store = store;
    this.#name = name;
    store.sql.exec(`CREATE TABLE IF NOT EXISTS ${name} (id TEXT PRIMARY KEY, runner TEXT, parent TEXT, facts TEXT);
      CREATE INDEX IF NOT EXISTS ${name}_runner ON ${name} (runner);
      CREATE INDEX IF NOT EXISTS ${name}_parent ON ${name} (parent);`);
    this.#one = store.sql.prepare(`SELECT facts FROM ${name} WHERE id = ?`);
    this.#delete = store.sql.prepare(`DELETE FROM ${name} WHERE id = ?`);
    this.#write = store.sql.prepare(`INSERT INTO ${name} (id, runner, parent, facts) VALUES (?, ?, ?, ?)
      ON CONFLICT (id) DO UPDATE SET runner = excluded.runner, parent = excluded.parent, facts = excluded.facts`);
  }

  get(id: string): Readonly<R> | undefined {
    if (!this.#rows.has(id)) {
      const found = this.#one.get(id);
      this.#rows.set(id, found && JSON.parse(String(found.facts)));
    }
    return this.#rows.get(id);
  }

  /** In the order in which they were first stored, like all lists. */
  ofRunner(runner: string): readonly Readonly<R>[] {
    return this.#list('runner', runner);
  }

  ofParent(parent: string): readonly Readonly<R>[] {
    return this.#list('parent', parent);
  }

  all(): readonly Readonly<R>[] {
    return this.#list();
  }

  put(row: R): Readonly<R> {
    this.#leaveLists(this.get(row.id));
    this.#leaveLists(row);
    this.#write.run(row.id, row.runner ?? null, row.parent ?? null, JSON.stringify(row));
    this.#rows.set(row.id, row);
    this.#store.written();
    return row;
  }

  change(id: string, fields: Partial<R>): Readonly<R> {
    const row = this.get(id);
    if (!row) throw new Error(`No ${this.#name} "${id}"`);
    return this.put({ ...row, ...fields });
  }

  remove(id: string) {
    this.#leaveLists(this.get(id));
    this.#delete.run(id);
    this.#rows.delete(id);
    this.#store.written();
  }

  #list(column?: 'runner' | 'parent', value = ''): readonly Readonly<R>[] {
    const key = `${column ?? 'all'} ${value}`;
    let list = this.#lists.get(key);
    if (!list) {
      const where = column ? `WHERE ${column} = ?` : '';
      const found = this.#store.sql.prepare(`SELECT id, facts FROM ${this.#name} ${where} ORDER BY rowid`);
      list = found.all(...(column ? [value] : [])).map((row) => this.#known(String(row.id), String(row.facts)));
      this.#lists.set(key, list);
    }
    return list;
  }

  /** The same object for the same row, so that what was computed from it can be kept with it. */
  #known(id: string, facts: string): Readonly<R> {
    const row = this.#rows.get(id) ?? (JSON.parse(facts) as R);
    this.#rows.set(id, row);
    return row;
  }

  #leaveLists(row: Row | undefined) {
    if (!row) return;
    this.#lists.delete('all ');
    this.#lists.delete(`runner ${row.runner}`);
    this.#lists.delete(`parent ${row.parent}`);
  }
}

/** Names a table; call it with anything that holds a store to reach the rows. */
export function table<R extends Row>(name: string): (context: { store: Store }) => Table<R> {
  return ({ store }) => store.table<R>(name);
}
