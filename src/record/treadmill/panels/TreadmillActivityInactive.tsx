import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Shoe } from '@/api';
import { ActivityType, type RunType } from '@/api/enums';
import { IS_STAGING, isIOS } from '@/services/environment';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { CircleView } from '@/ui/CircleView';
import { Icon } from '@/ui/Icon';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { SPACING, useThemeColors } from '@/ui/theme';
import { useIsSmallScreen } from '@/ui/useIsSmallScreen';

import type { BLEDevice } from '../../ble/types';
import { CreateInstantWorkoutButton } from '../../components/CreateInstantWorkoutButton';
import { RODActiveShoePill } from '../../components/RODActiveShoePill';
import { treadmillActivityInactiveTestIDs as testIDs } from '../testIDs';

interface TreadmillActivityInactiveProps {
  device: BLEDevice | null;
  shoe?: Shoe | null;
  /** The day is set up, so it can be started. */
  isReady: boolean;
  /** Of the workout in the recorder. */
  runType?: RunType | null;
  runTitle?: string | null;
  onPressStart(): void;
  onPressStartTest(): void;
  onPressConnect(): void;
  onPressShoeSelection(): void;
  /** The chip shows with both of these. */
  onPressCreateWorkout?: () => void;
  onClearWorkout?: () => void;
}

/** All that leads up to the start. */
export function TreadmillActivityInactive({
  device,
  shoe,
  isReady,
  runType,
  runTitle,
  onPressStart,
  onPressStartTest,
  onPressConnect,
  onPressShoeSelection,
  onPressCreateWorkout,
  onClearWorkout,
}: TreadmillActivityInactiveProps) {
  const colors = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  // There the safety line needs the badge's room.
  const isSmallScreen = useIsSmallScreen();
  const texts = strings.recordTreadmillActivity;

  return (
    <View style={styles.fill}>
      {isIOS() && <Backdrop />}
      <ScrollView bounces={false} contentContainerStyle={styles.scrolled}>
        {onPressCreateWorkout && onClearWorkout && (
          <SkiaShadow type="card" canvasRadius={SPACING.s16}>
            <CreateInstantWorkoutButton
              currentActivity={
                runType && runTitle ? { activityType: ActivityType.IndoorRun, runType, runTitle } : undefined
              }
              onCreateWorkout={onPressCreateWorkout}
              onClearWorkout={onClearWorkout}
            />
          </SkiaShadow>
        )}
        <View style={styles.middle}>
          <RODActiveShoePill activeShoe={shoe} onPress={onPressShoeSelection} />
          {!isSmallScreen && (
            <CircleView size={SPACING.s48} color={colors.codBlack}>
              <Icon name="indoorRun" size={SPACING.s24} color={colors.white} />
            </CircleView>
          )}
          <AppText type="titleLg" textAlign="center" testID={testIDs.getReadyHeader}>
            {texts.ready}
          </AppText>
          <AppText type="bodySm" textAlign="center" allowFontScaling={false} testID={testIDs.disclaimerText}>
            {texts.disclaimer}
          </AppText>
        </View>
      </ScrollView>
      <View style={[styles.buttons, !bottom && styles.offTheEdge]}>
        <AppButton
          iconLeft={<Icon name={device ? 'check' : 'link'} size={SPACING.s22} />}
          onPress={() => onPressConnect()}
          testID={testIDs.connectButton}
        >
          {texts.connect(device)}
        </AppButton>
        {IS_STAGING && (
          // Small, so that the safety line above keeps its room.
          <AppButton type="action" size="small" onPress={() => onPressStartTest()} testID={testIDs.startTestButton}>
            {texts.startTest}
          </AppButton>
        )}
        <AppButton
          type="action"
          haptic="impactHeavy"
          disabled={!isReady}
          onPress={() => onPressStart()}
          testID={testIDs.startButton}
        >
          {texts.start}
        </AppButton>
      </View>
    </View>
  );
}

const LANES = [0.7, 1, 1.3, 1.6];

/** The bend of a running track. */
function Backdrop() {
  const { width } = useWindowDimensions();
  const { codBlack } = useThemeColors();
  return (
    <View aria-hidden style={[StyleSheet.absoluteFill, styles.backdrop]}>
      {LANES.map((share) => (
        <View
          key={share}
          style={[
            styles.lane,
            { width: width * (share + 1), height: width * share, borderRadius: width, borderColor: codBlack },
          ]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  scrolled: { flexGrow: 1, alignItems: 'center', paddingHorizontal: SPACING.s24, paddingTop: SPACING.s4 },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: SPACING.s6, paddingVertical: SPACING.s6 },
  buttons: { gap: SPACING.s8, paddingHorizontal: SPACING.s16 },
  offTheEdge: { marginBottom: SPACING.s16 },
  backdrop: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    opacity: 0.075,
    pointerEvents: 'none',
  },
  lane: {
    position: 'absolute',
    borderWidth: SPACING.s4,
    transform: [{ translateY: SPACING.s80 * 3 }, { rotate: '90deg' }],
  },
});
