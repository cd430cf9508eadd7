/** A browser's own: the library's would hold up the first screen, and add two components to every icon of a list. */
export const Svg = 'svg';
export const Path = 'path';
