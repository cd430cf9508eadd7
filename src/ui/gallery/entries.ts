import type { GalleryEntry } from './types';

interface Modules {
  (path: string): { default: GalleryEntry };
  keys(): string[];
}

declare const require: {
  context(folder: string, recursive: boolean, pattern: RegExp): Modules;
};

const modules = require.context('..', true, /\.gallery\.tsx$/);

export const entries = modules
  .keys()
  .map((path) => ({ name: /([^/]+)\.gallery\.tsx$/.exec(path)![1]!, ...modules(path).default }))
  .sort((a, b) => a.name.localeCompare(b.name));
