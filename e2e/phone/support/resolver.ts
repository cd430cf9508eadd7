import { createRequire } from 'node:module';

const resolve = createRequire(import.meta.url)('react-native-reanimated/jest/resolver');

const found = new Map<string, string>();

/**
 * Finds a package's entry as the phones' bundler does. Its `main` may be a build in which worklets are broken. Jest asks
 * again at every `require`.
 */
export function sync(
  request: string,
  options: { basedir: string; extensions?: string[]; conditions?: string[] },
): string {
  const question = [options.basedir, request, options.extensions, options.conditions].join('|');
  if (!found.has(question)) {
    const file = resolve(request, {
      ...options,
      packageFilter: (manifest: Record<string, unknown>) =>
        typeof manifest['react-native'] === 'string' ? { ...manifest, main: manifest['react-native'] } : manifest,
    });
    found.set(question, file);
  }
  return found.get(question)!;
}
