import tseslint from 'typescript-eslint';

/**
 * Whoever calls what takes time awaits it, or says `void`: a forgotten `await` has lost what a runner had typed. Apart from
 * the other rules, since this one has to know all types: `npx eslint -c tools/checks/lostPromises.js src server`.
 */
export default {
  files: ['**/*.{ts,tsx}'],
  ignores: ['**/*.test.{ts,tsx}', 'server/sample/films/**'],
  plugins: { '@typescript-eslint': tseslint.plugin },
  languageOptions: { parser: tseslint.parser, parserOptions: { projectService: true } },
  rules: { '@typescript-eslint/no-floating-promises': 'error' },
};
