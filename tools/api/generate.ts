import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { format, resolveConfig } from 'prettier';

import { renderApi } from './render.ts';

const folder = join(import.meta.dirname, '../../src/api');
const target = join(folder, 'generated');

const style = await resolveConfig(import.meta.filename);
const files = await Promise.all(
  [...renderApi(folder)].map(
    async ([name, text]) => [join(target, name), await format(text, { ...style, parser: 'typescript' })] as const,
  ),
);

if (process.argv.includes('--check')) {
  const stale = files.filter(([path, text]) => readFileSync(path, 'utf8') !== text);
  if (stale.length) throw new Error(`Run \`npm run api\`: ${stale.map(([path]) => path).join(', ')}`);
} else {
  // In place, since a bundler may be watching.
  mkdirSync(target, { recursive: true });
  for (const [path, text] of files) writeFileSync(path, text);
  for (const name of readdirSync(target)) {
    if (!files.some(([path]) => path === join(target, name))) rmSync(join(target, name));
  }
  console.log(`Wrote ${files.length} files to src/api/generated`);
}
