import { type ReactNode, useState } from 'react';

import { useIsOpened } from '@/services/hooks/useIsOpened';
import { onDemand, useOnDemand } from '@/services/onDemand';
import { getActivityType } from '@/services/recordingStatus';
import { createSelectorContext } from '@/services/selectorContext';

import { createTreadmillLink } from './treadmill/engine/link';
import type { RecordTreadmillActivityValue } from './treadmill/engine/types';

const engine = onDemand(() => import('./treadmill/engine/TreadmillHost'));

const [, useRecordTreadmillActivity, RecorderSource] =
  createSelectorContext<RecordTreadmillActivityValue>('RecordTreadmillActivity');

export { useRecordTreadmillActivity };

/**
 * The recorder of treadmill runs, loaded by its first operation or by a run that a kill interrupted. Its value changes
 * several times a second during a run: select single fields.
 */
export function RecordTreadmillActivityProvider({ children }: { children: ReactNode }) {
  const [isNeeded, setIsNeeded] = useState(() => getActivityType() === 'INDOOR_RUN');
  const [link] = useState(() => createTreadmillLink(isNeeded, () => setIsNeeded(true)));
  const isOpened = useIsOpened();
  const code = useOnDemand(engine, isNeeded && isOpened);

  return (
    <RecorderSource value={link}>
      {code && <code.TreadmillHost link={link} />}
      {children}
    </RecorderSource>
  );
}
