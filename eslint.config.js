const js = require('@eslint/js');
const reactHooks = require('eslint-plugin-react-hooks');
const importSort = require('eslint-plugin-simple-import-sort');
const tseslint = require('typescript-eslint');

const { phoneEngine } = require('./tools/checks/phoneEngine.ts');

const CLOCK_HINT = 'Use the clock of @/platform/clock, which tests can set.';
const REFETCH_HINT = "Use a mutation accessor's list or the client's refetch(), which check the names.";
const TYPE_HINT = 'Give it its real type.';
const ONLY_HINT = 'The run would pass without all other tests.';

module.exports = tseslint.config(
  {
    // Films, whose names end like those of scripts.
    ignores: [
      'server/sample/films',
      'node_modules',
      'dist',
      'android',
      'ios',
      '.cache',
      '.expo',
      'src/api/generated',
      '*.config.js',
    ],
  },
  js.configs.recommended,
  ...tseslint.configs.recommended,
  { files: ['src/**'], ...reactHooks.configs.flat.recommended },
  {
    rules: {
      'no-undef': 'off',
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
      '@typescript-eslint/no-require-imports': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', ignoreRestSiblings: true }],
      '@typescript-eslint/no-empty-function': 'off',
      'no-console': ['error', { allow: ['error'] }],
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['src/platform/**', 'src/testing/**', '**/*.test.{ts,tsx}'],
    rules: {
      'no-restricted-properties': ['error', { object: 'Date', property: 'now', message: CLOCK_HINT }],
      'no-restricted-globals': [
        'error',
        ...['setTimeout', 'setInterval'].map((name) => ({ name, message: CLOCK_HINT })),
      ],
      'no-restricted-syntax': [
        'error',
        { selector: "NewExpression[callee.name='Date'][arguments.length=0]", message: CLOCK_HINT },
        { selector: "CallExpression[callee.property.name='refetchQueries']", message: REFETCH_HINT },
        {
          selector: "CallExpression[callee.property.name='mutate'] Property[key.name='refetchQueries']",
          message: REFETCH_HINT,
        },
      ],
    },
  },
  {
    files: ['**/*.test.{ts,tsx}'],
    rules: {
      'no-restricted-properties': [
        'error',
        ...['describe', 'it', 'test'].map((object) => ({ object, property: 'only', message: ONLY_HINT })),
      ],
    },
  },
  {
    // What the app's entries import has to run in its order.
    ignores: ['src/app/index*.ts'],
    plugins: { 'import-sort': importSort },
    // Imports for their effect, then Node's, libraries', the app's and the neighbours'.
    rules: {
      'import-sort/imports': ['error', { groups: [['^\\u0000'], ['^node:'], ['^'], ['^@(assets)?/'], ['^\\.']] }],
    },
  },
  {
    files: ['src/services/routes/screens.ts', 'src/services/store/forms.ts'],
    rules: {
      '@typescript-eslint/no-restricted-types': ['error', { types: { object: TYPE_HINT, unknown: TYPE_HINT } }],
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['**/*.{web,test}.{ts,tsx}', 'src/platform/simulator/**', 'src/testing/**'],
    plugins: { phone: { rules: { engine: phoneEngine } } },
    rules: { 'phone/engine': 'error' },
  },
  { files: ['server/**', 'tools/**', 'e2e/**', 'src/services/logger/**'], rules: { 'no-console': 'off' } },
);
