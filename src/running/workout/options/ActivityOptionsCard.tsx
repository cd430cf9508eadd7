import { StyleSheet, View } from 'react-native';

import { WarmCoolType } from '@/api/enums';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon, type IconName } from '@/ui/Icon';
import { CIRCLE_BORDER_RADIUS, COLORS_V2, hexWithOpacity, SPACING, Themes, useTheme } from '@/ui/theme';

interface ActivityOptionsCardProps {
  onPressLinkActivity: () => void;
  /** Without it the workout can't be skipped. */
  onPressSkipWorkout?: () => void;
  onPressStartWarmCool?: () => void;
  /** Without it the workout can't be removed. */
  onPressDeleteWorkout?: () => void;
  /** Takes the presses on disabled entries, to say why. */
  handleDisablePress?: () => void;
  workoutSkipped?: boolean;
  activityLinked?: boolean;
  workoutComplete?: boolean;
  /** The routine that is due; only runs have one. */
  activeWarmCool?: WarmCoolType;
  warmCoolComplete?: { warmUp: boolean; coolDown: boolean };
  /** The workout is locked. */
  isDisabled?: boolean;
}

interface Circle {
  icon: IconName;
  fill: string;
  border: string;
  iconColor?: string;
}

interface Entry {
  /** Stays the same while the entry changes its look, so that it keeps a screen reader's focus. */
  key: string;
  circle: Circle;
  line1: string;
  line2: string;
  isEnabled: boolean;
  onPress?: () => void;
  onDisabledPress?: () => void;
}

/** What a runner can do around a workout, as a row of round buttons. */
export function ActivityOptionsCard(props: ActivityOptionsCardProps) {
  const theme = useTheme();
  const colors = COLORS_V2[theme];
  const label = {
    type: 'labelBoldSm',
    textAlign: 'center',
    textTransform: 'uppercase',
    numberOfLines: 1,
    color: props.isDisabled ? colors.tableHeadingLabel : colors.shuttleGrey.text,
  } as const;
  return (
    <View style={styles.row}>
      {entriesOf(props, theme).map(({ key, circle, line1, line2, isEnabled, onPress, onDisabledPress }) => (
        <AppTouchable
          key={key}
          disabled={!isEnabled}
          onPress={onPress}
          onDisabledPress={onDisabledPress}
          style={styles.entry}
        >
          <View style={[styles.circle, { backgroundColor: circle.fill, borderColor: circle.border }]}>
            <Icon name={circle.icon} color={circle.iconColor ?? COLORS_V2.primary.white} />
          </View>
          <AppText {...label}>{line1}</AppText>
          <AppText {...label}>{line2}</AppText>
        </AppTouchable>
      ))}
    </View>
  );
}

const tinted = (icon: IconName, fill: string): Circle => ({ icon, fill, border: hexWithOpacity(fill, 0.2) });

function entriesOf(props: ActivityOptionsCardProps, theme: Themes): Entry[] {
  const { activeWarmCool, warmCoolComplete, activityLinked = false, workoutSkipped = false, isDisabled } = props;
  const texts = strings.trainDayDetailScreen.activityOptions;
  const { primary, secondary, [theme]: colors } = COLORS_V2;
  const isLight = theme === Themes.light;

  const done = tinted('check', colors.burntSienna);
  const greyIfLocked = (circle: Circle): Circle =>
    isDisabled
      ? {
          icon: circle.icon,
          fill: colors.porcelain.disabledButton,
          border: primary.transparent,
          iconColor: colors.tableHeadingLabel,
        }
      : circle;
  const lockable = (key: string, onPress?: () => void) => ({
    key,
    isEnabled: !isDisabled,
    onPress,
    onDisabledPress: props.handleDisablePress,
  });

  const remove = (): Entry => ({
    key: 'remove',
    isEnabled: true,
    onPress: props.onPressDeleteWorkout,
    circle: { icon: 'delete', fill: colors.shuttleGrey.buttonBackground, border: colors.darkGrey },
    ...texts.deleteWorkout,
  });

  const stretch = (): Entry => {
    const entry = lockable('stretch', props.onPressStartWarmCool);
    if (warmCoolComplete?.coolDown) return { ...entry, isEnabled: false, circle: done, ...texts.coolDownComplete };
    if (warmCoolComplete?.warmUp && !props.workoutComplete) return { ...entry, circle: done, ...texts.warmUpComplete };
    const isWarmUp = activeWarmCool === WarmCoolType.WarmUp;
    return {
      ...entry,
      circle: greyIfLocked(isWarmUp ? tinted('warmUp', secondary.orange) : tinted('coolDown', secondary.blue)),
      line1: texts.startWarmCool.line1(activeWarmCool),
      line2: texts.startWarmCool.line2,
    };
  };

  const link = (): Entry => ({
    ...lockable('link', props.onPressLinkActivity),
    circle: activityLinked
      ? done
      : greyIfLocked({
          icon: 'link',
          fill: isLight ? primary.darkOverlay : primary.porcelain,
          border: colors.codBlack,
          iconColor: colors.white,
        }),
    line1: texts.linkActivity.getLine1(activityLinked),
    line2: texts.linkActivity.getLine2(activityLinked),
  });

  const skip = (): Entry => ({
    ...lockable('state', props.onPressSkipWorkout),
    circle: greyIfLocked({
      icon: workoutSkipped && !isDisabled ? 'undo' : 'skip',
      fill: isLight ? hexWithOpacity(primary.darkGrey, 0.8) : primary.shuttleGrey,
      border: colors.darkGrey,
    }),
    line1: texts.skipWorkout.getLine1(workoutSkipped),
    line2: texts.skipWorkout.line2,
  });

  const complete: Entry = { key: 'state', isEnabled: false, circle: done, ...texts.workoutComplete };

  return [
    props.onPressDeleteWorkout && remove(),
    activeWarmCool && stretch(),
    link(),
    props.workoutComplete ? complete : props.onPressSkipWorkout && skip(),
  ].filter((entry) => !!entry);
}

const CIRCLE = 39;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: SPACING.s16, paddingVertical: SPACING.s12 },
  entry: { flex: 1, alignItems: 'center', borderRadius: SPACING.s8 },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: SPACING.s6,
    borderWidth: 1.5,
    borderRadius: CIRCLE_BORDER_RADIUS,
  },
});
