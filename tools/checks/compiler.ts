/**
 * The React Compiler leaves a component or hook that it can't follow as it is, without a word, and that one then
 * redraws with everything around it. This reads the compiler's own log: `npx node tools/checks/compiler.ts [files]`.
 */
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';

import type { LoggerEvent } from 'babel-plugin-react-compiler';

import { conclude, filesIn, isSource, isTestCode } from './files.ts';

/** Holds an empty file for each source text that has passed, named by its hash. */
const PASSED = '.cache/compiler';

const USED_BY_COMPILER = ['Symbol', 'undefined', 'NaN', 'Infinity'];

const HINT = `
The compiler can't follow "finally", import(), or a "throw", "?.", "??", "&&", "||" or "? :" inside "try": give such work
a function of its own. Nor can it follow a default value that is worked out ({ icon = <Icon /> }): use "??" further down.
"Unexpected terminal kind" means a long condition: give a part of it a name.`;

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

/** The names that a text uses without declaring them. */
function freeNames(code: string, options: object): string[] {
  const babel = fromPreset('@babel/core');
  let names: string[] = [];
  const Program = ({ scope }: { scope: { globals: object } }) => void (names = Object.keys(scope.globals));
  babel.traverse(babel.parseSync(code, options), { Program });
  return names;
}

function problemsOf(file: string, code: string): string[] {
  const problems = new Set<string>();
  const logEvent = (_: string | null, event: LoggerEvent) => {
    const reason = reasonOf(event);
    if (reason) problems.add(`${file}:${lineOf(event)} is not compiled: ${reason}`);
  };
  const parserOpts = { plugins: file.endsWith('x') ? ['typescript', 'jsx'] : ['typescript'] };
  const options = { filename: file, configFile: false, babelrc: false, parserOpts };
  const plugins = [[fromPreset('babel-plugin-react-compiler'), { target: '19', logger: { logEvent } }]];
  const compiled: string = fromPreset('@babel/core').transformSync(code, { ...options, plugins }).code;

  // Of `const Inner = () => …` within another function, the compiler lifts callbacks to the top of the file, where that
  // function's variables are out of reach. It logs nothing, and the app throws.
  if (/^function _temp/m.test(compiled)) {
    const before = [...freeNames(code, options), ...USED_BY_COMPILER];
    for (const name of freeNames(compiled, options).filter((free) => !before.includes(free))) {
      problems.add(`${file} loses "${name}" when compiled: declare the inner component or hook with "function"`);
    }
  }
  return [...problems];
}

function check(file: string): string[] {
  const code = readFileSync(file, 'utf8');
  // A component or hook holds markup or calls a hook.
  if (!file.endsWith('x') && !/\buse([A-Z0-9]|\()/.test(code)) return [];
  const mark = join(PASSED, createHash('sha1').update(salt).update(code).digest('hex'));
  if (existsSync(mark)) return [];
  const problems = problemsOf(file, code);
  if (problems.length === 0) writeFileSync(mark, '');
  return problems;
}

const named = process.argv.slice(2);
const files = filesIn(named.length > 0 ? named : ['src']).filter((file) => isSource(file) && !isTestCode(file));
mkdirSync(PASSED, { recursive: true });
const problems = files.flatMap(check);
conclude(problems.length > 0 ? [...problems, HINT] : [], `compiler: ${files.length} files, nothing skipped`);
