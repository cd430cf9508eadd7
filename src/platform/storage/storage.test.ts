/** @jest-environment node */
import 'fake-indexeddb/auto';

import type { KeyValueStorage } from './types';

/** The app is killed and launched again. */
async function launch(): Promise<KeyValueStorage> {
  let storage: KeyValueStorage | undefined;
  jest.isolateModules(() => (storage = require('.').storage));
  await storage!.ready;
  return storage!;
}

test('what was written last is there after a restart, in the form it was written', async () => {
  const first = await launch();
  first.set('text', 'old');
  first.set('text', 'new');
  first.set('number', 0);
  first.set('flag', false);
  first.set('gone', 'x');
  first.delete('gone');

  const second = await launch();
  expect(second.getString('text')).toBe('new');
  expect(second.getNumber('number')).toBe(0);
  expect(second.getBoolean('flag')).toBe(false);
  expect(second.getString('number')).toBeUndefined();
  expect(second.getString('gone')).toBeUndefined();
});
