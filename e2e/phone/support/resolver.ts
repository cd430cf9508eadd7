import { createRequire } from 'node:module';

const resolve = createRequire(import.meta.url)('react-native-reanimated/jest/resolver');

/** Finds a package's entry as the phones' bundler does. Its `main` may be a build in which worklets are broken. */
export const sync = (request: string, options: object): string =>
  resolve(request, {
    ...options,
    packageFilter: (manifest: Record<string, unknown>) =>
      typeof manifest['react-native'] === 'string' ? { ...manifest, main: manifest['react-native'] } : manifest,
  });
