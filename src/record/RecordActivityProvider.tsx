import { type ReactNode, useState } from 'react';

import { useAuthSelector } from '@/services/authContext';
import { FeatureFlag } from '@/services/flags';
import { useIsOpened } from '@/services/hooks/useIsOpened';
import { onDemand, useOnDemand } from '@/services/onDemand';
import { isRecorderBusy } from '@/services/recordingStatus';
import { createSelectorContext } from '@/services/selectorContext';

import { useUnheardFixes } from './location/backgroundFixes';
import { useCheckLoggedInFeatureGate } from './location/useCheckLoggedInFeatureGate';
import { createOutdoorLink } from './outdoor/engine/link';
import type { RecordActivityValue } from './outdoor/engine/types';

const engine = onDemand(() => import('./outdoor/engine/OutdoorHost'));

const [, useRecordActivitySelector, RecorderSource] = createSelectorContext<RecordActivityValue>('RecordActivity');

export { useRecordActivitySelector };

/** The recorder of outdoor runs. Its value changes twice a second during a run: select single fields. */
export function RecordActivityProvider({ children }: { children: ReactNode }) {
  const [link] = useState(createOutdoorLink);
  const [wasInterrupted] = useState(isRecorderBusy);
  const isLoggedIn = useAuthSelector((auth) => auth.isLoggedIn);
  const { featureEnabled } = useCheckLoggedInFeatureGate(FeatureFlag.GEOLOCATION_V2);
  // The first answer holds for as long as the app runs.
  const [useGeolocationV2, setUseGeolocationV2] = useState(featureEnabled);
  if (useGeolocationV2 === null && featureEnabled !== null) setUseGeolocationV2(featureEnabled);
  // When iOS starts the app behind others, only a fix shows that the run goes on. A message would keep a left one alive.
  const isOpened = useIsOpened();
  const isAwake = useUnheardFixes() || isOpened;
  const code = useOnDemand(engine, isAwake && (isLoggedIn || wasInterrupted));

  return (
    <RecorderSource value={link}>
      {code && <code.OutdoorHost link={link} useGeolocationV2={useGeolocationV2} />}
      {children}
    </RecorderSource>
  );
}
