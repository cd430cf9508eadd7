import { useEffect } from 'react';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { useGetUserUomQuery } from '@/api/generated/order';
import { getDefaultUom } from '@/text/units';

/** Tells the runner's unit, apart from the provider so that the first screen doesn't load the request. */
export function UnitReport({ onUnit }: { onUnit: (unit?: UnitOfMeasurementV2) => void }) {
  const { data } = useGetUserUomQuery();
  const unit = data && (data.userProfile?.unitOfMeasurementV2 ?? getDefaultUom());
  useEffect(() => onUnit(unit), [onUnit, unit]);
  return null;
}
