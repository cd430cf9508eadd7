/*
 * Lets the runner enter a race by hand, creates it and goes on with it as the goal. The inputs all
 * write into one `form` state, while the form last created is kept with its race id as an answer.
 * That saved form is what `form` is compared with, both to ask about unsaved changes and to avoid
 * creating the same race twice. Creation has to finish before `takeRace` runs, because the goal
 * carries the new race's id.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { type RefObject, useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';

import { UnitOfMeasurementV2 } from '@/api/enums';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { useAnswer } from '@/running/questions/useAnswer';
import { useRunnersUnit } from '@/running/questions/useRunnersUnit';
import { RACE_TERRAIN_ICON_MAP } from '@/running/terrain/RACE_TERRAIN_ICON_MAP';
import { TerrainInfoModal } from '@/running/terrain/TerrainInfoModal';
import { TrackingEventType } from '@/services/analytics';
import { utcDayOf } from '@/services/calendarDay';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { logger } from '@/services/logger';
import type { ROUTE_CREATE_RACE, RouteParams } from '@/services/routes';
import { shallowEqual } from '@/services/shallowEqual';
import { today } from '@/services/today';
import { strings } from '@/text';
import { COUNTRY_NAMES } from '@/text/constants/countries';
import { stripAccents } from '@/text/search';
import { RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { AppDateTimePicker } from '@/ui/AppDateTimePicker';
import { AppHeaderInfoButton } from '@/ui/AppHeaderInfoButton';
import { AppPillGroup } from '@/ui/AppPillGroup';
import { AppText } from '@/ui/AppText';
import { AppTextInput } from '@/ui/AppTextInput';
import { ListSelectBottomSheet } from '@/ui/ListSelectBottomSheet';
import { ListSelectCard } from '@/ui/ListSelectCard';
import { makeStyles, SPACING, useTheme, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';
import { UnsavedChangesAlert, useLeaveQuestion } from '@/ui/UnsavedChanges';

import { createTerrainOptions } from '../profile/terrain/createTerrainOptions';
import { latestRaceDate } from '../schedule/raceDayRules';
import { RaceDistance } from './distances';
import { emptyRaceForm, isComplete, type RaceForm, readRaceForm } from './raceForm';
import { createRaceScreenTestIDs as testIDs } from './testIDs';
import { useCreateRace } from './useCreateRace';
import { useTakeRace } from './useTakeRace';

/**
 * The enum's value doubles as the label on the pill, so changing it changes what the runner reads.
 * `as const` keeps each pair a tuple; without it, `value` would be typed as a mix of distances and
 * plain strings.
 */
const DISTANCES = (
  [
    [RaceDistance.FiveK, '5k'],
    [RaceDistance.TenK, '10k'],
    [RaceDistance.Half, 'Half'],
    [RaceDistance.Marathon, 'Marathon'],
    [RaceDistance.Custom, 'Custom'],
  ] as const
).map(([value, testID]) => ({ value, label: value, testID }));

/**
 * Sorted by the names without accents, because `<` compares code units and would put an initial
 * such as É after Z. `Object.values` returns a new array, so sorting in place leaves
 * `COUNTRY_NAMES` as it is.
 */
const COUNTRIES = Object.values(COUNTRY_NAMES)
  .filter((name) => name !== undefined)
  .sort((a, b) => (stripAccents(a) < stripAccents(b) ? -1 : 1));

/**
 * Serves twice: as the rows of the unit sheet, and to turn the chosen row back into a typed unit.
 */
const UNITS = [UnitOfMeasurementV2.Kilometers, UnitOfMeasurementV2.Miles];

/**
 * A text field may still have the focus when a card is pressed, so the keyboard is put away before
 * the sheet comes up from the same edge. Before the sheet is mounted its ref is null and nothing
 * is presented.
 */
function present(sheet: RefObject<BottomSheetModal | null>) {
  Keyboard.dismiss();
  sheet.current?.present();
}

/** For a race that the search doesn't know. */
export function CreateRaceScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_CREATE_RACE>) {
  const texts = strings.createRace;
  const { inputs } = texts;
  const styles = useStyles();
  const theme = useTheme();
  const colors = useThemeColors();
  const flags = useFeatureFlags();
  const takeRace = useTakeRace(navigation);
  const uom = useRunnersUnit();
  const { create, isCreating } = useCreateRace();
  const countrySheet = useRef<BottomSheetModal>(null);
  const unitSheet = useRef<BottomSheetModal>(null);
  const [isTerrainOpen, setIsTerrainOpen] = useState(false);

  // Made once, so that the starting day stays fixed while the screen is mounted. It is the
  // baseline for unsaved changes and also sets both limits of the date picker; a form rebuilt
  // after midnight could differ from one that nobody touched.
  const [empty] = useState(() => emptyRaceForm(today()));
  // Set only after a race was created. The form is stored beside the id so that a later submit can
  // tell whether the id still belongs to what is on the screen.
  const [created, setCreated] = useAnswer<{ form: RaceForm; raceId?: string } | undefined>('ownRace', undefined);
  const saved = created?.form ?? empty;
  // `saved` counts here on the first render only. When `created` changes later, the fields keep
  // what the runner has typed.
  const [form, setForm] = useState(saved);
  // Compares contents, not history: a letter typed into the name and deleted again leaves nothing
  // unsaved.
  const { question } = useLeaveQuestion(!shallowEqual(form, saved));
  // Merges into the latest state instead of the `form` of this render, so two changes made before
  // the next render are both kept.
  const change = (fields: Partial<RaceForm>) => setForm((last) => ({ ...last, ...fields }));

  // The same flag as in `useTerrainOptions`, so the pills here and the radio group offer the same
  // terrains.
  const shouldDisplayRolling = flags.evaluate({ flag: FeatureFlag.ROLLING_TERRAIN });
  // Takes over just the order, the values and the test ids of the radio options. The icon is made
  // anew because its colour depends on the choice: white on the chosen pill, dark on the others.
  // No allowed list is passed, so no terrain is disabled.
  const terrains = createTerrainOptions({ theme, uom, shouldDisplayRolling }).map(({ value, testID }) => ({
    value,
    testID,
    label: value,
    icon: RACE_TERRAIN_ICON_MAP({
      terrain: value,
      color: value === form.elevationProfile ? colors.white : colors.codBlack,
    }),
  }));

  const submit = () => {
    // The input for the creation and the goal for the plan are read from the same form in one go,
    // so they describe the same race.
    const { input, goal } = readRaceForm(form, flags.evaluate({ flag: FeatureFlag.RUNNING_MODEL_V2 }));
    // Adds the race id to the answers that the goal already has, and overwrites one that may be
    // there.
    const take = (raceId?: string) => takeRace({ ...goal, answers: { ...goal.answers, raceId } });
    // After a step back it is there already.
    if (created && shallowEqual(form, created.form)) return take(created.raceId);
    // `searchString` is the text typed on the search screen, and is undefined when the problem
    // report led here. The failure handler is the second argument of `then`, so it answers for a
    // failed creation and not for an error thrown while going on.
    create({ ...input, searchString: params?.searchString }).then(
      (raceId) => {
        // Stored even if the runner has left meanwhile: coming back and submitting the same form
        // then reuses the id. `form` is the one that was sent, so edits made during the request
        // still differ from it and count as unsaved.
        setCreated({ form, raceId });
        // A runner who went elsewhere during the request isn't pulled on to the next question.
        if (navigation.isFocused()) take(raceId);
      },
      (error: unknown) => {
        // `created` and the form stay untouched, so pressing the button again repeats the whole
        // creation.
        logger.info('Could not create the race', error);
        Toast.show({ type: 'error', text1: strings.common.error });
      },
    );
  };

  return (
    <QuestionScreen
      testID={testIDs.screen}
      button={{
        text: texts.submit,
        testID: testIDs.submit,
        disabled: !isComplete(form),
        loading: isCreating,
        onPress: submit,
        trackingEvent: { name: 'Create race pressed', type: TrackingEventType.LOG },
      }}
    >
      {(footerButtonsHeight) => (
        <>
          <OnboardingTitle title={texts.title} subtitle={texts.subtitle} style={styles.title} />
          <QuestionBody
            separator
            footerButtonsHeight={footerButtonsHeight}
            automaticallyAdjustKeyboardInsets
            contentContainerStyle={styles.form}
          >
            <AppTextInput
              isCompact
              title={inputs.raceName}
              placeholder={inputs.raceNamePlaceholder}
              autoCapitalize="none"
              value={form.name}
              onChangeText={(name) => change({ name })}
            />
            <AppTextInput
              isCompact
              title={inputs.city}
              placeholder={inputs.cityPlaceholder}
              autoCapitalize="none"
              value={form.city}
              onChangeText={(city) => change({ city })}
            />
            <ListSelectCard
              style={styles.card}
              title={inputs.country}
              value={form.country}
              onPress={() => present(countrySheet)}
            />
            <AppDateTimePicker
              useUTC
              placeholder={inputs.date}
              date={new Date(form.date)}
              minDate={new Date(empty.date)}
              maxDate={new Date(latestRaceDate(empty.date))}
              onChangeDate={(date) => change({ date: utcDayOf(date) })}
            />

            <AppText type="titleSm" role="heading">
              {texts.distance}
            </AppText>
            <View style={styles.fullWidth}>
              <AppPillGroup<RaceDistance>
                value={form.distance}
                setValue={(distance) => change({ distance })}
                options={DISTANCES}
                trackingId="Race Distance Type"
                style={styles.pills}
              />
            </View>
            {form.distance === RaceDistance.Custom && (
              <View style={styles.row}>
                <View style={styles.half}>
                  <AppTextInput
                    isCompact
                    title={inputs.customDistance}
                    placeholder={inputs.customDistancePlaceholder}
                    keyboardType="decimal-pad"
                    value={form.customDistance}
                    onChangeText={(customDistance) => change({ customDistance })}
                  />
                </View>
                <View style={styles.half}>
                  <ListSelectCard
                    style={styles.card}
                    title={inputs.customDistanceUnit}
                    value={RECORD_UNIT_MAP_SHORT[form.customRaceDistanceUnit]}
                    onPress={() => present(unitSheet)}
                  />
                </View>
              </View>
            )}

            <View style={styles.row}>
              <AppText type="titleSm" role="heading">
                {texts.terrain}
              </AppText>
              <AppHeaderInfoButton isInfoIcon iconSize={SPACING.s20} onPressIcon={() => setIsTerrainOpen(true)} />
            </View>
            <View style={styles.fullWidth}>
              <AppPillGroup
                value={form.elevationProfile}
                setValue={(elevationProfile) => change({ elevationProfile })}
                options={terrains}
                trackingId="Race Terrain Type"
                style={styles.pills}
              />
            </View>
          </QuestionBody>

          <ListSelectBottomSheet
            bottomSheetModalRef={countrySheet}
            title={inputs.country}
            values={COUNTRIES}
            valueSelected={(country) => change({ country })}
          />
          <ListSelectBottomSheet
            disableSearch
            bottomSheetModalRef={unitSheet}
            title={inputs.customDistanceUnit}
            values={UNITS}
            valueSelected={(chosen) => change({ customRaceDistanceUnit: UNITS.find((unit) => unit === chosen) })}
          />
          <UnsavedChangesAlert {...question} />
          <TerrainInfoModal isRace isOpen={isTerrainOpen} onClose={() => setIsTerrainOpen(false)} uom={uom} />
        </>
      )}
    </QuestionScreen>
  );
}

/**
 * `fullWidth` and `pills` belong together: the negative margin and the padding are both `s16`, so
 * the first pill starts where it would without either, while the row itself reaches further out.
 * Change one only with the other.
 */
const useStyles = makeStyles((colors) => ({
  card: {
    borderWidth: 1,
    borderColor: colors.porcelain.border,
    borderRadius: SPACING.s12,
    backgroundColor: colors.white,
  },
  title: { marginHorizontal: SPACING.s16, marginBottom: SPACING.s12 },
  form: { gap: SPACING.s12, paddingTop: SPACING.s8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s8 },
  half: { flex: 1 },
  // Pills that don't fit run off the screen's edge, not off the form's.
  fullWidth: { marginHorizontal: -SPACING.s16 },
  pills: { paddingHorizontal: SPACING.s16 },
}));
