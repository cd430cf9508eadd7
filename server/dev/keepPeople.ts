import { logins } from '../identity/logins.ts';
import { isReadyMade } from '../sample/people.ts';
import type { Store } from '../store.ts';

/** Takes everything that belongs to people who signed up by hand, and all sessions, into a new file. */
export function keepPeople(former: Store, next: Store, formerFile: string) {
  const people = logins({ store: former })
    .all()
    .map(({ id }) => id)
    .filter((id) => !isReadyMade(id));
  const own = people.map(() => '?').join(', ');

  next.sql.prepare('ATTACH ? AS former').run(formerFile);
  for (const table of former.tableNames()) {
    next.table(table);
    const where = table === 'identity_sessions' ? '1' : `runner IN (${own})`;
    next.sql
      .prepare(`INSERT OR REPLACE INTO main.${table} SELECT * FROM former.${table} WHERE ${where}`)
      .run(...(where === '1' ? [] : people));
  }
  next.sql.exec('DETACH former');
  next.forget();
}
