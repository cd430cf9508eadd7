import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const SOURCES = ['src', 'assets', 'config', 'public', 'app.config.ts', 'package-lock.json'];

function newest(path: string): number {
  if (!existsSync(path)) return 0;
  const entry = statSync(path);
  if (!entry.isDirectory()) return entry.mtimeMs;
  return Math.max(entry.mtimeMs, ...readdirSync(path).map((name) => newest(join(path, name))));
}

/**
 * Has the browser fetch the first screen's files together instead of one after the other, and compile them beside the
 * main thread: nearly all that they hold runs at the start.
 */
function quickenStart(folder: string) {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const [entry] = /[^"]+\/index-[^"]+\.js/.exec(page)!;
  const [root] = /\["[^"]+\/root-[^\]]+\]/.exec(readFileSync(join(folder, entry), 'utf8'))!;
  const parts: string[] = JSON.parse(root);
  for (const file of [entry, ...parts]) {
    const path = join(folder, file);
    writeFileSync(path, `//# allFunctionsCalledOnLoad\n${readFileSync(path, 'utf8')}`);
  }
  const links = parts.map((file) => `<link rel="preload" as="script" href="${file}">`);
  writeFileSync(join(folder, 'index.html'), page.replace('</head>', `${links.join('')}</head>`));
}

/** The production web app in .cache/web, built anew only when something has changed since. */
export function buildWebApp(folder = '.cache/web'): string {
  const built = join(folder, 'index.html');
  if (existsSync(built) && statSync(built).mtimeMs > Math.max(...SOURCES.map(newest))) return folder;
  const result = spawnSync('expo', ['export', '--platform', 'web', '--output-dir', folder], { encoding: 'utf8' });
  if (result.status !== 0) throw new Error(`The web app could not be built:\n${result.stdout}\n${result.stderr}`);
  quickenStart(folder);
  return folder;
}
