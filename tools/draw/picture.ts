/** One packaged picture: the file below assets/images, its size in pixels and the drawing, in the same units. */
export interface Picture {
  file: string;
  width: number;
  height: number;
  draw: () => string;
  /** WebP quality; scenes with grain stay light at the usual one. */
  quality?: number;
}
