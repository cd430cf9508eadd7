import { StyleSheet, View } from 'react-native';

import { ActivityType } from '@/api/enums';
import { TrackingEventType } from '@/services/analytics';
import { strings } from '@/text';
import { formatAppDateString, LocalisedDateStyle } from '@/text/dates';
import { AppAlertModalAlignment, AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { Icon, type IconName } from '@/ui/Icon';
import { COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

import { trainDayDetailScreenTestIDs } from './testIDs';

interface RunSummary {
  /** On the device's calendar. */
  dayDate?: Date;
  title: string;
  /** The run type's title. */
  type: string;
  distance: string;
}

interface SelectRunTypeModalProps {
  isOpen: boolean;
  onClose: () => void;
  onPressOutdoor: () => void;
  onPressIndoor: () => void;
  /** The run that is about to be recorded; a free run has none. */
  workout?: RunSummary;
  bottomOffset?: number;
}

/** Asks whether a run is recorded outdoors or on a treadmill. `useRunTypeChoice` drives it. */
export function SelectRunTypeModal({
  isOpen,
  onClose,
  onPressOutdoor,
  onPressIndoor,
  workout,
  bottomOffset = 0,
}: SelectRunTypeModalProps) {
  const { outdoorRun, treadmillRun } = strings.trainDayDetailScreen.selectRunType;
  const { outdoorRunButton, treadmillRunButton } = trainDayDetailScreenTestIDs.button;
  return (
    <AppAlertModalV2
      isOpen={isOpen}
      onClose={onClose}
      label={`${outdoorRun} / ${treadmillRun}`}
      alignment={AppAlertModalAlignment.BOTTOM}
      hideCloseBtn
      closesOnBack
      backgroundColorOverride={COLORS_V2.primary.transparent}
      style={{ marginBottom: bottomOffset }}
    >
      <View style={styles.column}>
        {workout && <Summary {...workout} />}
        <Choice
          label={outdoorRun}
          icon="run"
          activityType={ActivityType.Run}
          onPress={onPressOutdoor}
          testID={outdoorRunButton}
        />
        <Choice
          label={treadmillRun}
          icon="indoorRun"
          activityType={ActivityType.IndoorRun}
          onPress={onPressIndoor}
          testID={treadmillRunButton}
        />
      </View>
    </AppAlertModalV2>
  );
}

function Summary({ dayDate, title, type, distance }: RunSummary) {
  const { white } = useThemeColors();
  return (
    <View style={[styles.summary, { backgroundColor: hexWithOpacity(white, 0.82) }]}>
      {dayDate && (
        <AppText type="labelBoldSm" textTransform="uppercase">
          {formatAppDateString(dayDate, LocalisedDateStyle.FULL)}
        </AppText>
      )}
      <AppText type="titleLg">{title}</AppText>
      <AppText type="bodySm">{strings.trainDayDetailScreen.selectRunType.workoutName(type, distance)}</AppText>
    </View>
  );
}

interface ChoiceProps {
  label: string;
  icon: IconName;
  activityType: ActivityType;
  onPress: () => void;
  testID: string;
}

function Choice({ label, icon, activityType, onPress, testID }: ChoiceProps) {
  return (
    <AppButton
      type="secondary"
      iconLeft={<Icon name={icon} size={SPACING.s22} />}
      onPress={onPress}
      trackingEvent={{ name: 'Start workout pressed', type: TrackingEventType.EVENT, properties: { activityType } }}
      testID={testID}
      containerStyle={styles.choice}
      style={styles.button}
    >
      {label}
    </AppButton>
  );
}

const WIDTH = '83%';

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: SPACING.s8 },
  summary: { width: WIDTH, marginBottom: SPACING.s8, padding: SPACING.s16, borderRadius: SPACING.s8 },
  choice: { width: WIDTH },
  button: { height: SPACING.s56, justifyContent: 'flex-start', borderWidth: 0 },
});
