import { useEffect } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';

import { strings } from '@/text';
import { AlertText } from '@/ui/AlertText';
import { AppText } from '@/ui/AppText';
import { SPACING, useThemeColors } from '@/ui/theme';

import { useBLE } from '../BLEProvider';
import { BLEDeviceListSection } from './BLEDeviceListSection';
import type { BLEDevice } from './types';

/**
 * A list that closes as another opens ends its scan first, so the other's goes on. Any failure ends a scan too: a change
 * of `renewal` starts it again.
 */
export function useScanWhile(isOpen: boolean, renewal?: unknown): void {
  const { startScan, stopScan } = useBLE(({ startScan, stopScan }) => ({ startScan, stopScan }));
  useEffect(() => {
    if (!isOpen) return;
    void startScan();
    return () => void stopScan();
  }, [isOpen, renewal, startScan, stopScan]);
}

const MAX_HEIGHT = 360;

interface DeviceChoiceProps {
  onDeviceSelected(device: BLEDevice): Promise<unknown>;
  /** Shown in red under the machines. */
  failure?: string;
  isSearching: boolean;
}

/** The connected machine, and below it those that were found. */
export function DeviceChoice({ onDeviceSelected, failure, isSearching }: DeviceChoiceProps) {
  const { red, shuttleGrey } = useThemeColors();
  const { last, isConnected, found } = useBLE(({ lastConnectedDevice, isConnected, connectableDevices }) => ({
    last: lastConnectedDevice,
    isConnected,
    found: connectableDevices,
  }));
  const { height } = useWindowDimensions();
  // On a small screen a long list would push the failure out of sight.
  const maxHeight = failure ? Math.min(MAX_HEIGHT, height * 0.27) : MAX_HEIGHT;
  const lastOnly = new Map(last ? [[last.id, last]] : []);
  // A machine whose link was lost is offered at once, but not as connected.
  const offered = isConnected ? found : new Map([...lastOnly, ...found]);

  return (
    <>
      <ScrollView nestedScrollEnabled style={{ maxHeight }}>
        {isConnected && <BLEDeviceListSection devices={lastOnly} onDeviceSelected={onDeviceSelected} />}
        <BLEDeviceListSection devices={offered} onDeviceSelected={onDeviceSelected} displayingConnectableDevices />
        {isSearching && !last && found.size === 0 && (
          <AppText type="bodyMd" color={shuttleGrey.text}>
            {strings.recordTreadmillActivity.treadmillDeviceList.searching}
          </AppText>
        )}
      </ScrollView>
      {!!failure && (
        <AlertText type="bodySm" color={red} style={styles.failure}>
          {failure}
        </AlertText>
      )}
    </>
  );
}

const styles = StyleSheet.create({ failure: { marginTop: SPACING.s8 } });
