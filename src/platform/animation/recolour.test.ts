import { recolour } from './recolour';

const fill = () => ({ ty: 'fl', c: { a: 0, k: [0, 0, 0, 1] } });

test('recolours the named layers, nested ones too', () => {
  const drawing = recolour(
    {
      layers: [
        { nm: 'cloud', shapes: [{ ty: 'gr', it: [fill()] }] },
        { nm: 'sun', shapes: [fill()] },
      ],
      assets: [{ layers: [{ nm: 'cloud', shapes: [fill()] }] }],
    },
    { cloud: '#FF0000' },
  );
  expect(drawing.layers[0]!.shapes![0]!.it![0]!.c!.k).toEqual([1, 0, 0, 1]);
  expect(drawing.assets![0]!.layers![0]!.shapes![0]!.c!.k).toEqual([1, 0, 0, 1]);
  expect(drawing.layers[1]!.shapes![0]!.c!.k).toEqual([0, 0, 0, 1]);
});
