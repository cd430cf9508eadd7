import assert from 'node:assert/strict';
import { test } from 'node:test';

import { estimatesFor, fiveKSecondsAfter } from './paces.ts';

test('from the same time, a higher level never promises a slower race, nor a faster runner a slower one', () => {
  const levels = ['BEGINNER', 'INTERMEDIATE', 'ADVANCED', 'ELITE', 'ELITE_PLUS'] as const;
  for (let fiveKSeconds = 780; fiveKSeconds < 3600; fiveKSeconds += 60) {
    const after = (ability: (typeof levels)[number], seconds = fiveKSeconds) =>
      fiveKSecondsAfter({ ability, mode: 'OPTIMAL', fiveKSeconds: seconds }, 26);
    const times = levels.map((level) => after(level));
    assert.deepEqual(
      times,
      times.toSorted((a, b) => b - a),
      `${fiveKSeconds} s`,
    );
    assert.ok(levels.every((level) => after(level, fiveKSeconds + 60) > after(level)));
  }
});

test('a race counts for its own distance and longer ones; a slow one takes nothing from shorter ones', () => {
  const times = (hours: number) => estimatesFor(1500, { km: 21.1, seconds: hours * 3600 }).map(({ secs }) => secs);
  const [, fiveK, tenK, , marathon] = estimatesFor(1500).map(({ secs }) => secs) as [number, ...number[]];
  const slow = times(2.2);
  assert.deepEqual(slow.slice(1, 4), [fiveK, tenK, 7920]);
  assert.ok(slow[4]! > marathon! + 1800);
  const fast = times(1.7);
  assert.ok(fast[1]! < fiveK! - 60 && fast[3] === 6120 && fast[4]! < marathon! - 600);
});
