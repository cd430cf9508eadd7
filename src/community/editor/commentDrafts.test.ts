import { clearRunnersData } from '@/services/signOut';

import { draftFor } from './commentDrafts';

test('what waits for another comment isn’t sent in the name of the next runner, who finds nothing of it', async () => {
  const draft = draftFor('post');
  let answer = () => {};
  const first = draft.inTurn(() => new Promise<void>((resolve) => (answer = resolve)));
  await Promise.resolve();
  const send = jest.fn();
  const second = draft.inTurn(send);
  await clearRunnersData();
  answer();
  await first;
  await expect(second).rejects.toThrow();
  draft.giveBack('Well run');
  expect([send.mock.calls.length, draftFor('post').text()]).toEqual([0, '']);
});
