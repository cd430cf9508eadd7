import { calls } from '@/testing';
import { readShownToast } from '@/ui/Toast/requests';

import { returnWords } from './returnWords';

test('a long note that comes back fits on a small phone, and is copied whole', () => {
  const note = 'Sore knee. '.repeat(100);
  returnWords('Lake', undefined, note);
  const { text1, onPress } = readShownToast()!;
  expect(text1).toMatch(/“Lake\nSore knee\. .{40,50}…”$/);
  onPress!();
  expect(calls('sharing', 'copyText')).toEqual([[`Lake\n${note}`]]);
});
