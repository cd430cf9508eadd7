/**
 * The React Compiler leaves a component or hook that it can't follow as it is, without a word, and that one then
 * redraws with everything around it. In others it keeps only a part of what they show. This reads the compiler's own log
 * and what it has made: `npx node tools/checks/compiler.ts [files]`.
 */
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';

import type { NodePath } from '@babel/core';
import type { LoggerEvent } from 'babel-plugin-react-compiler';

import { conclude, filesIn, isSource, isTestCode } from './files.ts';

/** Holds an empty file for each source text that has passed, named by its hash. */
const PASSED = '.cache/compiler';

const USED_BY_COMPILER = ['Symbol', 'undefined', 'NaN', 'Infinity'];

const HINT = `
The compiler can't follow "finally", import(), or a "throw", "?.", "??", "&&", "||" or "? :" inside "try": give such work
a function of its own. Nor can it follow a default value that is worked out ({ icon = <Icon /> }): use "??" further down.
"Unexpected terminal kind" means a long condition: give a part of it a name.
"Made anew at every redraw" is what hangs on a value that stands before a hook and is used after it: call the hooks first,
or give that value a hook of its own. An object's rest ({ a, ...rest }) is such a value too.`;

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

type Place = { start: { line: number; column: number } } | null | undefined;
const placeOf = (place: Place) => `${place?.start.line}:${place?.start.column}`;

/** The lines at which compiled functions make markup, with more markup in it, outside of what the compiler keeps. */
function linesMadeAnew(ast: object, compiled: Set<string>): number[] {
  const lines: number[] = [];
  const isCache = (path: NodePath) => path.isIfStatement() && path.get('test').toString().startsWith('$[');
  const visit = (path: NodePath) => {
    const maker = path.getFunctionParent();
    // Callbacks that were lifted to the top of the file bear their component's place.
    const isLifted = maker?.isFunctionDeclaration() && maker.node.id?.name.startsWith('_temp');
    if (!maker || isLifted || !compiled.has(placeOf(maker.node.loc))) return;
    if (path.findParent((parent) => parent === maker || isCache(parent)) !== maker) return;
    let holdsMore = false;
    path.traverse({ JSXElement: () => void (holdsMore = true) });
    if (holdsMore) lines.push(path.node.loc?.start.line ?? 1);
    path.skip();
  };
  fromPreset('@babel/core').traverse(ast, { JSXElement: visit, JSXFragment: visit });
  return lines;
}

function problemsOf(file: string, code: string): string[] {
  const problems = new Set<string>();
  const components = new Set<string>();
  const logEvent = (_: string | null, event: LoggerEvent) => {
    const reason = reasonOf(event);
    if (reason) problems.add(`${file}:${lineOf(event)} is not compiled: ${reason}`);
    if (event.kind === 'CompileSuccess') components.add(placeOf(event.fnLoc));
  };
  const parserOpts = { plugins: file.endsWith('x') ? ['typescript', 'jsx'] : ['typescript'] };
  const options = { filename: file, configFile: false, babelrc: false, parserOpts };
  const plugins = [[fromPreset('babel-plugin-react-compiler'), { target: '19', logger: { logEvent } }]];
  const { code: compiled, ast } = fromPreset('@babel/core').transformSync(code, { ...options, plugins, ast: true });
  for (const line of linesMadeAnew(ast, components)) problems.add(`${file}:${line} is made anew at every redraw`);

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
