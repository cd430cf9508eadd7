import { advance, begin, isSame, type Place } from './places';

const exercise = { timer: null };
const rest = { timer: 60 };

/** "A1 B1 A2": the letters are positions in the list, the numbers sets. */
function wayThrough(entries: (typeof exercise | typeof rest | null)[], sets: number, follow = false): string {
  const name = ({ set, entry }: Place) => 'ABCDE'[entry]! + (set + 1);
  const way: string[] = [];
  for (let progress = begin(entries); progress.current.set < sets;) {
    const next = advance(entries, progress);
    way.push(name(follow ? next.below! : progress.current));
    progress = next;
  }
  return way.join(' ');
}

test.each([
  ['a rest at the end', [exercise, exercise, rest], 'A1 B1 A2 B2', 'B1 C1 B2 C2'],
  ['no rest', [exercise, exercise], 'A1 B1 A2 B2', 'B1 A2 B2 A3'],
  ['a rest first', [rest, exercise, exercise], 'B1 C1 B2 C2', 'C1 A2 C2 A3'],
  ['a rest in between', [exercise, rest, exercise], 'A1 C1 A2 C2', 'B1 A2 B2 A3'],
  ['a missing entry', [null, exercise, null, exercise], 'B1 D1 B2 D2', 'D1 B2 D2 B3'],
])('with %s, every exercise has its turn', (_, entries, way, below) => {
  expect([wayThrough(entries, 2), wayThrough(entries, 2, true)]).toEqual([way, below]);
});

test('after the last set nothing is current', () => {
  const { current } = advance([exercise, rest], { current: { set: 2, entry: 0 } });
  expect([0, 1, 2].some((set) => isSame({ set, entry: 0 }, current))).toBe(false);
});
