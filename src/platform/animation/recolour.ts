interface Shape {
  ty: string;
  c?: { a?: number; k: unknown };
  it?: Shape[];
}

interface Layer {
  nm?: string;
  shapes?: Shape[];
}

export interface Drawing {
  layers: Layer[];
  assets?: { layers?: Layer[] }[];
}

/** Gives the named layers new fills and strokes. */
export function recolour(drawing: Drawing, colors: Record<string, string>): Drawing {
  const layers = [...drawing.layers, ...(drawing.assets ?? []).flatMap((asset) => asset.layers ?? [])];
  for (const layer of layers) {
    const color = layer.nm && colors[layer.nm];
    if (color) paint(layer.shapes, toChannels(color));
  }
  return drawing;
}

function paint(shapes: Shape[] = [], channels: number[]) {
  for (const shape of shapes) {
    if (shape.ty === 'fl' || shape.ty === 'st') shape.c = { a: 0, k: channels };
    paint(shape.it, channels);
  }
}

const toChannels = (color: string) => [
  ...[1, 3, 5].map((start) => parseInt(color.slice(start, start + 2), 16) / 255),
  1,
];
