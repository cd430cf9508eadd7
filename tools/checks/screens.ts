import { globSync, readFileSync } from 'node:fs';

import ts from 'typescript';

import { screens } from '../../e2e/screens/index.ts';
import * as names from '../../src/services/routes/names.ts';

/** Every route that opens a built screen has an entry in e2e/screens. */
const routes: Record<string, string> = names;
const isNavigator = (route: string) => /(Stack|Root)$/.test(route);

/** The constants that this file joins to something other than a placeholder: `[route.ROUTE_…]: screen`. */
function builtIn(file: string): string[] {
  const source = ts.createSourceFile(file, readFileSync(file, 'utf8'), ts.ScriptTarget.Latest, true);
  const found: string[] = [];
  const visit = (node: ts.Node) => {
    if (ts.isPropertyAssignment(node) && ts.isComputedPropertyName(node.name)) {
      const constant = /ROUTE_\w+/.exec(node.name.getText())?.[0];
      if (constant && !/\bplaceholder\(/.test(node.initializer.getText())) found.push(constant);
    }
    node.forEachChild(visit);
  };
  visit(source);
  return found;
}

const files = globSync(['src/app/routeTable/*.{ts,tsx}', 'src/app/*Navigator.tsx']);
const built = [...new Set(files.flatMap(builtIn))].filter((constant) => !isNavigator(routes[constant]!));
const listed = new Set<string>(screens.map(({ route, leadsTo }) => leadsTo ?? route));
const missing = built.filter((constant) => !listed.has(routes[constant]!));

if (built.length === 0 || missing.length > 0) {
  console.error(missing.map((constant) => `${constant} has no entry in e2e/screens`).join('\n') || 'No routes found');
  process.exit(1);
}
console.log(`screens: ${built.length} built routes, in ${screens.length} entries`);
