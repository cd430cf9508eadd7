import { readdirSync } from 'node:fs';
import { join } from 'node:path';

/** Every TypeScript file below a folder of the project. */
export function sourceFiles(folder: string): string[] {
  return readdirSync(join(process.cwd(), folder), { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file))
    .map((file) => join(process.cwd(), folder, file));
}
