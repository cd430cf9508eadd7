import { globSync, readFileSync } from 'node:fs';

import ts from 'typescript';

import { screens } from '../../e2e/screens/index.ts';
import * as names from '../../src/services/routes/names.ts';
import { conclude } from './files.ts';

/** Every route that opens a screen has an entry in e2e/screens. */
const routes: Record<string, string> = names;
const isNavigator = (route: string) => /(Stack|Root)$/.test(route);

/** The constants that this file joins to something: `[route.ROUTE_…]: screen`. */
function routesIn(file: string): string[] {
  const source = ts.createSourceFile(file, readFileSync(file, 'utf8'), ts.ScriptTarget.Latest, true);
  const found: string[] = [];
  const visit = (node: ts.Node) => {
    if (ts.isPropertyAssignment(node) && ts.isComputedPropertyName(node.name)) {
      const constant = /ROUTE_\w+/.exec(node.name.getText())?.[0];
      if (constant) found.push(constant);
    }
    node.forEachChild(visit);
  };
  visit(source);
  return found;
}

const files = globSync(['src/app/routeTable/*.{ts,tsx}', 'src/app/*Navigator.tsx']);
const joined = [...new Set(files.flatMap(routesIn))].filter((constant) => !isNavigator(routes[constant]!));
const listed = new Set<string>(screens.map(({ route, leadsTo }) => leadsTo ?? route));
const missing = joined.filter((constant) => !listed.has(routes[constant]!));

const problems = missing.map((constant) => `${constant} has no entry in e2e/screens`);
conclude(
  joined.length > 0 ? problems : ['No routes found'],
  `screens: ${joined.length} routes, in ${screens.length} entries`,
);
