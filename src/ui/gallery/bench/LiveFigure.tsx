import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';

import { clock } from '@/platform/clock';
import { createSelectorContext } from '@/services/selectorContext';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';

const UPDATES_EVERY_MS = 100;
const [LiveRun, useLiveRun] = createSelectorContext<{ seconds: number; laps: number }>('LiveRun');
const LAPS = Array.from({ length: 40 }, (_, index) => index + 1);

/** A screen full of figures of which one changes all the time, as while a run is recorded. */
export default function LiveFigure() {
  const [seconds, setSeconds] = useState(0);
  useEffect(() => {
    const timer = clock.setInterval(() => setSeconds((value) => value + 1), UPDATES_EVERY_MS);
    return () => clock.clearInterval(timer);
  }, []);
  return (
    <LiveRun value={{ seconds, laps: LAPS.length }}>
      <Screen />
    </LiveRun>
  );
}

function Screen() {
  return (
    <ScrollView>
      <Stopwatch />
      {LAPS.map((lap) => (
        <Lap key={lap} lap={lap} />
      ))}
    </ScrollView>
  );
}

const Stopwatch = () => (
  <AppText type="titleLg" testID="stopwatch">
    {useLiveRun(({ seconds }) => seconds)}
  </AppText>
);

function Lap({ lap }: { lap: number }) {
  const laps = useLiveRun((run) => run.laps);
  return (
    <AppText type="bodyMd">
      <Icon name="run" size={16} /> Lap {lap} of {laps}
    </AppText>
  );
}
