const { createHash } = require('node:crypto');

const { getConfig } = require('expo/config');

// West of Greenwich, where mixed-up local and UTC days show.
process.env.TZ ??= 'America/New_York';

const buildValues = JSON.stringify(getConfig(__dirname, { skipPlugins: true }).exp.extra);

/** Components and plain modules run against the browser files, so tests drive the same simulated phone as the app. */
module.exports = {
  preset: 'jest-expo/web',
  // Compiled files hold the build-time values. Under another name the cache doesn't bring back the last ones.
  id: createHash('sha1')
    .update(__dirname + buildValues)
    .digest('hex'),
  testMatch: ['<rootDir>/src/**/*.test.ts?(x)', '<rootDir>/tools/**/*.test.ts'],
  // Busy machines run whole screens slowly.
  testTimeout: 60_000,
  // A tenth of the machine's. Above it a process ends with its test file, and the next one loads the whole app anew. With
  // one core, all files would share Jest's own.
  workerIdleMemoryLimit: 0.1,
  globalSetup: '<rootDir>/tools/jest/startBackend.ts',
  globalTeardown: '<rootDir>/tools/jest/stopBackend.ts',
  testEnvironment: '<rootDir>/tools/jest/environment.js',
  runtime: '<rootDir>/tools/jest/runtime.ts',
  setupFilesAfterEnv: ['<rootDir>/tools/jest/setup.ts'],
  transformIgnorePatterns: [
    '/node_modules/(?!((jest-)?react-native|@react-native(-community)?|expo(nent)?|@expo|react-navigation|@react-navigation|@gorhom|@shopify|aws-amplify|@aws-amplify|@smithy|uuid|lottie-react-native|@apollo|@statsig)([/-]|$))',
  ],
  transform: { '\\.lottie$': 'jest-expo/src/preset/assetFileTransformer.js' },
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^@assets/(.*)$': '<rootDir>/assets/$1',
    // As in the browser build.
    '^@react-native/assets-registry/registry$': 'react-native-web/dist/modules/AssetRegistry',
  },
};
