import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';

import { startBackend } from '../../e2e/support/backend.ts';
import { launchBrowser } from '../../e2e/support/phone.ts';
import { buildWebApp } from '../webBuild.ts';
import { createBench, type Measure } from './bench.ts';

// `npm run bench [-- name …]`: how the production web app feels in a Chromium slowed four times. Each file in
// measures/ is one name. Figures are shown beside their aims, but only a measure that can't be taken fails.
const MEASURES = join(import.meta.dirname, 'measures');

const known = readdirSync(MEASURES).map((file) => basename(file, '.ts'));
const wanted = process.argv.length > 2 ? process.argv.slice(2) : known;
const unknown = wanted.find((name) => !known.includes(name));
if (unknown) {
  console.error(`There is no measure "${unknown}". There are: ${known.join(', ')}`);
  process.exit(1);
}

// BENCH_SITE names the folder of an earlier build, to compare with.
const backend = await startBackend(process.env.BENCH_SITE ?? buildWebApp());
const browser = await launchBrowser({ optimises: true });
try {
  for (const name of wanted) {
    console.log(name);
    try {
      const { default: measure }: { default: Measure } = await import(join(MEASURES, `${name}.ts`));
      await measure(createBench(browser, backend.address));
    } catch (error) {
      console.error(`  not measured: ${(error as Error).message}`);
      process.exitCode = 1;
    }
    await Promise.all(browser.contexts().map((context) => context.close()));
  }
} finally {
  await browser.close();
  backend.stop();
}
