import type { UnitOfMeasurementV2 } from '@/api/enums';
import { UOM_MAP_V2 } from '@/text/constants/profile';
import type { AppRadioOption } from '@/ui/AppRadioGroup';

export const whatUomScreenTestIDs = {
  screen: 'what-uom-screen',
  options: { miles: 'miles', kilometers: 'kilometers' },
};

/** The units in which a plan can be shown. */
export const createUOMOptions = (): AppRadioOption<UnitOfMeasurementV2>[] => [
  { value: 'KILOMETERS', label: UOM_MAP_V2('KILOMETERS'), testID: whatUomScreenTestIDs.options.kilometers },
  { value: 'MILES', label: UOM_MAP_V2('MILES'), testID: whatUomScreenTestIDs.options.miles },
];
