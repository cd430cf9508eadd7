import { readdirSync } from 'node:fs';

const facilities = readdirSync(__dirname, { withFileTypes: true }).filter((entry) => entry.isDirectory());

/** Many phone libraries fail as soon as a browser imports them. */
test.each(facilities.map(({ name }) => name))('%s works without a phone', (name) => {
  expect(() => jest.isolateModules(() => require(`./${name}`))).not.toThrow();
});
