import { type ReactNode, type SetStateAction, useRef, useState } from 'react';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import {
  checkLaps,
  type ManualActivityForm,
  newManualActivity,
  withDerivedFields,
} from '@/running/activity/manualForm';
import { onDemand, useOnDemand } from '@/services/onDemand';
import { createSelectorContext } from '@/services/selectorContext';

interface ManualActivity extends ReturnType<typeof checkLaps> {
  activity: ManualActivityForm;
  setActivity(next: SetStateAction<ManualActivityForm>): void;
  /** Every way into the flow starts with it: nothing else clears the last entry. */
  buildNewActivity(fields?: Partial<ManualActivityForm>): void;
}

const EMPTY_FORM = { ...newManualActivity(), placeholderName: '' };

export const [ManualActivityContext, useManualActivityContextSelector] = createSelectorContext<ManualActivity>(
  'ManualActivity',
  { activity: EMPTY_FORM, setActivity() {}, buildNewActivity() {}, ...checkLaps(EMPTY_FORM) },
);

const unitReport = onDemand(() => import('./manual/UnitReport'));

function useManualActivity(defaultActivity?: Partial<ManualActivityForm>) {
  const [activity, setForm] = useState(() => newManualActivity(defaultActivity));
  const unit = useRef<UnitOfMeasurementV2>(undefined);

  const setActivity: ManualActivity['setActivity'] = (next) =>
    setForm((current) => withDerivedFields(typeof next === 'function' ? next(current) : next));
  const buildNewActivity: ManualActivity['buildNewActivity'] = (fields) =>
    setForm(newManualActivity({ uom: unit.current ?? 'KILOMETERS', ...fields }));
  const setUnit = (uom?: UnitOfMeasurementV2) => {
    unit.current = uom;
  };

  return [{ activity, setActivity, buildNewActivity, ...checkLaps(activity) }, setUnit] as const;
}

interface ManualActivityProviderProps {
  defaultActivity?: Partial<ManualActivityForm>;
  children: ReactNode;
}

/** The activity being entered by hand, which all steps of the flow read and change. */
export function ManualActivityProvider({ defaultActivity, children }: ManualActivityProviderProps) {
  const [value, setUnit] = useManualActivity(defaultActivity);
  const UnitReport = useOnDemand(unitReport)?.UnitReport;
  return (
    <ManualActivityContext value={value}>
      {UnitReport && <UnitReport onUnit={setUnit} />}
      {children}
    </ManualActivityContext>
  );
}
