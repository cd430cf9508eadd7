import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { TrackingEventType } from '@/services/analytics';
import { strings } from '@/text';
import { formatBLEDeviceName } from '@/text/deviceName';
import { spoken } from '@/text/spoken';
import { AppCheckbox } from '@/ui/AppCheckbox';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

import { useBLE } from '../BLEProvider';
import { DeviceCapabilities } from './protocol';
import { RSSISignalIndicatorView } from './RSSISignalIndicatorView';
import type { BLEDevice } from './types';

interface BLEDeviceListSectionProps {
  devices: ReadonlyMap<string, BLEDevice>;
  /** The row is busy until this has ended. */
  onDeviceSelected(device: BLEDevice): Promise<unknown>;
  /** Without it, the section shows the connected machine. */
  displayingConnectableDevices?: boolean;
}

const texts = strings.recordTreadmillActivity.treadmillDeviceList;

const signalOf = ({ rssi }: BLEDevice) => rssi ?? 100;

export function BLEDeviceListSection({
  devices,
  onDeviceSelected,
  displayingConnectableDevices,
}: BLEDeviceListSectionProps) {
  return [...devices.values()]
    .sort((a, b) => signalOf(b) - signalOf(a))
    .map((device) => (
      <BLEDeviceListElement
        key={device.id}
        device={device}
        deviceSelected={onDeviceSelected}
        isPaired={!displayingConnectableDevices}
      />
    ));
}

interface BLEDeviceListElementProps {
  device: BLEDevice;
  deviceSelected(device: BLEDevice): Promise<unknown>;
  isPaired: boolean;
}

function BLEDeviceListElement({ device, deviceSelected, isPaired }: BLEDeviceListElementProps) {
  const { burntSienna, codBlack } = useThemeColors();
  const { disconnect, capabilities } = useBLE(({ disconnect, deviceData }) => ({
    disconnect,
    capabilities: deviceData?.capabilities ?? DeviceCapabilities.NONE,
  }));
  const [isConnecting, setIsConnecting] = useState(false);
  const name = formatBLEDeviceName(device.name, device.id);
  const color = isPaired ? burntSienna : codBlack;

  async function select() {
    setIsConnecting(true);
    await deviceSelected(device);
    setIsConnecting(false);
  }

  const signal = isConnecting ? (
    <ActivityIndicator size="small" color={burntSienna} aria-label={spoken.loading} />
  ) : (
    <RSSISignalIndicatorView rssi={device.rssi} />
  );

  return (
    <View style={styles.row}>
      <View style={styles.share}>
        <AppTouchable onPress={select} aria-busy={isConnecting} style={[styles.row, styles.pressable]}>
          <Icon name="indoorRun" size={SPACING.s24} color={color} />
          <View style={styles.share}>
            <AppText type="bodyMd" color={color}>
              {name}
            </AppText>
            {isPaired && <BLECapabilitiesList capabilities={capabilities} />}
          </View>
          {!isPaired && signal}
        </AppTouchable>
      </View>
      {isPaired && (
        <AppCheckbox
          isChecked
          aria-label={strings.recordTreadmillActivity.connect(device)}
          onPress={() => void disconnect(device)}
          trackingEvent={{ name: 'Treadmill checkbox pressed', type: TrackingEventType.LOG }}
        />
      )}
    </View>
  );
}

function BLECapabilitiesList({ capabilities }: { capabilities: DeviceCapabilities }) {
  const canBeDriven = capabilities === DeviceCapabilities.ALL;
  return (
    <View style={styles.badges}>
      <Badge label={texts.readCapability} isAvailable={capabilities !== DeviceCapabilities.NONE} />
      <Badge label={texts.speedCapability} isAvailable={canBeDriven} />
      <Badge label={texts.inclineCapability} isAvailable={canBeDriven} />
    </View>
  );
}

function Badge({ label, isAvailable }: { label: string; isAvailable: boolean }) {
  const { burntSienna, shuttleGrey } = useThemeColors();
  const color = isAvailable ? burntSienna : shuttleGrey.text;
  return (
    <View accessible role="img" aria-label={isAvailable ? label : spoken.unavailable(label)} style={styles.badge}>
      <Icon name={isAvailable ? 'success' : 'notAllowed'} size={SPACING.s16} color={color} />
      <AppText type="labelSm" color={color}>
        {label}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s12 },
  pressable: { minHeight: SPACING.s48, paddingVertical: SPACING.s8 },
  share: { flex: 1 },
  badges: { flexDirection: 'row', flexWrap: 'wrap', columnGap: SPACING.s8, rowGap: SPACING.s4, marginTop: SPACING.s4 },
  badge: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4 },
});
