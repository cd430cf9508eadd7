import { join } from 'node:path';

export const SYSTEMS = ['ios', 'android'] as const;
export type System = (typeof SYSTEMS)[number];

const ROOT = join(import.meta.dirname, '../../..');
const SUPPORT = '<rootDir>/e2e/phone/support';

/** Packages with one of these in their names ship code that Node can't load as it is. */
const TRANSFORMED =
  'react-native|expo\\b|navigation|nitro|@gorhom|@shopify|amplify|@smithy|uuid|@apollo|@statsig|@sentry|@maplibre';

const project = (system: System) => ({
  rootDir: ROOT,
  // Only its letters name the folder of translated files, so the systems share one.
  id: system === 'ios' ? 'kelvo.phone' : 'kelvo-phone',
  preset: `jest-expo/${system}`,
  roots: ['<rootDir>/e2e/phone'],
  testMatch: ['**/*.test.ts?(x)'],
  testEnvironment: `${SUPPORT}/environment.ts`,
  runtime: join(import.meta.dirname, 'runtime.ts'),
  resolver: `${SUPPORT}/resolver.ts`,
  transform: {
    '\\.lottie$': 'jest-expo/src/preset/assetFileTransformer.js',
    // As in the real build, with React's compiler.
    '\\.[jt]sx?$': [
      `${SUPPORT}/transformer.ts`,
      { caller: { name: 'metro', bundler: 'jest', platform: system, engine: 'hermes', supportsReactCompiler: true } },
    ],
  },
  transformIgnorePatterns: [
    `/node_modules/(?!(@[^/]+/)?[^/]*(${TRANSFORMED})|.*\\.(tsx?|jsx)$)`,
    '/node_modules/(react-native-(reanimated|worklets)/plugin|@react-native/babel-preset|babel-[^/]+)/',
  ],
  // Its `exports` name the browser's file.
  moduleNameMapper: { '^@react-native-firebase/app/dist/module/internal/nativeModule$': '$0AndroidIos' },
  setupFilesAfterEnv: [`${SUPPORT}/setup.ts`],
});

export const jestConfig = (systems: readonly System[], maxWorkers: number) => ({
  rootDir: ROOT,
  projects: systems.map(project),
  maxWorkers,
  // Above it a process ends with its test file, long before Node's own limit.
  workerIdleMemoryLimit: '1GB',
  // The first run translates the whole app while its first test waits.
  testTimeout: 600_000,
});
