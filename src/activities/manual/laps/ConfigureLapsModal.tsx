/*
 * Lets the runner edit the laps of the manual activity on a working copy, which useLapsEditor
 * holds from the moment the screen opens. A press on a total or on a lap's value goes through
 * edit, which notes what is being edited and presents the matching sheet; the sheet's onDone then
 * changes the copy. Sums, mean speed and differences are worked out anew from the copy on each
 * render. Going back leaves the shared form as it was, while Save writes laps and totals into it
 * together.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { getActivityTypeColor } from '@/running/activity/kinds';
import {
  cumulativeAverageLapsSpeed,
  cumulativeLapsDistance,
  cumulativeLapsDuration,
  lapDistanceDifferFromTotal,
} from '@/running/activity/manualLaps';
import { navigateTo } from '@/services/navigation';
import { ROUTE_MANUAL_ACTIVITY_DETAILS, type ROUTE_MANUAL_ACTIVITY_LAPS, type RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { getTimeStringFromSeconds } from '@/text/time';
import { convertMeters, convertMetersRounded, RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { capitalise } from '@/text/words';
import { AccountInfoCard } from '@/ui/AccountInfoCard';
import { AppButton } from '@/ui/AppButton';
import { AppDistancePicker } from '@/ui/AppDistancePicker';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { Cell } from '@/ui/Cell';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { Icon } from '@/ui/Icon';
import { DurationSheet, PickerSheet } from '@/ui/PickerSheet';
import { COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

import { useManualActivityContextSelector } from '../../ManualActivityProvider';
import { HeaderIcon } from '../ActivityTypeFixedHeader';
import { MetricInfoCard, ONE_LINE } from '../MetricInfoCard';
import { paceOf } from '../pace';
import { EditLapCell, type LapValue } from './EditLapCell';
import { ResetButton } from './ResetButton';
import { useLapsEditor } from './useLapsEditor';

const texts = strings.createManualActivity.activityDetailsScreen;

/** Sets a run's laps one by one. The form changes only on Save, which makes the laps' sums its totals. */
export function ConfigureLapsModal({
  navigation,
}: NativeStackScreenProps<RouteParams, typeof ROUTE_MANUAL_ACTIVITY_LAPS>) {
  const { codBlack } = useThemeColors();
  const { top } = useSafeAreaInsets();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  // The const assertion keeps the pair a tuple, so that each name gets its own type and not the
  // union of both.
  const [activity, setActivity] = useManualActivityContextSelector(
    (manual) => [manual.activity, manual.setActivity] as const,
  );
  // The footer's height becomes the bottom offset of the undo toast, which would otherwise cover
  // or hide behind the Save button.
  const { laps, totalDistance, totalDuration, ...editor } = useLapsEditor(activity, footerButtonsHeight);

  // One sheet for each kind of value serves every lap, and the first two serve the totals as well.
  // They are presented through their refs, so activeIndex has to say whose value is being edited.
  const distanceSheet = useRef<BottomSheetModal>(null);
  const timeSheet = useRef<BottomSheetModal>(null);
  const paceSheet = useRef<BottomSheetModal>(null);
  /** The lap that the sheets edit; none for the totals. */
  const [activeIndex, setActiveIndex] = useState<number>();

  const { uom } = activity;
  const tint = getActivityTypeColor(activity);
  // These sums are derived and not stored, so they can't fall out of step with the laps after an
  // edit, a deletion or an undo.
  const distance = cumulativeLapsDistance(laps);
  const duration = cumulativeLapsDuration(laps);
  const meanSpeed = cumulativeAverageLapsSpeed(laps);
  // Positive when the laps exceed the total: laps of 1000 and 2500 m against a total of 3000 m
  // give 500.
  const difference = distance - totalDistance;
  // Undefined also for an index past the end of the list; the distance and time sheets then open
  // on the totals.
  const active = activeIndex === undefined ? undefined : laps[activeIndex];
  // With index 0 the title reads as lap 1. The second argument is the title for a total, and pace
  // leaves it out because it has no total to edit.
  const titleOf = (value: string, ofTotal = value) =>
    activeIndex === undefined ? ofTotal : `${texts.lap} ${activeIndex + 1} ${value}`;

  // The index is set on every opening, to undefined for a total; if it were skipped there, the
  // sheet would go on editing the lap opened before.
  const edit = (value: LapValue, index?: number) => {
    setActiveIndex(index);
    ({ distance: distanceSheet, time: timeSheet, pace: paceSheet })[value].current?.present();
  };

  const save = () => {
    // Without laps there are no sums, and the totals count as they were entered here.
    const totals = laps.length > 0 ? { distance, duration } : { distance: totalDistance, duration: totalDuration };
    // Spreads the form as it is at that moment, so that fields which this screen doesn't edit keep
    // their values.
    setActivity((current) => ({ ...current, laps, ...totals }));
    navigateTo(navigation, ROUTE_MANUAL_ACTIVITY_DETAILS);
  };

  // Cells are keyed by position, as laps carry no id here, which works because a cell holds no
  // state of its own. The distance card is given an excess only when lapDistanceDifferFromTotal
  // finds that the difference counts, whereas the time card reports every difference. A sheet that
  // finishes with undefined changes nothing, and a pace is applied only to a lap, never to the
  // totals.
  return (
    <AppScreen>
      <LinearGradient
        colors={[hexWithOpacity(tint, 0.7), hexWithOpacity(tint, 0)]}
        style={[styles.header, { paddingTop: top + SPACING.s4 }]}
      >
        <View style={styles.row}>
          <View style={styles.fill}>
            <View style={styles.start}>
              <HeaderIcon name="back" onPress={() => navigation.goBack()} />
            </View>
          </View>
          <AppText type="titleMd" role="heading">
            {texts.laps}
          </AppText>
          <View style={[styles.fill, styles.end]}>
            <ResetButton disabled={!editor.isChanged} onPress={editor.reset} />
          </View>
        </View>
        <View style={styles.row}>
          <SumCard
            title={`${texts.totalDistance} (${capitalise(RECORD_UNIT_MAP_SHORT[uom])})`}
            sum={convertMeters(distance, uom)}
            total={convertMeters(totalDistance, uom)}
            excess={lapDistanceDifferFromTotal({ difference }) ? difference : 0}
            onPress={() => edit('distance')}
          />
          <SumCard
            title={texts.totalTime}
            sum={getTimeStringFromSeconds(duration)}
            total={getTimeStringFromSeconds(totalDuration)}
            excess={duration - totalDuration}
            onPress={() => edit('time')}
          />
        </View>
      </LinearGradient>
      <ScrollView contentContainerStyle={[styles.list, { paddingBottom: footerButtonsHeight + SPACING.s8 }]}>
        {laps.map((lap, index) => (
          <EditLapCell
            key={index}
            lap={lap}
            index={index}
            uom={uom}
            averageSpeed={meanSpeed}
            editLap={edit}
            deleteLap={editor.deleteLap}
          />
        ))}
        <Cell>
          <AccountInfoCard
            title={texts.newLap}
            icon={<Icon name="plus" color={codBlack} />}
            showChevron={false}
            onPress={editor.createNewLap}
          />
        </Cell>
      </ScrollView>
      <FooterButtons
        shadow
        row1={<AppButton onPress={save}>{texts.save}</AppButton>}
        onLayout={onLayoutFooterButtons}
      />

      <PickerSheet
        sheetRef={distanceSheet}
        title={titleOf(texts.distance, texts.totalDistance)}
        onDone={(meters) => meters !== undefined && editor.updateDistance(activeIndex, meters)}
      >
        {(report) => (
          <AppDistancePicker
            distance={convertMetersRounded(active?.distance ?? totalDistance, uom)}
            unit={uom}
            updateDistance={report}
          />
        )}
      </PickerSheet>
      <DurationSheet
        sheetRef={timeSheet}
        title={titleOf(texts.time, texts.totalTime)}
        seconds={active?.totalTime ?? totalDuration}
        onDone={(seconds) => seconds !== undefined && editor.updateDuration(activeIndex, seconds)}
      />
      <DurationSheet
        sheetRef={paceSheet}
        title={titleOf(texts.paceShort)}
        seconds={paceOf(active?.averageSpeed ?? 0, uom)}
        onDone={(pace) => pace !== undefined && activeIndex !== undefined && editor.updatePace(activeIndex, pace)}
      />
    </AppScreen>
  );
}

/**
 * Sum and total arrive as finished text, so the comparison between them has to come separately, as
 * the number in excess.
 */
interface SumCardProps {
  title: string;
  sum: string;
  total: string;
  /** Of the laps over the total; negative while they fall short. */
  excess: number;
  onPress: () => void;
}

/**
 * Passes its text as children and not as content, because content is drawn in a single colour and
 * here only the sum is tinted.
 */
function SumCard({ title, sum, total, excess, onPress }: SumCardProps) {
  const { codBlack, newGrey } = useThemeColors();
  // With a total of 3000 m, laps of 3500 m turn the sum red, laps of 2000 m turn it grey, and an
  // excess of 0 leaves it black.
  const color = excess > 0 ? COLORS_V2.secondary.red : excess < 0 ? newGrey : codBlack;
  // The inner text repeats the outer one's limit on font scaling, so that sum and total grow
  // alike.
  return (
    <Cell styleContainer={styles.fill}>
      <MetricInfoCard title={title} onPress={onPress}>
        <AppText {...ONE_LINE} type="titleSm" textAlign="center" style={styles.sum}>
          <AppText type="titleSm" color={color} maxFontSizeMultiplier={ONE_LINE.maxFontSizeMultiplier}>
            {sum}
          </AppText>
          {` / ${total}`}
        </AppText>
      </MetricInfoCard>
    </Cell>
  );
}

/**
 * The fill style on both sides of the header keeps the title in the middle although the two
 * buttons differ in width. The sum style repeats the centred line of MetricInfoCard, which doesn't
 * style its children.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  start: { alignSelf: 'flex-start' },
  end: { alignItems: 'flex-end' },
  header: { gap: SPACING.s16, padding: SPACING.s16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s8 },
  sum: { marginHorizontal: -SPACING.s12, maxWidth: '150%' },
  list: { gap: SPACING.s12, paddingHorizontal: SPACING.s16 },
});
