import { useEffect } from 'react';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { useGetUserUomQuery } from '@/api/generated/order';

/** Tells the runner's unit, apart from the provider so that the first screen doesn't load the request. */
export function UnitReport({ onUnit }: { onUnit: (unit?: UnitOfMeasurementV2) => void }) {
  const unit = useGetUserUomQuery().data?.userProfile?.unitOfMeasurementV2 ?? undefined;
  useEffect(() => onUnit(unit), [onUnit, unit]);
  return null;
}
