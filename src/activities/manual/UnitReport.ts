import { useEffect } from 'react';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { useGetRecordActivityUserInfoQuery } from '@/api/generated/account';

/** Tells the runner's unit, apart from the provider so that the first screen doesn't load the request. */
export function UnitReport({ onUnit }: { onUnit: (unit?: UnitOfMeasurementV2) => void }) {
  const unit = useGetRecordActivityUserInfoQuery().data?.userProfile?.unitOfMeasurementV2 ?? undefined;
  useEffect(() => onUnit(unit), [onUnit, unit]);
  return null;
}
