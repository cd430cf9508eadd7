import { firstPlace, isSame, nextPlace, placeBelow } from './places';

const exercise = { timer: null };
const rest = { timer: 60 };

/** "A1 B1 A2": the letters are positions in the list, the numbers sets. */
function wayThrough(entries: (typeof exercise | typeof rest | null)[], sets: number, follow = false): string {
  const name = ({ set, entry }: { set: number; entry: number }) => 'ABCDE'[entry]! + (set + 1);
  const way: string[] = [];
  for (let place = firstPlace(entries); place.set < sets; place = nextPlace(entries, place)) {
    way.push(name(follow ? placeBelow(entries, place) : place));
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
  const last = nextPlace([exercise, rest], { set: 2, entry: 0 });
  expect([0, 1, 2].some((set) => isSame({ set, entry: 0 }, last))).toBe(false);
});
