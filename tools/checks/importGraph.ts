import { posix } from 'node:path';

import ts from 'typescript';

export interface Import {
  specifier: string;
  line: number;
  /** With the importing file, on demand, or never, since only types are taken. */
  loads: 'at once' | 'on demand' | 'never';
  /** The values taken, by their exported names; "*" for all. */
  names: string[];
}

export const PLATFORMS = ['web', 'ios', 'android'] as const;
type Platform = (typeof PLATFORMS)[number];

export function importsOf(file: string, code: string): Import[] {
  const source = ts.createSourceFile(file, code, ts.ScriptTarget.Latest);
  const found: Import[] = [];
  const add = (specifier: ts.Node | undefined, loads: Import['loads'], names: string[]) => {
    if (!specifier || !ts.isStringLiteralLike(specifier)) return;
    const line = source.getLineAndCharacterOfPosition(specifier.getStart(source)).line + 1;
    found.push({ specifier: specifier.text, line, loads, names });
  };
  const visit = (node: ts.Node) => {
    if (ts.isImportDeclaration(node) || ts.isExportDeclaration(node)) {
      const names = valuesOf(node);
      add(node.moduleSpecifier, names.length > 0 ? 'at once' : 'never', names);
    } else if (ts.isCallExpression(node)) {
      const callee = node.expression;
      if (callee.kind === ts.SyntaxKind.ImportKeyword) add(node.arguments[0], 'on demand', ['*']);
      if (ts.isIdentifier(callee) && callee.text === 'require') add(node.arguments[0], 'at once', ['*']);
    }
    ts.forEachChild(node, visit);
  };
  visit(source);
  return found;
}

function valuesOf(node: ts.ImportDeclaration | ts.ExportDeclaration): string[] {
  const isImport = ts.isImportDeclaration(node);
  if (isImport ? node.importClause?.isTypeOnly : node.isTypeOnly) return [];
  const taken = isImport ? node.importClause?.namedBindings : node.exportClause;
  const main = isImport && node.importClause?.name ? ['default'] : [];
  if (!taken) return main.length > 0 ? main : ['*'];
  if (!('elements' in taken)) return ['*'];
  const values = [...taken.elements].filter((element) => !element.isTypeOnly);
  return [...main, ...values.map((element) => (element.propertyName ?? element.name).text)];
}

/** Where a specifier points within the repository, without an ending; undefined for a library. */
export function pathOf(from: string, specifier: string): string | undefined {
  if (specifier.startsWith('@/')) return posix.join('src', specifier.slice(2));
  if (specifier.startsWith('@assets/')) return specifier.slice(1);
  return specifier.startsWith('.') ? posix.join(posix.dirname(from), specifier) : undefined;
}

/** The file that the bundler takes for this platform. */
export function resolve(path: string, platform: Platform, files: ReadonlyMap<string, unknown>): string | undefined {
  const variants = platform === 'web' ? ['.web', ''] : [`.${platform}`, '.native', ''];
  const endings = ['.ts', '.tsx'].flatMap((ending) => variants.map((variant) => variant + ending));
  const candidates = [path, ...[path, posix.join(path, 'index')].flatMap((base) => endings.map((end) => base + end))];
  return candidates.find((file) => files.has(file));
}

/** Who imports each file, be it for a type and on one platform only. */
export function findImporters(imports: ReadonlyMap<string, Import[]>): Map<string, Set<string>> {
  const importers = new Map([...imports.keys()].map((file) => [file, new Set<string>()]));
  for (const [file, taken] of imports) {
    const paths = taken.map(({ specifier }) => pathOf(file, specifier)).filter((path) => path !== undefined);
    for (const path of new Set(paths)) {
      for (const platform of PLATFORMS) importers.get(resolve(path, platform, imports) ?? '')?.add(file);
    }
  }
  return importers;
}

/** Each platform has other files and so other circles. A circle ends with the file that it begins with. */
export function findCircles(imports: ReadonlyMap<string, Import[]>): string[][] {
  const circles = new Map<string, string[]>();
  for (const platform of PLATFORMS) {
    const done = new Set<string>();
    const trail: string[] = [];
    const visit = (file: string) => {
      if (done.has(file)) return;
      if (trail.includes(file)) {
        const members = trail.slice(trail.indexOf(file));
        circles.set([...members].sort().join(), [...members, file]);
        return;
      }
      trail.push(file);
      for (const { specifier, loads } of imports.get(file) ?? []) {
        const path = loads === 'at once' && pathOf(file, specifier);
        const target = path && resolve(path, platform, imports);
        if (target) visit(target);
      }
      trail.pop();
      done.add(file);
    };
    for (const file of imports.keys()) visit(file);
  }
  return [...circles.values()];
}
