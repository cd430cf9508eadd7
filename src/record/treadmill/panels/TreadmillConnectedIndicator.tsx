import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { clock } from '@/platform/clock';
import { strings } from '@/text';
import { formatBLEDeviceName } from '@/text/deviceName';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { useIsSeen } from '@/ui/motion/useIsSeen';
import { SPACING, useThemeColors } from '@/ui/theme';

import { RSSISignalIndicatorView } from '../../ble/RSSISignalIndicatorView';
import type { BLEDevice } from '../../ble/types';
import { useBLE } from '../../BLEProvider';
import { useRecordTreadmillActivity } from '../../RecordTreadmillActivityProvider';

const SIGNAL_PERIOD_MS = 1000;

/** Names the machine, and shows how well it is heard. Nothing without one. */
export function TreadmillConnectedIndicator() {
  const device = useRecordTreadmillActivity((recorder) => recorder.device);
  const { text: color } = useThemeColors().shuttleGrey;
  if (!device) return null;
  const text = { type: 'bodyXsBold', color, numberOfLines: 1, maxFontSizeMultiplier: 1.2 } as const;
  return (
    <View style={styles.line}>
      <Icon name="indoorRun" size={SPACING.s16} color={color} />
      <AppText {...text} style={styles.name}>
        {formatBLEDeviceName(device.name, device.id)}
      </AppText>
      <AppText {...text} textTransform="uppercase">
        {strings.recordTreadmillActivity.connected}
      </AppText>
      <Signal device={device} />
    </View>
  );
}

function Signal({ device }: { device: BLEDevice }) {
  const readSignal = useBLE((ble) => ble.readSignal);
  const [rssi, setRssi] = useState<number>();
  const isSeen = useIsSeen();

  useEffect(() => {
    if (!isSeen) return;
    const read = () => void readSignal(device).then((heard) => heard !== null && setRssi(heard));
    const timer = clock.setInterval(read, SIGNAL_PERIOD_MS);
    return () => clock.clearInterval(timer);
  }, [device, isSeen, readSignal]);

  return <RSSISignalIndicatorView rssi={rssi} iconSize={13} />;
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s4,
    paddingHorizontal: SPACING.s16,
    paddingVertical: SPACING.s4,
  },
  name: { flex: 1 },
});
