import { useEffect, useEffectEvent } from 'react';

import { screen } from '@/platform/screen';
import { startBackgroundClock } from '@/running/recording/startBackgroundClock';

/** While a record screen exists, this keeps the display on and gives it a tick that goes on behind other apps. */
export function RecordSilentVideo({ updateTimer }: { updateTimer(): void }) {
  const onTick = useEffectEvent(updateTimer);
  useEffect(() => startBackgroundClock(() => onTick()), []);
  useEffect(() => screen.keepAwake(), []);
  return null;
}
