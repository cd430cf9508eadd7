/*
 * Pins which terrains can be chosen for a given flag and allowed list. An empty list sets no
 * limit, and Rolling stays hidden even when it alone is allowed.
 */
import { createTerrainOptions } from './createTerrainOptions';

test.each([
  [true, undefined, ['Flat', 'Rolling', 'Moderate', 'Hilly']],
  [false, [], ['Flat', 'Moderate', 'Hilly']],
  [true, ['Flat', 'Hilly'], ['Flat', 'Hilly']],
  [false, ['Rolling'], []],
] as const)(
  'with rolling ground: %s, and %j allowed, %j can be chosen',
  (shouldDisplayRolling, allowedTerrains, open) => {
    const options = createTerrainOptions({ theme: 'dark', uom: 'MILES', shouldDisplayRolling, allowedTerrains });
    expect(options.filter(({ disabled }) => !disabled).map(({ value }) => value)).toEqual(open);
  },
);
