/*
 * Turns the app's style rules into a style and layers for the map library. For each table entry
 * colorOf boils the rules down to one colour, and an entry without a colour gets no layer. styleOf
 * stacks the results on the land, from the bottom up, once the tiles' source is known; before that
 * there is only land. The route and the runner have shapes and layers of their own, outside that
 * style.
 */
import type {
  CircleLayerSpecification,
  ExpressionSpecification,
  LayerSpecification,
  LineLayerSpecification,
  StyleSpecification,
} from 'maplibre-gl';

import { lineOf, toLngLat } from './geometry';
import type { Ground } from './ground';
import type { Coordinate, MapStyleRule } from './types';

/**
 * Ties the layers to the tiles: layerOf names this source, and styleOf files the source under the
 * same key.
 */
export const GROUND = 'ground';

/** What the phones' library and the browser's agree on. */
type Style = Pick<StyleSpecification, 'version' | 'sources' | 'glyphs' | 'layers'>;

/**
 * A rule without a type covers everything, and the dot keeps to whole words: "road" covers
 * "road.local". It doesn't work upwards, so asking for "all" finds only the rules for everything.
 */
const covers = (ruled = 'all', kind: string) => ruled === 'all' || kind === ruled || kind.startsWith(`${ruled}.`);

/** Moves each of red, green and blue by a share of its way to the goal; away from it for a negative share. */
const towards = (rgb: number[], goal: number, share: number) =>
  rgb.map((part) => Math.max(0, Math.min(255, part + (goal - part) * share)));

/** The colour that the rules leave an element with; none when it is hidden or was never given one. */
export function colorOf(rules: readonly MapStyleRule[], feature: string, element: string): string | undefined {
  let rgb: number[] | undefined;
  let isVisible = true;
  for (const { featureType, elementType, stylers } of rules) {
    if (!covers(featureType, feature) || !covers(elementType, element)) continue;
    // Order matters: later rules and stylers work on the colour left by earlier ones, and within a
    // styler the colour is set before it is shifted. A shift before any colour does nothing.
    for (const { color, lightness, saturation, visibility } of stylers) {
      // The last word counts. The colour is still worked out while hidden, so a later rule can
      // show it again.
      if (visibility) isVisible = visibility !== 'off';
      // Reads two hex digits each after the "#", so a colour needs all six.
      if (color) rgb = [1, 3, 5].map((at) => parseInt(color.slice(at, at + 2), 16));
      // Lightness 50 takes a part of 100 halfway to 255, to 177.5; -50 takes it halfway to 0, to
      // 50.
      if (rgb && lightness) rgb = towards(rgb, +lightness > 0 ? 255 : 0, Math.abs(+lightness) / 100);
      // The goal is the grey midway between the strongest and weakest part. For 200, 100, 0 that
      // is 100: saturation -50 gives 150, 100, 50, while 50 pushes outwards to 250, 100 and, after
      // clamping, 0.
      if (rgb && saturation) rgb = towards(rgb, (Math.max(...rgb) + Math.min(...rgb)) / 2, -saturation / 100);
    }
  }
  return isVisible && rgb ? `rgb(${rgb.map(Math.round).join(',')})` : undefined;
}

/** A feature of the rules, the layer of the tiles that holds it, and its classes there. */
type Kind = [feature: string, layer: string, classes?: (string | number)[]];

const AREAS: Kind[] = [
  ['poi.park', 'landcover', ['grass', 'wood']],
  ['water', 'water'],
];

/** With their width in points at street level, and the level from which they are drawn. */
const LINES: [Kind, width: number, from: number][] = [
  [['water', 'waterway'], 3, 10],
  [['transit.line', 'transportation', ['rail', 'transit']], 1.5, 11],
  [['road.local', 'transportation', ['path', 'track', 'service']], 2, 13],
  [['road.local', 'transportation', ['minor']], 6, 11],
  [['road.arterial', 'transportation', ['primary', 'secondary', 'tertiary']], 9, 7],
  [['road.highway', 'transportation', ['motorway', 'trunk']], 11, 4],
];

const LABELS: [Kind, size: number][] = [
  [['road.local', 'transportation_name', ['minor', 'path']], 11],
  [['road.arterial', 'transportation_name', ['primary', 'secondary', 'tertiary']], 12],
  [['road.highway', 'transportation_name', ['motorway', 'trunk']], 12],
  [['water', 'water_name'], 12],
  [['poi.park', 'poi', ['park']], 11],
  [['administrative.neighborhood', 'place', ['suburb', 'quarter', 'neighbourhood']], 12],
  [['administrative.locality', 'place', ['city', 'town', 'village']], 14],
  [['administrative.province', 'place', ['state', 'province']], 12],
  [['administrative.country', 'place', ['country']], 14],
];

const among = (property: string, values: (string | number)[]): ExpressionSpecification => [
  'in',
  ['get', property],
  ['literal', values],
];

/**
 * Layer ids must be unique in a style, so the classes are part of them: "road.local" has two
 * lines. Without classes there is no filter, and the whole tile layer is drawn.
 */
const layerOf = (type: string, [feature, layer, classes]: Kind) => ({
  id: [type, feature, ...(classes ?? [])].join('-'),
  source: GROUND,
  'source-layer': layer,
  ...(classes && { filter: among('class', classes) }),
});

const ROUND = { 'line-cap': 'round', 'line-join': 'round' } as const;

/**
 * Later layers cover earlier ones: areas lie under lines, and LINES runs from waterways up to
 * highways, so that large roads stay on top where they cross small ones.
 */
function shapes(rules: readonly MapStyleRule[]): LayerSpecification[] {
  const layers: LayerSpecification[] = [];
  for (const kind of AREAS) {
    const color = colorOf(rules, kind[0], 'geometry.fill');
    if (color) layers.push({ ...layerOf('area', kind), type: 'fill', paint: { 'fill-color': color } });
  }
  for (const [kind, width, minzoom] of LINES) {
    const color = colorOf(rules, kind[0], 'geometry.fill');
    if (!color) continue;
    // Pairs of zoom and width: a highway of 11 is 0.5 wide up to zoom 8, 11 at 15 and 33 from 18
    // on.
    const widths: ExpressionSpecification = [
      'interpolate',
      ['exponential', 1.5],
      ['zoom'],
      8,
      0.5,
      15,
      width,
      18,
      3 * width,
    ];
    const paint = { 'line-color': color, 'line-width': widths };
    layers.push({ ...layerOf('line', kind), type: 'line', minzoom, layout: ROUND, paint });
  }
  // Borders take the stroke colour, not the fill, and filter by level instead of class.
  const border = colorOf(rules, 'administrative.country', 'geometry.stroke');
  if (border)
    layers.push({
      ...layerOf('line', ['administrative.country', 'boundary']),
      type: 'line',
      filter: among('admin_level', [2]),
      paint: { 'line-color': border, 'line-width': 1.2 },
    });
  return layers;
}

function labels(rules: readonly MapStyleRule[], font: string[]): LayerSpecification[] {
  // One halo serves all names, so only rules that cover every feature can colour it.
  const halo = colorOf(rules, 'all', 'labels.text.stroke');
  return LABELS.flatMap(([kind, size]) => {
    const color = colorOf(rules, kind[0], 'labels.text.fill');
    if (!color) return [];
    return {
      ...layerOf('label', kind),
      type: 'symbol',
      layout: {
        'text-field': ['get', 'name'],
        'text-font': font,
        'text-size': size,
        'symbol-placement': kind[1] === 'transportation_name' ? 'line' : 'point',
      },
      paint: { 'text-color': color, ...(halo && { 'text-halo-color': halo, 'text-halo-width': 1.2 }) },
    };
  });
}

/**
 * Also the page's background in the browser, where it shows even if the library can't be loaded.
 */
export const landColor = (rules: readonly MapStyleRule[]): string =>
  colorOf(rules, 'landscape.natural', 'geometry.fill') ?? 'transparent';

/** The rules as a style that the library reads: land, parks, water, roads, borders and names. */
export function styleOf(rules: readonly MapStyleRule[], ground: Ground | undefined): Style {
  const land: LayerSpecification = { id: 'land', type: 'background', paint: { 'background-color': landColor(rules) } };
  if (!ground) return { version: 8, sources: {}, layers: [land] };
  const { source, lettering } = ground;
  // Names need glyphs and a font; without lettering the labels are left out and the shapes still
  // drawn.
  return {
    version: 8,
    sources: { [GROUND]: source },
    ...(lettering && { glyphs: lettering.glyphs }),
    layers: [land, ...shapes(rules), ...(lettering ? labels(rules, lettering.font) : [])],
  };
}

const NOTHING: GeoJSON.GeoJSON = { type: 'FeatureCollection', features: [] };

/**
 * A line needs two points, so a shorter route becomes an empty collection.
 */
export const routeShape = (route: readonly Coordinate[]): GeoJSON.GeoJSON =>
  route.length > 1 ? { type: 'LineString', coordinates: lineOf(route) } : NOTHING;

export const runnerShape = (place: Coordinate | undefined): GeoJSON.GeoJSON =>
  place ? { type: 'Point', coordinates: toLngLat(place) } : NOTHING;

export const routeLayer = (color: string, width: number): LineLayerSpecification => ({
  id: 'route',
  source: 'route',
  type: 'line',
  layout: ROUND,
  paint: { 'line-color': color, 'line-width': width },
});

export const RUNNER_LAYER: CircleLayerSpecification = {
  id: 'runner',
  source: 'runner',
  type: 'circle',
  paint: { 'circle-radius': 7, 'circle-color': '#2F80ED', 'circle-stroke-width': 3, 'circle-stroke-color': '#FFFFFF' },
};
