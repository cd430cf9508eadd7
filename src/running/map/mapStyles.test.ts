import { validateStyleMin } from '@maplibre/maplibre-gl-style-spec';

import { groundOf } from '@/platform/map/ground';
import { styleOf } from '@/platform/map/style';

import { GoogleMapsStyleDark, GoogleMapsStyleLight } from './mapStyles';

const ground = groundOf({
  version: 8,
  glyphs: 'https://maps.example/{fontstack}/{range}.pbf',
  sources: {
    relief: { type: 'raster', url: 'https://maps.example/relief' },
    streets: { type: 'vector', url: 'https://maps.example/streets' },
  },
  layers: [{ id: 'names', type: 'symbol', source: 'streets', layout: { 'text-font': ['Sans Regular'] } }],
});

const colors = (rules: Parameters<typeof styleOf>[0]) =>
  Object.fromEntries(styleOf(rules, ground).layers.map(({ id, paint }) => [id, Object.values(paint!)[0]]));

test.each([GoogleMapsStyleDark, GoogleMapsStyleLight])('%p makes a style that the library takes', (rules) => {
  expect(validateStyleMin(styleOf(rules(true), ground))).toEqual([]);
});

test('later rules replace, lighten and hide what earlier ones gave', () => {
  expect(colors(GoogleMapsStyleLight(true))).toMatchObject({
    land: 'rgb(245,245,245)',
    'area-water': 'rgb(195,208,233)',
    'area-poi.park-grass-wood': 'rgb(212,238,210)',
    'line-road.local-minor': 'rgb(255,255,255)',
  });
  const dark = colors(GoogleMapsStyleDark(true));
  expect(dark).toMatchObject({ land: 'rgb(28,28,28)', 'line-road.highway-motorway-trunk': 'rgb(62,62,62)' });
  expect(Object.keys(dark).filter((id) => id.includes('poi.park'))).toEqual([]);
});

test('without labels no street or town is named', () => {
  const named = (rules: Parameters<typeof styleOf>[0]) =>
    Object.keys(colors(rules)).filter((id) => id.startsWith('label'));
  expect(named(GoogleMapsStyleLight(true))).toContain('label-road.local-minor-path');
  expect(named(GoogleMapsStyleLight(false))).toEqual([]);
  expect(named(GoogleMapsStyleDark(false))).toEqual(['label-administrative.country-country']);
});
