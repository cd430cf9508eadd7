import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { cast, type CastDevice } from '@/platform/cast';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { convertMsToDigitDisplay } from '@/text/units';
import { AppButton } from '@/ui/AppButton';
import { AppIconButton } from '@/ui/AppIconButton';
import { AppText } from '@/ui/AppText';
import { FONT_WEIGHTS } from '@/ui/AppText/textTypes';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

import { useCastSituation } from './useReceiver';

interface CastModalProps {
  /** Of the video, in seconds. */
  duration: number;
  setShowCast: (isOpen: boolean) => void;
}

/** The receivers nearby, or the remote control of the connected one. Looks for them while it is shown. */
export function CastModal({ duration, setShowCast }: CastModalProps) {
  const { state, devices } = useCastSituation();
  useEffect(() => cast.discover(), []);

  // The connected receiver may be missing from the list.
  if (state === 'connected') return <CastControlCenter duration={duration} setShowCastModal={setShowCast} />;
  if (state === 'noDevicesAvailable' || devices.length === 0)
    return <AppText>{strings.videoScreen.castSearch}</AppText>;
  return devices.map((device) => (
    <CastOption key={device.deviceId} device={device} onPress={() => cast.connect(device.deviceId)} />
  ));
}

function CastOption({ device, onPress }: { device: CastDevice; onPress: () => void }) {
  const { codBlack, burntSienna } = useThemeColors();
  return (
    <View style={[styles.row, styles.option]}>
      <Icon name="television" color={codBlack} />
      <AppText color={codBlack} numberOfLines={1} style={styles.name}>
        {device.friendlyName}
      </AppText>
      <AppButton
        type="text"
        size="small"
        textStyle={{ color: burntSienna }}
        accessibilityLabel={`${strings.videoScreen.connect}: ${device.friendlyName}`}
        onPress={onPress}
      >
        {strings.videoScreen.connect}
      </AppButton>
    </View>
  );
}

interface CastControlCenterProps {
  duration: number;
  setShowCastModal: (isOpen: boolean) => void;
}

function CastControlCenter({ duration, setShowCastModal }: CastControlCenterProps) {
  const { codBlack, red } = useThemeColors();
  const isPlaying = useCastSituation().media?.state === 'playing';
  const [seconds, setSeconds] = useState(0);
  useEffect(() => cast.onPosition(setSeconds), []);
  const share = duration > 0 ? Math.min(seconds / duration, 1) : 0;

  const disconnect = () => {
    cast.disconnect();
    setShowCastModal(false);
  };

  return (
    <>
      <View style={styles.row}>
        <AppIconButton
          type="transparent"
          accessibilityLabel={isPlaying ? spoken.pause : spoken.play}
          icon={<Icon name={isPlaying ? 'pause' : 'play'} color={codBlack} />}
          iconSize={SPACING.s24}
          onPress={isPlaying ? cast.pause : cast.play}
        />
        <View style={styles.track}>
          <View style={[styles.filled, { width: `${100 * share}%`, backgroundColor: codBlack }]} />
        </View>
        <AppText type="titleSm">
          {convertMsToDigitDisplay(seconds * 1000)} / {convertMsToDigitDisplay(duration * 1000)}
        </AppText>
      </View>
      <AppButton type="text" textStyle={{ color: red }} onPress={disconnect}>
        {strings.videoScreen.disconnect}
      </AppButton>
    </>
  );
}

const BAR = { height: SPACING.s4, borderRadius: 2 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  option: { marginVertical: SPACING.s8 },
  name: { flex: 1, marginLeft: SPACING.s8, fontWeight: FONT_WEIGHTS.medium },
  track: { ...BAR, flex: 1, marginHorizontal: SPACING.s8, backgroundColor: COLORS_V2.primary.newGrey },
  filled: BAR,
});
