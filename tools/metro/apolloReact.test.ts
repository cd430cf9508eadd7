import { execFileSync } from 'node:child_process';
import { globSync, readFileSync } from 'node:fs';

/** Types pass for a hook that the bundler leaves out, and the app would fail where it is used. */
test('the bundler keeps every hook of the GraphQL client that the app uses', () => {
  const kept = readFileSync('tools/metro/apolloReact.js', 'utf8');
  const used = globSync('src/**/*.{ts,tsx}').flatMap((file) =>
    [...readFileSync(file, 'utf8').matchAll(/import \{([^}]+)\} from '@apollo\/client\/react'/g)].flatMap(([, names]) =>
      names!.split(',').flatMap((name) => (name.includes('type ') ? [] : (/\w+/.exec(name) ?? []))),
    ),
  );
  expect(used).toContain('useQuery');
  expect(used.filter((name) => !kept.includes(`{ ${name} }`))).toEqual([]);
});

test('the bundler leaves suspending queries the cache that they live by', () => {
  const context =
    "{ originModulePath: '@apollo/client/react/hooks/useSuspenseQuery.js', resolveRequest: () => 'found' }";
  const call = `resolveRequest(${context}, '@apollo/client/react/internal', 'web')`;
  expect(String(execFileSync('node', ['-p', `require('./metro.config').resolver.${call}`]))).toBe('found\n');
});
