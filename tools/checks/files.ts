import { existsSync, readdirSync, statSync } from 'node:fs';
import { join, relative } from 'node:path';

/** Every file that the paths name, folders opened, as paths from the repository's root. */
export function filesIn(paths: string[]): string[] {
  return paths
    .map((path) => relative(process.cwd(), path) || '.')
    .flatMap((path) => {
      if (!existsSync(path)) throw new Error(`${path} doesn't exist`);
      if (statSync(path).isFile()) return [path];
      return readdirSync(path, { recursive: true, withFileTypes: true })
        .filter((entry) => entry.isFile())
        .map((entry) => join(entry.parentPath, entry.name));
    });
}

export const isSource = (file: string): boolean => /^src\/.*(?<!\.d)\.tsx?$/.test(file);

/** Tests and the kits in folders named "testing", which no bundle holds. */
export const isTestCode = (file: string): boolean => /\.test\.tsx?$|\/testing(\/|$)/.test(file);

/** Ends a check: with its problems, or with the line that says all is well. */
export function conclude(problems: string[], allWell: string): void {
  if (problems.length === 0) return console.log(allWell);
  console.error(problems.join('\n'));
  process.exitCode = 1;
}
