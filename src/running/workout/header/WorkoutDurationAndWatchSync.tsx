import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { RecordType, Watch } from '@/api/enums';
import { RecordTypeIcon } from '@/running/activity/recordTypeIcons';
import { strings } from '@/text';
import { formatAppDateString, LocalisedDateStyle } from '@/text/dates';
import { AppText } from '@/ui/AppText';
import { FormattedDurationLabel } from '@/ui/FormattedDurationLabel';
import { SPACING, useThemeColors } from '@/ui/theme';

import type { WatchTimes } from '../watchSync';

interface WorkoutDurationAndWatchSyncProps {
  workout: WatchTimes & { durationFormatted?: string | null };
  /** Shares the line with the duration. */
  children?: ReactNode;
}

/** How long a workout takes, and when each watch has received it. */
export function WorkoutDurationAndWatchSync({ workout, children }: WorkoutDurationAndWatchSyncProps) {
  return (
    <View style={styles.line}>
      {!!workout.durationFormatted && (
        <>
          <View accessible style={styles.duration}>
            <FormattedDurationLabel duration={workout.durationFormatted} />
          </View>
          <View style={styles.watches}>
            <WatchUpdatedAt watch={Watch.Garmin} updatedAt={workout.garminUpdatedAt} />
            <WatchUpdatedAt watch={Watch.Coros} updatedAt={workout.corosUpdatedAt} />
            <WatchUpdatedAt watch={Watch.Suunto} updatedAt={workout.suuntoUpdatedAt} />
          </View>
        </>
      )}
      {children}
    </View>
  );
}

const LOGOS = { [Watch.Garmin]: RecordType.Garmin, [Watch.Coros]: RecordType.Coros, [Watch.Suunto]: RecordType.Suunto };

function WatchUpdatedAt({ watch, updatedAt }: { watch: keyof typeof LOGOS; updatedAt?: string | null }) {
  const { newGrey } = useThemeColors();
  if (!updatedAt) return null;
  return (
    <View accessible style={styles.watch}>
      <AppText type="labelSm" color={newGrey}>
        {strings.trainDayDetailScreen.watchSynced(formatAppDateString(updatedAt, LocalisedDateStyle.LONG, true))}
      </AppText>
      <View role="img" aria-label={watch}>
        <RecordTypeIcon type={LOGOS[watch]} size={SPACING.s16} fill={newGrey} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // With large text the watches take a line of their own.
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: SPACING.s8,
    alignItems: 'center',
    marginVertical: SPACING.s20,
    paddingHorizontal: SPACING.s16,
  },
  duration: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  watches: { marginLeft: 'auto', alignItems: 'flex-end', gap: SPACING.s4 },
  watch: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4 },
});
