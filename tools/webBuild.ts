import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';

const SOURCES = [
  'src',
  'assets',
  'config',
  'public',
  'patches',
  'tools/metro',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
];

/** One folder per build, named after the moment it began: `site` once it is finished, and a file per process using it. */
const BUILDS = '.cache/web-builds';
/** One file per process that wants a build, named after the moment it asked. */
const QUEUE = '.cache/web-queue';

function lastChange(path: string): number {
  const entry = statSync(path, { throwIfNoEntry: false });
  if (!entry || /\.test\.tsx?$/.test(path)) return 0;
  if (!entry.isDirectory()) return entry.mtimeMs;
  return Math.max(entry.mtimeMs, ...readdirSync(path).map((name) => lastChange(join(path, name))));
}

/** Whether a file's name ends in the id of a process that still runs. A killed process holds nobody up. */
function isHeld(name: string): boolean {
  const id = /-(\d+)$/.exec(name)?.[1];
  try {
    return id !== undefined && process.kill(Number(id), 0);
  } catch {
    return false;
  }
}

const siteOf = (build: string) => join(BUILDS, build, 'site');
const latestBuild = () =>
  readdirSync(BUILDS)
    .toSorted()
    .findLast((build) => existsSync(siteOf(build)));

function removeUnused() {
  const latest = latestBuild();
  for (const build of readdirSync(BUILDS)) {
    if (build !== latest && !readdirSync(join(BUILDS, build)).some(isHeld)) {
      rmSync(join(BUILDS, build), { recursive: true, force: true, maxRetries: 3 });
    }
  }
  for (const ticket of readdirSync(QUEUE)) if (!isHeld(ticket)) rmSync(join(QUEUE, ticket), { force: true });
}

function hold(build: string): string {
  mkdirSync(join(BUILDS, build), { recursive: true });
  writeFileSync(join(BUILDS, build, `used-by-${process.pid}`), '');
  return siteOf(build);
}

const SCRIPTS = '/_expo/static/js/web';
/** How a script names the files of a part that it loads on demand. */
const PART_FILES = /\["\/_expo[^\]]+\]/g;
const SMALL_FILE = 20_000;

/**
 * The bundler puts modules together only if exactly the same parts need them, so a start would fetch 150 files of a few
 * lines each. Joins them: those of each part that the start names, and all others.
 */
function joinSmallFiles(folder: string, start: string[]) {
  const all = readdirSync(join(folder, SCRIPTS)).map((name) => `${SCRIPTS}/${name}`);
  const scripts = new Map(all.map((file) => [file, readFileSync(join(folder, file), 'utf8')]));
  const joined = new Map<string, string>();
  const isAlone = (file: string) =>
    file.includes('/__shared-') && !start.includes(file) && !joined.has(file) && scripts.get(file)!.length < SMALL_FILE;

  const parts = start.flatMap((file): string[][] =>
    (scripts.get(file)!.match(PART_FILES) ?? []).map((list) => JSON.parse(list)),
  );
  // The shortest first, so that a small part doesn't bring what only a large one needs.
  for (const part of [...parts.toSorted((a, b) => a.length - b.length), all]) {
    const small = part.filter(isAlone);
    const script = small.map((file) => scripts.get(file)).join('\n');
    for (const file of small) {
      joined.set(file, small[0]!);
      scripts.delete(file);
      rmSync(join(folder, file));
    }
    if (small[0]) scripts.set(small[0], script);
  }
  for (const [file, script] of scripts) {
    const withJoined = script.replace(PART_FILES, (list) => {
      const files: string[] = JSON.parse(list);
      return JSON.stringify([...new Set(files.map((part) => joined.get(part) ?? part))]);
    });
    writeFileSync(join(folder, file), withJoined);
  }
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
  joinSmallFiles(folder, [entry, ...parts]);
  for (const file of [entry, ...parts]) {
    const path = join(folder, file);
    writeFileSync(path, `//# allFunctionsCalledOnLoad\n${readFileSync(path, 'utf8')}`);
  }
  const links = parts.map((file) => `<link rel="preload" as="script" href="${file}">`);
  writeFileSync(join(folder, 'index.html'), page.replace('</head>', `${links.join('')}</head>`));
}

/** Each of the bundler's workers warms up a translator of its own: more of them do more work and are hardly sooner done. */
const WORKERS = Math.ceil(availableParallelism() / 3);

function build(): string {
  removeUnused();
  const site = hold(String(Date.now()));
  const folder = `${site}.unfinished`;
  const options = ['--platform', 'web', '--output-dir', folder, '--max-workers', `${WORKERS}`];
  const result = spawnSync('expo', ['export', ...options], { encoding: 'utf8' });
  if (result.status !== 0) {
    throw new Error(`The web app could not be built:\n${result.error ?? `${result.stdout}\n${result.stderr}`}`);
  }
  quickenStart(folder);
  renameSync(folder, site);
  return site;
}

/**
 * The folder of a production web app that holds every change made before this call. It stays as it is for as long as
 * this process runs. Callers in one checkout take turns, and share a build that is new enough for them.
 */
export function buildWebApp(): string {
  for (const folder of [BUILDS, QUEUE]) mkdirSync(folder, { recursive: true });
  const changed = Math.min(Date.now(), Math.max(...SOURCES.map(lastChange)));
  const ticket = `${Date.now()}-${process.pid}`;
  writeFileSync(join(QUEUE, ticket), '');
  try {
    for (;;) {
      const isFirst = readdirSync(QUEUE).toSorted().find(isHeld) === ticket;
      const latest = latestBuild();
      if (latest && Number(latest) > changed) return hold(latest);
      if (isFirst) return build();
      Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 250);
    }
  } finally {
    rmSync(join(QUEUE, ticket), { force: true });
  }
}
