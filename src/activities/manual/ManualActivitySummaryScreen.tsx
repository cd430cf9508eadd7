import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { useGetStravaTokenQuery } from '@/api';
import { getActivityTypeColor } from '@/running/activity/kinds';
import { type ManualActivityForm, startOfActivity } from '@/running/activity/manualForm';
import { RecordResultMetric } from '@/running/saving/RecordResultMetric';
import { SyncToApplications } from '@/running/saving/SyncToApplications';
import type { ActivityTexts } from '@/running/saving/useSaveInputs';
import { useSyncChoices } from '@/running/saving/useSyncChoices';
import { DUMMY_SHOE } from '@/running/shoes/shoe';
import { ShoeSelectionModal } from '@/running/shoes/ShoeSelectionModal';
import type { ROUTE_MANUAL_ACTIVITY_SUMMARY, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { formatAppDateString, LocalisedDateStyle } from '@/text/dates';
import { getTimeStringFromSeconds } from '@/text/time';
import { convertMeters, RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { capitalise, tidyTyped } from '@/text/words';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { AppTextInput } from '@/ui/AppTextInput';
import { Cell } from '@/ui/Cell';
import { Icon } from '@/ui/Icon';
import { ListSelectCard } from '@/ui/ListSelectCard';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';
import { useForm } from '@/ui/useForm';
import { WorkoutTypeIcon } from '@/ui/WorkoutTypeIcon';

import { LapsSummaryCard } from '../detail/laps/LapsSummaryCard';
import { useManualActivityContextSelector } from '../ManualActivityProvider';
import { isRunForm } from './flow';
import { FlowStep } from './FlowStep';
import { paceText } from './pace';
import { summaryTestIDs as testIDs } from './testIDs';
import { useSaveManualActivity } from './useSaveManualActivity';

const { summaryScreen: texts, activityDetailsScreen: details } = strings.createManualActivity;
const { save: inputs } = strings.recordActivity;

/** The last step: name, words, shoe and where else it goes; then the activity is created. */
export function ManualActivitySummaryScreen({
  navigation,
}: NativeStackScreenProps<RouteParams, typeof ROUTE_MANUAL_ACTIVITY_SUMMARY>) {
  const { shuttleGrey } = useThemeColors();
  const [activity, setActivity] = useManualActivityContextSelector(
    (manual) => [manual.activity, manual.setActivity] as const,
  );
  const { name, placeholderName, description, privateNote, shoe, laps, uom } = activity;

  const { values, change } = useForm({ name: name || placeholderName, description, privateNote }, {});
  const sync = useSyncChoices(activity.activityType, !!useGetStravaTokenQuery().data?.userProfile?.stravaToken);
  const { save, isSaving, hasFailed } = useSaveManualActivity(navigation, activity, sync);
  const [isChoosingShoe, setIsChoosingShoe] = useState(false);

  useEffect(() => {
    // A step back and on again, the runner finds their words here. The suggested name follows the date.
    const words = { ...values, name: values.name === placeholderName ? '' : values.name };
    return navigation.addListener('beforeRemove', () => setActivity((current) => ({ ...current, ...words })));
  }, [navigation, placeholderName, setActivity, values]);

  const field = (key: keyof ActivityTexts) => ({
    value: values[key],
    onChangeText: (text: string) => change(key, tidyTyped(text)),
    autoCorrect: false,
  });
  const submit = () => {
    Keyboard.dismiss();
    save(values);
  };

  return (
    <FlowStep
      flowProgress={3}
      activity={activity}
      button={
        <AppButton loading={isSaving} disabled={!values.name} onPress={submit} testID={testIDs.save}>
          {details.save}
        </AppButton>
      }
    >
      <TypeAndStart activity={activity} />
      <View style={styles.name}>
        <AppTextInput
          {...field('name')}
          title={texts.name}
          placeholder={texts.placeholder}
          autoCapitalize="none"
          testID={testIDs.name}
        />
      </View>
      <Metrics activity={activity} />
      <AppTextInput
        {...field('description')}
        {...SEVERAL_LINES}
        title={inputs.descriptionInputTitle}
        placeholder={inputs.descriptionPlaceholder}
        testID={testIDs.description}
      />
      <View style={styles.notes}>
        <AppTextInput
          {...field('privateNote')}
          {...SEVERAL_LINES}
          title={inputs.privateNotesInputTitle}
          placeholder={inputs.privateNotesPlaceholder}
          error={hasFailed ? strings.common.error : undefined}
          testID={testIDs.notes}
        />
      </View>
      {isRunForm(activity) && (
        <Cell>
          <ListSelectCard
            title={texts.shoe}
            value={shoe.name ?? undefined}
            icon={<Icon name="shoe" color={shuttleGrey.text} />}
            onPress={() => setIsChoosingShoe(true)}
            testID={testIDs.shoe}
          />
        </Cell>
      )}
      <ScrollSeparator style={styles.divider} />
      {laps.length > 0 && (
        <>
          <Cell>
            <LapsSummaryCard
              laps={laps}
              uom={uom}
              unitShort={RECORD_UNIT_MAP_SHORT[uom]}
              flatStepsV2={activity.flattenedSteps}
              hideDivider
            />
          </Cell>
          <ScrollSeparator style={styles.divider} />
        </>
      )}
      <SyncToApplications iconSize={SPACING.s24} {...sync} />
      <ShoeSelectionModal
        isOpen={isChoosingShoe}
        initialShoe={shoe}
        onSelectShoe={(chosen) => setActivity((current) => ({ ...current, shoe: chosen ?? DUMMY_SHOE }))}
        onClose={() => setIsChoosingShoe(false)}
        navigation={navigation}
      />
    </FlowStep>
  );
}

function TypeAndStart({ activity }: { activity: ManualActivityForm }) {
  const { burntSienna, codBlack } = useThemeColors();
  const { activityType, runType } = activity;
  const backgroundColor = hexWithOpacity(getActivityTypeColor(activity), 0.3);
  return (
    <>
      <View testID={testIDs.type} style={[styles.chip, { backgroundColor }]}>
        <WorkoutTypeIcon activityType={activityType} runType={runType} width={SPACING.s16} fill={codBlack} />
        <AppText type="bodySmBold">{capitalise(strings.activityTitle(activityType, runType))}</AppText>
      </View>
      <View testID={testIDs.date} style={styles.start}>
        <Icon name="calendar" color={burntSienna} />
        <AppText type="bodySmBold">
          {formatAppDateString(startOfActivity(activity), LocalisedDateStyle.DAY_MONTH_YEAR, true)}
        </AppText>
      </View>
    </>
  );
}

function Metrics({ activity: { distance, duration, speed, uom } }: { activity: ManualActivityForm }) {
  const look = { textColor: useThemeColors().codBlack, style: styles.metric };
  return (
    <View style={styles.metrics}>
      {distance > 0 && (
        <RecordResultMetric
          {...look}
          label={details.totalDistance}
          text={convertMeters(distance, uom)}
          unit={RECORD_UNIT_MAP_SHORT[uom]}
          testID={testIDs.distance}
        />
      )}
      <RecordResultMetric
        {...look}
        label={strings.recordActivity.time}
        text={getTimeStringFromSeconds(duration)}
        testID={testIDs.duration}
      />
      {speed > 0 && (
        <RecordResultMetric {...look} label={details.paceShort} text={paceText(speed, uom)} testID={testIDs.pace} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: SPACING.s4,
    marginBottom: SPACING.s16,
    paddingHorizontal: SPACING.s4,
    borderRadius: SPACING.s2,
  },
  start: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s8, marginBottom: SPACING.s24 },
  name: { marginBottom: SPACING.s8 },
  metrics: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    marginTop: SPACING.s20,
    marginBottom: SPACING.s12,
  },
  metric: { flexGrow: 1, minWidth: '30%' },
  lines: { minHeight: SPACING.s100, textAlignVertical: 'top' },
  notes: { marginVertical: SPACING.s16 },
  divider: { marginVertical: SPACING.s24 },
});

const SEVERAL_LINES = { multiline: true, scrollEnabled: false, style: styles.lines };
