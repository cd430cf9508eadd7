import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ManualActivityForm } from '@/running/activity/manualForm';
import { navigateTo } from '@/services/navigation';
import {
  type ROUTE_MANUAL_ACTIVITY_DETAILS,
  ROUTE_MANUAL_ACTIVITY_LAPS,
  ROUTE_MANUAL_ACTIVITY_SUMMARY,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { formatAppDateString, LocalisedDateStyle } from '@/text/dates';
import { dateFormatter } from '@/text/dateStyles';
import { getUserLanguageLocale, is12HourFormat } from '@/text/locale';
import { getTimeStringFromSeconds } from '@/text/time';
import { convertMetersRounded, formatDistanceString } from '@/text/units';
import { AlertText } from '@/ui/AlertText';
import { AppButton } from '@/ui/AppButton';
import { AppClockTimePicker } from '@/ui/AppClockTimePicker';
import { AppDatePicker } from '@/ui/AppDatePicker';
import { AppDistancePicker } from '@/ui/AppDistancePicker';
import { Cell } from '@/ui/Cell';
import { Icon } from '@/ui/Icon';
import { ListSelectCard } from '@/ui/ListSelectCard';
import { DurationSheet, PickerSheet } from '@/ui/PickerSheet';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

import { useManualActivityContextSelector } from '../ManualActivityProvider';
import { isRunForm } from './flow';
import { FlowStep } from './FlowStep';
import { ConfigureLapsCard } from './laps/ConfigureLapsCard';
import { MetricInfoCard } from './MetricInfoCard';
import { atPace, paceOf, paceText } from './pace';
import { detailsTestIDs as testIDs } from './testIDs';

const texts = strings.createManualActivity.activityDetailsScreen;
const { red } = COLORS_V2.secondary;

const timeOfDay = (time: Date) =>
  dateFormatter(getUserLanguageLocale(), is12HourFormat() ? 'CLOCK_TIME_12' : 'CLOCK_TIME').format(time);

/** The second step: when it was, how long and how far. It leads on only once the figures agree with each other. */
export function ManualActivityDetailsScreen({
  navigation,
}: NativeStackScreenProps<RouteParams, typeof ROUTE_MANUAL_ACTIVITY_DETAILS>) {
  const { shuttleGrey, white } = useThemeColors();
  const { activity, setActivity, differentLapsDistance, differentLapsDuration, validLaps } =
    useManualActivityContextSelector((manual) => manual);
  const { date, time, distance, duration, speed, uom } = activity;

  const dateSheet = useRef<BottomSheetModal>(null);
  const timeSheet = useRef<BottomSheetModal>(null);
  const distanceSheet = useRef<BottomSheetModal>(null);
  const durationSheet = useRef<BottomSheetModal>(null);
  const paceSheet = useRef<BottomSheetModal>(null);
  const [pendingUom, setPendingUom] = useState(uom);

  const isRun = isRunForm(activity);
  const hasLapProblem = differentLapsDistance || differentLapsDuration || !validLaps;
  const isComplete = duration > 0 && (!isRun || (distance > 0 && !hasLapProblem));

  const change = (fields: Partial<ManualActivityForm>) => setActivity((current) => ({ ...current, ...fields }));

  return (
    <FlowStep
      flowProgress={2}
      activity={activity}
      button={
        <AppButton disabled={!isComplete} onPress={() => navigateTo(navigation, ROUTE_MANUAL_ACTIVITY_SUMMARY)}>
          {texts.continue}
        </AppButton>
      }
    >
      <View style={styles.row}>
        <Cell styleContainer={styles.cell} styleCell={styles.tall}>
          <ListSelectCard
            title={texts.date}
            value={formatAppDateString(date, LocalisedDateStyle.DAY_MONTH_YEAR)}
            titleIcon={<Icon name="calendar" size={SPACING.s16} color={shuttleGrey.text} />}
            onPress={() => dateSheet.current?.present()}
            testID={testIDs.date}
          />
        </Cell>
        <Cell styleContainer={styles.cell} styleCell={styles.tall}>
          <ListSelectCard
            title={texts.time}
            value={timeOfDay(time)}
            titleIcon={<Icon name="clock" size={SPACING.s16} color={shuttleGrey.text} />}
            onPress={() => timeSheet.current?.present()}
            testID={testIDs.time}
          />
        </Cell>
      </View>
      <View style={styles.row}>
        {isRun && (
          <Cell styleContainer={styles.cell}>
            <MetricInfoCard
              title={texts.totalDistance}
              content={formatDistanceString(distance, uom)}
              color={differentLapsDistance ? red : undefined}
              onPress={() => distanceSheet.current?.present()}
              testID={testIDs.distance}
            />
          </Cell>
        )}
        <Cell styleContainer={styles.cell}>
          <MetricInfoCard
            title={texts.totalTime}
            content={getTimeStringFromSeconds(duration, true)}
            color={differentLapsDuration ? red : undefined}
            onPress={() => durationSheet.current?.present()}
            testID={testIDs.duration}
          />
        </Cell>
      </View>
      {isRun && (
        <>
          <Cell>
            <MetricInfoCard
              title={texts.pace}
              content={paceText(speed, uom)}
              onPress={() => paceSheet.current?.present()}
              testID={testIDs.pace}
            />
          </Cell>
          <ScrollSeparator lineColor={white} style={styles.divider} />
          {hasLapProblem && (
            <View style={styles.problem}>
              <Icon name="error" size={SPACING.s16} color={red} />
              <AlertText type="bodyXs" color={red} style={styles.cell}>
                {validLaps ? texts.lapsError(differentLapsDistance, differentLapsDuration) : texts.invalidLaps}
              </AlertText>
            </View>
          )}
          <Cell alertType={hasLapProblem ? 'error' : undefined}>
            <ConfigureLapsCard
              laps={activity.laps}
              uom={uom}
              flattenedSteps={activity.flattenedSteps}
              onPress={() => navigateTo(navigation, ROUTE_MANUAL_ACTIVITY_LAPS)}
              testID={testIDs.laps}
            />
          </Cell>
        </>
      )}

      <PickerSheet sheetRef={dateSheet} title={texts.date} onDone={(day) => change({ date: new Date(day ?? date) })}>
        {(report) => <AppDatePicker date={date} updateDate={(day) => report(day.getTime())} />}
      </PickerSheet>
      <PickerSheet sheetRef={timeSheet} title={texts.time} onDone={(at) => change({ time: new Date(at ?? time) })}>
        {(report) => <AppClockTimePicker time={time} updateTime={(at) => report(at.getTime())} />}
      </PickerSheet>
      <PickerSheet
        sheetRef={distanceSheet}
        title={texts.totalDistance}
        onDone={(meters) => change({ distance: meters ?? distance, uom: pendingUom })}
      >
        {(report) => (
          <AppDistancePicker
            distance={convertMetersRounded(distance, uom)}
            unit={uom}
            updateDistance={report}
            updateUom={setPendingUom}
          />
        )}
      </PickerSheet>
      <DurationSheet
        sheetRef={durationSheet}
        title={texts.totalTime}
        seconds={duration}
        onDone={(seconds) => change({ duration: seconds ?? duration })}
      />
      <DurationSheet
        sheetRef={paceSheet}
        title={texts.pace}
        seconds={paceOf(speed, uom)}
        onDone={(pace) => change({ duration: pace === undefined ? duration : atPace(distance, pace, uom).totalTime })}
      />
    </FlowStep>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACING.s16, marginBottom: SPACING.s16 },
  cell: { flex: 1 },
  // A long date wraps, and its neighbour grows with it.
  tall: { flexGrow: 1 },
  divider: { marginVertical: SPACING.s24 },
  problem: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4, marginBottom: SPACING.s8 },
});
