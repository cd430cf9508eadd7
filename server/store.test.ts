import assert from 'node:assert/strict';
import { test } from 'node:test';

import { Store } from './store.ts';

test('work that fails is taken back alone, and a table that it made can be made again', () => {
  const store = new Store(':memory:');
  const ids = (name: string) =>
    store
      .table(name)
      .all()
      .map(({ id }) => id);
  store.transaction(() => {
    store.table('old').put({ id: 'kept' });
    const failing = () => {
      store.table('old').put({ id: 'lost' });
      store.table('fresh').put({ id: 'lost' });
      throw new Error('Refused');
    };
    assert.throws(() => store.transaction(failing), /Refused/);
  });
  store.table('fresh').put({ id: 'later' });
  assert.deepEqual([ids('old'), ids('fresh')], [['kept'], ['later']]);
});
