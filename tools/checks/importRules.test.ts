import { findProblems } from './importRules.ts';

const EXISTING = ['src/record/engine.ts', 'src/record/PendingActivityProvider.tsx', 'src/testing/kit.tsx'];

const judge = (files: Record<string, string>) =>
  findProblems(new Map([...EXISTING.map((file) => [file, ''] as const), ...Object.entries(files)]))
    .map(({ text }) => text)
    .join('\n');

test.each([
  ['src/train/a.ts', "import { a } from '@/record/engine';", "another feature's own"],
  ['src/train/a.ts', "import type { A } from '../record/engine';", "another feature's own"],
  ['src/train/a.ts', "const load = () => import('@/record/engine');", "another feature's own"],
  ['src/train/index.ts', "export * from './a';", 'has no index'],
  ['src/running/a.ts', "import { a } from '@/record/PendingActivityProvider';", 'running lies below a feature'],
  ['src/running/a.ts', "import type { A } from '@/record/engine';", 'running lies below a feature'],
  ['src/services/a.ts', "export { a } from '@/ui/a';", 'services lies below ui'],
  [
    'src/running/activity/a.ts',
    "import { a } from '../workout/a';",
    "running/activity doesn't lie above running/workout",
  ],
  ['src/running/shoes/a.ts', "import { a } from '../plan/a';", "running/shoes doesn't lie above running/plan"],
  ['src/running/shoes/a.ts', "import { a } from '../coaches';", "running/shoes doesn't lie above running/coaches"],
  ['src/train/a.ts', "import * as Haptics from 'expo-haptics';", 'through an adapter'],
  ['src/running/a.ts', "const { MMKV } = require('react-native-mmkv');", 'through an adapter'],
  ['src/train/a.ts', "import { Linking } from 'react-native';", 'an adapter of src/platform instead of Linking'],
  ['src/train/a.ts', "import { Text as Label, View } from 'react-native';", 'AppText instead of Text'],
  ['src/running/a.ts', "import { Pressable } from 'react-native-gesture-handler';", 'AppTouchable'],
  ['src/train/a.ts', "import * as Native from 'react-native';", 'single names'],
  ['src/train/a.tsx', 'const A = () => <Animated.Text />;', 'instead of Animated.Text'],
  ['src/train/a.ts', "import { simulatedDevice } from '@/platform/simulator';", 'no simulator'],
  ['src/train/a.ts', "const isApple = Platform.OS === 'ios';", 'instead of Platform'],
  ['src/app/a.ts', "import { render } from '@/testing/kit';", 'made for tests'],
  ['src/app/a.ts', "import { plan } from '../../server/plan/sample.ts';", 'made for tests'],
])('refuses in %s: %s', (file, code, reason) => {
  expect(judge({ [file]: code })).toContain(reason);
});

test.each([
  ['src/train/a.ts', "import { a } from '@/record/PendingActivityProvider';"],
  ['src/record/a.ts', "import { a } from './engine';"],
  ['src/app/a.ts', "import { a } from '@/record/engine';"],
  ['src/train/a.test.ts', "import '@/testing/kit'; import '@/record/engine'; import { Text } from 'react-native';"],
  ['src/services/routes/screens.ts', "import type { A } from '@/record/engine';"],
  ['src/train/a.ts', "import { type Text, View } from 'react-native';"],
  ['src/train/a.ts', "import { Platform } from 'react-native'; Platform.select({ web: {} });"],
  ['src/ui/a.ts', "import { Text } from 'react-native';"],
  ['src/platform/a.ts', "import * as Haptics from 'expo-haptics';"],
])('allows in %s: %s', (file, code) => {
  expect(judge({ [file]: code })).toBe('');
});

test('allows within running what lies below, and types from everywhere', () => {
  const code = "import { a } from '../activity/a'; import { b } from '../shoes/b'; import { c } from './c';";
  expect(
    judge({
      'src/running/workout/a.ts': code,
      'src/running/shoes/a.ts': "import type { A } from '../workout/a';",
      'src/train/a.ts': "import '@/running/workout/a'; import '@/running/shoes/a';",
      'src/record/a.ts': "import '@/running/workout/a'; import '@/running/shoes/a';",
    }),
  ).toBe('');
});

test.each([
  ['one feature', { 'src/train/a.ts': 'b' }, 'src/running/b.ts: running holds'],
  ['one feature, through a neighbour', { 'src/train/a.ts': 'c', 'src/running/c.ts': 'b' }, 'src/running/b.ts: running'],
  ['the app and one feature', { 'src/train/a.ts': 'b', 'src/app/a.ts': 'b' }, 'only train needs it'],
  ['the app alone', { 'src/app/a.ts': 'b' }, 'only app needs it'],
  ['two features', { 'src/train/a.ts': 'b', 'src/record/a.ts': 'b' }, ''],
  [
    'two features, one through a neighbour',
    { 'src/train/a.ts': 'b', 'src/record/a.ts': 'c', 'src/strength/a.ts': 'c', 'src/running/c.ts': 'b' },
    '',
  ],
])('judges what lies in running for %s', (_, takes, reason) => {
  const users = Object.entries(takes).map(([file, name]) => [file, `import type { A } from '@/running/${name}';`]);
  const problems = judge({ 'src/running/b.ts': '', ...Object.fromEntries(users) });
  if (reason) expect(problems).toContain(reason);
  else expect(problems).toBe('');
});

test.each(['', '.web', '.ios', '.android', '.native'])('finds a circle through index%s.ts', (variant) => {
  const files = { 'src/ui/a.ts': "import { b } from './b';", 'src/ui/b/index.ts': '' };
  const closing = `src/ui/b/index${variant}.ts`;
  expect(judge({ ...files, [closing]: "import { a } from '../a';" })).toBe(
    `imports in a circle: src/ui/a.ts -> ${closing} -> src/ui/a.ts`,
  );
});

test('sees no circle in types, in loading on demand, or in files of different platforms', () => {
  expect(judge({ 'src/ui/a.ts': "import './b';", 'src/ui/b.ts': "import type { A } from './a'; import('./a');" })).toBe(
    '',
  );
  expect(
    judge({
      'src/ui/a.ts': '',
      'src/ui/a.web.ts': "import './b';",
      'src/ui/b.ts': '',
      'src/ui/b.ios.ts': "import './a';",
    }),
  ).toBe('');
});
