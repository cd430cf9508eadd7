import { turboModule } from '../support/nativeHalf';

export const mapCamera = turboModule('MLRNCameraModule');
export const mapLocation = turboModule('MLRNLocationModule');

const OTHERS = [
  'GeoJSONSource',
  'Images',
  'Log',
  'MapView',
  'Network',
  'Offline',
  'StaticMap',
  'TransformRequest',
  'VectorSource',
];
for (const name of OTHERS) turboModule(`MLRN${name}Module`);
