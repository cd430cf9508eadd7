/**
 * The React Compiler leaves a component or hook that it can't follow as it is, without a word, and that one then
 * redraws with everything around it. This reads the compiler's own log: `node tools/checks/compiler.ts [files]`.
 */
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';

import type { LoggerEvent } from 'babel-plugin-react-compiler';

import { conclude, filesIn, isSource, isTestCode } from './files.ts';

/** Holds an empty file for each source text that has passed, named by its hash. */
const PASSED = '.cache/compiler';

const HINT = `
The compiler can't follow "finally", nor "throw", "?.", "??", "&&", "||" or "? :" inside "try", nor import().
Move such work into a plain function outside the component or hook.`;

const require = createRequire(import.meta.url);
// The very compiler that builds the app.
const fromPreset = createRequire(require.resolve('babel-preset-expo'));
const { version } = fromPreset('babel-plugin-react-compiler/package.json') as { version: string };
const salt = version + readFileSync(import.meta.filename, 'utf8');

function reasonOf(event: LoggerEvent): string | undefined {
  switch (event.kind) {
    case 'CompileError':
      return event.detail.reason;
    case 'CompileSkip':
      return 'opted out by a directive';
    case 'PipelineError':
      return event.data.split('\n', 1)[0];
    default:
      return undefined;
  }
}

function lineOf(event: LoggerEvent): number {
  const exact = event.kind === 'CompileError' ? event.detail.primaryLocation() : null;
  const place = typeof exact === 'object' && exact ? exact : 'fnLoc' in event ? event.fnLoc : null;
  return place?.start.line ?? 1;
}

function skippedIn(file: string, code: string): string[] {
  const skipped = new Set<string>();
  const logEvent = (_: string | null, event: LoggerEvent) => {
    const reason = reasonOf(event);
    if (reason) skipped.add(`${file}:${lineOf(event)} is not compiled: ${reason}`);
  };
  fromPreset('@babel/core').transformSync(code, {
    filename: file,
    configFile: false,
    babelrc: false,
    code: false,
    parserOpts: { plugins: file.endsWith('x') ? ['typescript', 'jsx'] : ['typescript'] },
    plugins: [[fromPreset('babel-plugin-react-compiler'), { target: '19', logger: { logEvent } }]],
  });
  return [...skipped];
}

function check(file: string): string[] {
  const code = readFileSync(file, 'utf8');
  // A component or hook holds markup or calls a hook.
  if (!file.endsWith('x') && !/\buse([A-Z0-9]|\()/.test(code)) return [];
  const mark = join(PASSED, createHash('sha1').update(salt).update(code).digest('hex'));
  if (existsSync(mark)) return [];
  const skipped = skippedIn(file, code);
  if (skipped.length === 0) writeFileSync(mark, '');
  return skipped;
}

const named = process.argv.slice(2);
const files = filesIn(named.length > 0 ? named : ['src']).filter((file) => isSource(file) && !isTestCode(file));
mkdirSync(PASSED, { recursive: true });
const problems = files.flatMap(check);
conclude(problems.length > 0 ? [...problems, HINT] : [], `compiler: ${files.length} files, nothing skipped`);
