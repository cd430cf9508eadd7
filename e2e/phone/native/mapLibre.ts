import { turboModule } from '../support/nativeHalf';

export const mapCamera = turboModule('MLRNCameraModule');
turboModule('MLRNLocationModule');
export const mapCache = turboModule('MLRNOfflineModule', { getPacks: async () => [] });

const OTHERS = [
  'GeoJSONSource',
  'Images',
  'Log',
  'MapView',
  'Network',
  'StaticMap',
  'TransformRequest',
  'VectorSource',
];
for (const name of OTHERS) turboModule(`MLRN${name}Module`);
