/** A drawing on a 24 by 24 grid: `line` is stroked 2 wide with round ends, `solid` is filled. */
export interface IconDrawing {
  line?: string;
  solid?: string;
}
