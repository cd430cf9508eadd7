import { StyleSheet, View } from 'react-native';
import Animated, { type DerivedValue, useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';

import { DAYS_OF_WEEK_MAP } from '@/text/constants/days';
import { AppAnimatedText } from '@/ui/AppAnimatedText';
import { Icon, type IconName } from '@/ui/Icon';
import { hexWithOpacity, makeStyles, SPACING, useThemeColors, Z_INDEX } from '@/ui/theme';

import { DropzoneStatus } from '../model/dropzoneStatus';
import { decodeDropzoneIdentifier, isCardOfDropzone } from '../model/identifiers';
import { CALENDAR_DAY_HEIGHT, DAY_VERTICAL_MARGIN, type Zones } from './geometry';
import { OWN_LAYER } from './ownLayer';
import type { DragValues } from './useDrag';

/** Marks the day under the dragged card, in the colour of what a drop there would do. */
export function DropzoneIndicator({ drag, zones }: { drag: DragValues; zones: Zones }) {
  const { dropzoneBorder, red } = useThemeColors();
  const styles = useStyles();
  const { activeIdentifier, activeDropzone, dropzoneStatus } = drag;

  const label = useDerivedValue(() => {
    const { dayOfWeek } = decodeDropzoneIdentifier(activeDropzone.get() ?? '');
    return dayOfWeek ? DAYS_OF_WEEK_MAP[dayOfWeek].toUpperCase() : '';
  });

  const placement = useAnimatedStyle(() => {
    const zone = zones.dropzones[activeDropzone.get() ?? ''];
    const card = activeIdentifier.get();
    if (!zone || !card || isCardOfDropzone(card, zone.id)) {
      return { opacity: 0, transform: [{ translateY: 0 }] };
    }
    const week = zones.weekDropzones[decodeDropzoneIdentifier(zone.id).weekStart];
    const top = (week?.y ?? 0) + zone.y + 2 * DAY_VERTICAL_MARGIN;
    return { opacity: 1, transform: [{ translateY: top }] };
  });

  const shared = { label, dropzoneStatus };
  return (
    <Animated.View aria-hidden testID="dropzone-indicator" style={[styles.box, OWN_LAYER, placement]}>
      <Look {...shared} status={DropzoneStatus.ALLOWED} icon="plus" color={dropzoneBorder.add} />
      <Look {...shared} status={DropzoneStatus.REPLACE} icon="swap" color={dropzoneBorder.replace} />
      <Look {...shared} status={DropzoneStatus.NOT_ALLOWED} icon="notAllowed" color={red} />
    </Animated.View>
  );
}

interface LookProps extends Pick<DragValues, 'dropzoneStatus'> {
  status: DropzoneStatus;
  label: DerivedValue<string>;
  icon: IconName;
  color: string;
}

/** All three stand ready, and the UI thread shows one. */
function Look({ status, dropzoneStatus, label, icon, color }: LookProps) {
  const styles = useStyles();
  const visibility = useAnimatedStyle(() => ({ opacity: dropzoneStatus.get() === status ? 1 : 0 }));
  return (
    <Animated.View
      testID={`dropzone-indicator-${status}`}
      style={[styles.tint, { borderColor: color, backgroundColor: hexWithOpacity(color, 0.2) }, visibility]}
    >
      <View style={styles.pill}>
        <AppAnimatedText text={label} type="labelBoldSm" color={color} allowFontScaling={false} style={styles.label} />
        <Icon name={icon} size={SPACING.s16} color={color} />
      </View>
    </Animated.View>
  );
}

const useStyles = makeStyles((colors) => ({
  box: {
    position: 'absolute',
    zIndex: Z_INDEX.front,
    top: 0,
    left: 0,
    right: 0,
    height: CALENDAR_DAY_HEIGHT,
    borderRadius: SPACING.s4,
    backgroundColor: colors.lightOverlay,
    pointerEvents: 'none',
  },
  tint: { ...StyleSheet.absoluteFill, justifyContent: 'center', borderWidth: SPACING.s1, borderRadius: SPACING.s4 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    height: '40%',
    marginLeft: SPACING.s16,
    paddingHorizontal: SPACING.s6,
    borderRadius: SPACING.s2,
    backgroundColor: colors.lightOverlay,
  },
  // Room for the longest name: a text that the UI thread writes isn't laid out again.
  label: { width: SPACING.s80 },
}));
