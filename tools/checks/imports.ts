/** Holds the app to the rules of importRules.ts: `npx node tools/checks/imports.ts [files]`. */
import { readFileSync } from 'node:fs';

import { conclude, filesIn, isSource } from './files.ts';
import { findProblems, SHARED_BY_FEATURES } from './importRules.ts';

// A circle may lead through any file, so all are read even when only a few are judged.
const sources = new Map(
  filesIn(['src'])
    .filter(isSource)
    .map((file) => [file, readFileSync(file, 'utf8')]),
);
const named = process.argv.slice(2);
const judged = new Set(named.length > 0 ? filesIn(named).filter(isSource) : sources.keys());

const problems = findProblems(sources).filter(({ files }) => files.some((file) => judged.has(file)));
const gone = SHARED_BY_FEATURES.filter((file) => !sources.has(file));
conclude(
  [...problems.map(({ text }) => text), ...gone.map((file) => `SHARED_BY_FEATURES names ${file}, which is gone`)],
  `imports: ${judged.size} files keep the rules of tools/checks/importRules.ts`,
);
