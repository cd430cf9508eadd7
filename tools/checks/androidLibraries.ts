/** What would stop the build of a library for Android, as far as its sources tell. */
import assert from 'node:assert/strict';
import { execSync } from 'node:child_process';
import { existsSync, globSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';

interface Method {
  name: string;
  types: string[];
}

interface Class {
  name: string;
  parent: string;
  isAbstract: boolean;
  methods: Method[];
}

const withoutComments = (source: string) => source.replace(/\/\*[^]*?\*\/|\/\/.*/g, '');

/** Java's and Kotlin's names for the same. Others may stand for any, as "ReactTag" does for a number. */
const KNOWN_TYPES = ['boolean', 'double', 'string', 'readablemap', 'readablearray', 'callback', 'promise'];

function typesOf(parameters: string): string[] {
  return parameters
    .replace(/@[\w.]+(\(.*?\))?|\bfinal\b|<.*?>/g, '')
    .split(',')
    .filter((parameter) => parameter.trim())
    .map((parameter) => {
      // "filter: ReadableArray?" in Kotlin, "ReadableArray filter" in Java.
      const type = parameter.includes(':') ? parameter.split(':')[1]! : parameter.trim().split(/\s+/)[0]!;
      return type.replace('?', '').split('.').at(-1)!.trim().toLowerCase();
    });
}

/** In Kotlin "fun stop(…)", in Java "void stop(…) {". */
const METHOD = /\bfun\s+(\w+)\s*\(([^)]*)\)|[\w>\]]\s+(\w+)\s*\(((?:[^()]|\([^()]*\))*)\)\s*(?:throws [\w., ]+)?[{;]/g;

function classesOf(source: string): Class[] {
  const code = withoutComments(source);
  const heads = [...code.matchAll(/(abstract )?class (\w+)[^{]*?(?::|\bextends)\s*(?:\w+\.)*(\w*Spec)\b/g)];
  const methods = [...code.matchAll(METHOD)].map((match) => ({
    name: (match[1] ?? match[3])!,
    types: typesOf((match[2] ?? match[4])!),
  }));
  return heads.map(([, abstract, name, parent]) => ({ name: name!, parent: parent!, isAbstract: !!abstract, methods }));
}

const fits = (wanted: Method, { name, types }: Method) =>
  name === wanted.name &&
  types.length === wanted.types.length &&
  types.every((type, place) => type === wanted.types[place] || !KNOWN_TYPES.includes(type));

/** The methods that JavaScript calls, by the class that declares them. */
const specsIn = (folder: string): [string, Method[]][] =>
  globSync(join(folder, '**/*Spec.java')).map((file) => {
    const methods = readFileSync(file, 'utf8').matchAll(/public abstract \S+ (\w+)\(([^)]*)\)/g);
    return [basename(file, '.java'), [...methods].map(([, name, types]) => ({ name: name!, types: typesOf(types!) }))];
  });

function missingMethods(source: string, generated: [string, Method[]][]): string[] {
  const specs = new Map([...generated, ...specsIn(source)]);
  const classes = globSync(join(source, '**/*.{java,kt}'), { exclude: ['**/{oldarch,paper,test,androidTest}/**'] })
    .map((file) => readFileSync(file, 'utf8'))
    .flatMap(classesOf);
  const lineOf = (own: Class): Class[] => {
    const parent = classes.find(({ name }) => name === own.parent);
    return parent ? [own, ...lineOf(parent)] : [own];
  };
  return classes
    .filter(({ isAbstract }) => !isAbstract)
    .flatMap((own) => {
      const line = lineOf(own);
      const methods = line.flatMap((each) => each.methods);
      const wanted = specs.get(line.at(-1)!.parent) ?? [];
      return wanted
        .filter((each) => !methods.some((method) => fits(each, method)))
        .map(({ name, types }) => `${own.name} lacks ${name}(${types.join(', ')})`);
    });
}

/** A release build ends at a file of rules that isn't there. */
function missingRules(folder: string): string[] {
  const scripts = globSync(join(folder, 'build.gradle*')).map((file) => readFileSync(file, 'utf8'));
  return scripts
    .flatMap((script) => [...script.matchAll(/roguardFiles?\b.*?(?<!ProguardFile\()['"]([\w./-]+)/g)])
    .map(([, file]) => file!)
    .filter((file) => !existsSync(join(folder, file)))
    .map((file) => `${file} is missing`);
}

export function checkAndroidLibraries(generated: string): void {
  const specs = specsIn(generated);
  assert(specs.length > 0, `${generated} holds no generated classes`);
  const command = 'expo-modules-autolinking react-native-config --platform android --json';
  const { dependencies } = JSON.parse(execSync(command, { encoding: 'utf8' })) as {
    dependencies: Record<string, { platforms: { android: { sourceDir: string } | null } }>;
  };
  assert(Object.keys(dependencies).length > 0, 'No library for Android is found');
  const problems = Object.entries(dependencies).flatMap(([library, { platforms }]) => {
    const folder = platforms.android?.sourceDir;
    if (!folder) return [];
    const missing = [...missingRules(folder), ...missingMethods(join(folder, 'src'), specs)];
    return missing.map((problem) => `${library}: ${problem}`);
  });
  assert(problems.length === 0, problems.join('\n'));
}
