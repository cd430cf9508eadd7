import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { RecordType } from '@/api/enums';
import { Icon, type IconName } from '@/ui/Icon';
import { COLORS_V2, useThemeColors } from '@/ui/theme';

import { getRecordTypeTitle } from './recordTypeTitle';

type Maybe<T> = T | null | undefined;

const { primary, secondary } = COLORS_V2;

/** In the order in which an activity's other sources are shown. Services have a tile in a colour of their own. */
const SOURCES: Record<RecordType, { icon: IconName; tile?: string; color?: string }> = {
  GARMIN: { icon: 'watch', tile: secondary.oceanBlue },
  COROS: { icon: 'stopwatch', tile: secondary.rose },
  FITBIT: { icon: 'steps', tile: secondary.teal },
  SUUNTO: { icon: 'compass', tile: primary.darkGrey },
  APPLE_WATCH: { icon: 'watch' },
  PHONE: { icon: 'phone' },
  APPLE_FITNESS: { icon: 'heartFilled', tile: secondary.red },
  MANUAL: { icon: 'phone', color: primary.newGrey },
  STRAVA: { icon: 'activity', tile: secondary.stravaOrange },
};

const RECORD_TYPES = Object.keys(SOURCES) as RecordType[];

export const isKnownRecordType = (type: unknown): type is RecordType => RECORD_TYPES.includes(type as RecordType);

/** Only the phone and the Apple Watch take the fill. */
export function RecordTypeIcon({ type, size, fill }: { type: RecordType; size: number; fill: string }) {
  const { icon, tile, color = fill } = SOURCES[type];
  if (!tile) return <Icon name={icon} size={size} color={color} />;
  return (
    <View style={[styles.tile, { width: size, height: size, borderRadius: size / 4, backgroundColor: tile }]}>
      <Icon name={icon} size={size * 0.75} color={primary.white} />
    </View>
  );
}

export interface SourcedActivity {
  recordType?: Maybe<RecordType>;
  /** The same activity as other sources recorded it. */
  duplicateActivitiesInfo?: Maybe<readonly Maybe<{ recordType?: Maybe<RecordType> }>[]>;
}

const namedPicture = (name: string) => (name ? ({ role: 'img', 'aria-label': name } as const) : undefined);

interface ActivityRecordTypeIconsProps {
  activity: SourcedActivity;
  iconSize?: number;
  iconFill?: string;
  iconContainerStyle?: StyleProp<ViewStyle>;
}

/** The activity's own source, then each other one once. The caller lays them out. */
export function ActivityRecordTypeIcons({
  activity: { recordType, duplicateActivitiesInfo },
  iconSize = 20,
  iconFill,
  iconContainerStyle,
}: ActivityRecordTypeIconsProps) {
  const { burntSienna } = useThemeColors();
  const others = RECORD_TYPES.filter(
    (type) => type !== recordType && duplicateActivitiesInfo?.some((other) => other?.recordType === type),
  );
  // Keyed by place, so that a list's recycled row keeps its views.
  return [recordType, ...others].filter(isKnownRecordType).map((type, place) => (
    <View
      key={place}
      {...namedPicture(getRecordTypeTitle(type))}
      testID={`record-type-${type}`}
      style={iconContainerStyle}
    >
      <RecordTypeIcon type={type} size={iconSize} fill={iconFill ?? burntSienna} />
    </View>
  ));
}

const styles = StyleSheet.create({ tile: { alignItems: 'center', justifyContent: 'center' } });
