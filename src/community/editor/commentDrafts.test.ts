import { clearRunnersData } from '@/services/signOut';
import { setStringToMkkvStorage, USER_ID } from '@/services/store';

import { draftFor } from './commentDrafts';
import { createContentForm } from './contentForm';
import { readDraft } from './storedDrafts';

const signIn = (runner: string) => setStringToMkkvStorage(USER_ID, runner);
beforeEach(() => signIn('ana'));

test('what waits for another comment isn’t sent in the name of the next runner, who finds nothing of it', async () => {
  const draft = draftFor('post');
  let answer = () => {};
  const first = draft.inTurn('', () => new Promise<void>((resolve) => (answer = resolve)));
  await Promise.resolve();
  const send = jest.fn();
  const second = draft.inTurn('', send);
  await clearRunnersData();
  answer();
  await first;
  await expect(second).rejects.toThrow();
  signIn('miles');
  draft.giveBack('Well run');
  expect([send.mock.calls.length, draftFor('post').text()]).toEqual([0, '']);
});

test('what is half written, or still on its way, waits for the next start, and for its writer’s next sign-in', async () => {
  const draft = draftFor('post');
  const form = createContentForm({ initial: { type: 'comment' }, isValid: () => true });
  draft.showIn(form);
  void draft.inTurn('Well run', () => new Promise(() => {}));
  form.read().change({ textContent: 'And so' });
  expect(readDraft('post')?.textContent).toBe('Well run\nAnd so');
  await clearRunnersData();
  const found = ['miles', 'ana'].map((runner) => {
    signIn(runner);
    return readDraft('post')?.textContent;
  });
  expect(found).toEqual([undefined, 'Well run\nAnd so']);
});
