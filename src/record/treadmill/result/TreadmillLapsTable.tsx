import { StyleSheet, View } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { supportChat } from '@/platform/supportChat';
import type { ActivityLap } from '@/running/recording/model';
import { strings } from '@/text';
import { ROT_DATA_CALC_HELP } from '@/text/constants/articles';
import { spoken } from '@/text/spoken';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';

import { columns } from './columns';
import { type LapEditing, TreadmillLapsTableCell } from './TreadmillLapsTableCell';

interface TreadmillLapsTableProps {
  laps: readonly ActivityLap[];
  unit: UnitOfMeasurementV2;
  allowsEditing?: boolean;
  showTitle?: boolean;
  /** The whole list, each time the runner confirms a row: also when what they typed was refused. */
  lapsUpdated?(laps: ActivityLap[]): void;
  setLapEditing?(editing: LapEditing): void;
}

const texts = strings.recordActivity.save.laps;

/** The laps of a treadmill run. Estimated ones can be corrected to what the machine's display showed. */
export function TreadmillLapsTable({
  laps,
  unit,
  allowsEditing = false,
  showTitle = true,
  lapsUpdated,
  setLapEditing,
}: TreadmillLapsTableProps) {
  const grey = useThemeColors().shuttleGrey.text;
  const heading = { type: 'bodyXsBold', color: grey, textTransform: 'uppercase', maxFontSizeMultiplier: 1.1 } as const;
  const fastest = Math.max(0, ...laps.map(({ averageSpeed }) => averageSpeed || 0));

  return (
    <View>
      {showTitle && (
        <AppText type="titleSm" role="heading" style={styles.title}>
          {texts.title}
        </AppText>
      )}
      <View style={[columns.row, styles.header]}>
        <AppText {...heading} style={columns.lap}>
          {texts.lap}
        </AppText>
        <AppText {...heading} style={columns.distance}>
          {texts.distance(!allowsEditing)}
        </AppText>
        <AppText {...heading} style={columns.time}>
          {texts.time}
        </AppText>
        <View style={[columns.speed, columns.row, styles.speed]}>
          <AppText {...heading}>{texts.avgSpeed}</AppText>
          <AppTouchable
            aria-label={spoken.about(texts.avgSpeed)}
            hitSlop={HIT_SLOP.s12}
            onPress={() => void supportChat.openArticle(ROT_DATA_CALC_HELP)}
          >
            <Icon name="help" size={SPACING.s16} color={grey} />
          </AppTouchable>
        </View>
      </View>
      {laps.map((lap, index) => (
        <TreadmillLapsTableCell
          key={index}
          lap={lap}
          index={index}
          unit={unit}
          maxLapPace={fastest}
          allowsEditing={allowsEditing}
          updateLap={(corrected) => lapsUpdated?.(laps.map((other, at) => (at === index ? corrected : other)))}
          setLapEditing={setLapEditing}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: SPACING.s12 },
  header: { marginBottom: SPACING.s4 },
  speed: { gap: SPACING.s4 },
});
