/*
 * Asks how far the runner wants to train for, and sends the answer along one of three ways. The
 * chosen goal, the typed number and its unit are separate answers, from which each render works
 * out one distance; while there is none, the button stays disabled. A feature flag decides both
 * whether the row for an own distance is offered and where the button leads. The refs let the row,
 * the keyboard, the list and the unit sheet act on one another.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { type ComponentRef, useRef } from 'react';
import { type ScrollView, StyleSheet, type TextInputInstance, View } from 'react-native';

import { Goal, UnitOfMeasurementV2 } from '@/api/enums';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { useAnswer } from '@/running/questions/useAnswer';
import { TrackingEventType } from '@/services/analytics';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_TERRAIN_ONBOARDING,
  type ROUTE_WHAT_DISTANCE_GOAL,
  ROUTE_WHAT_ULTRA_GOAL,
  ROUTE_WHATS_YOUR_RUNNING_ABILITY,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { DistanceUnitsShort } from '@/text/units';
import { AppRadioGroup, type AppRadioOption } from '@/ui/AppRadioGroup';
import { AppTextInput } from '@/ui/AppTextInput';
import { ListSelectBottomSheet } from '@/ui/ListSelectBottomSheet';
import { ListSelectCard } from '@/ui/ListSelectCard';
import { COLORS_V2, SPACING } from '@/ui/theme';

import { useEngineVersion } from '../useEngineVersion';
import { customDistanceGoal, customDistanceRange, fixedDistanceGoal } from './distanceGoal';
import { whatDistanceGoalScreenTestIDs as testIDs } from './testIDs';

const texts = strings.whatDistanceGoal;
/**
 * The radio value of the row for an own distance. It must stay out of USUAL_DISTANCES, or two rows
 * would share a value. It is also what tracking reports as the goal for such a distance.
 */
const CUSTOM = Goal.Race;
const { Kilometers, Miles } = UnitOfMeasurementV2;

const USUAL_DISTANCES: AppRadioOption<Goal>[] = [
  { value: Goal.FiveK, label: texts.options.fiveK, testID: testIDs.goals.fiveK },
  { value: Goal.TenK, label: texts.options.tenK, testID: testIDs.goals.tenK },
  { value: Goal.TenMile, label: texts.options.tenMile, testID: testIDs.goals.tenMile },
  { value: Goal.Half, label: texts.options.halfMarathon, testID: testIDs.goals.halfMarathon },
  { value: Goal.Full, label: texts.options.fullMarathon, testID: testIDs.goals.fullMarathon },
  { value: Goal.Ultra, label: texts.options.ultra, testID: testIDs.goals.ultra },
];

/** A usual distance or, with the newer engine, one of the runner's own. */
export function WhatDistanceGoalScreen({
  navigation,
}: NativeStackScreenProps<RouteParams, typeof ROUTE_WHAT_DISTANCE_GOAL>) {
  // Without the flag there is no custom row, so the input is never mounted and its ref stays null;
  // hence the optional calls on it below.
  const hasNewModel = useFeatureFlags().evaluate({ flag: FeatureFlag.RUNNING_MODEL_V2 });
  const engineVersion = useEngineVersion();
  const [goal, setGoal] = useAnswer<Goal>('distance', Goal.FiveK);
  // Kept apart from the goal, so a runner who tries a usual distance and comes back finds the
  // number still there.
  const [typed, setTyped] = useAnswer('ownDistance', '');
  // A change of unit leaves the number as typed and judges it afresh: 40 is within range in
  // kilometres, but as miles it lies above the limit of 31.1.
  const [unit, setUnit] = useAnswer<UnitOfMeasurementV2>('ownDistanceUnit', Kilometers);
  const input = useRef<TextInputInstance>(null);
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const unitSheet = useRef<BottomSheetModal>(null);

  // Undefined when the custom row is chosen and its text is empty, not a number or out of range. A
  // usual distance always gives a value here.
  const distance = goal === CUSTOM ? customDistanceGoal(typed, unit) : fixedDistanceGoal(goal);
  // An empty field disables the button but isn't marked as wrong, since the runner may not have
  // begun to type. Text left in the field raises no error either while a usual distance is chosen.
  const isOutOfRange = !distance && !!typed;
  const { min, max } = customDistanceRange(unit);
  const range = texts.customDistanceInfo(min, max, unit);

  // Choosing the custom row moves the focus into its field, whose onFocus then scrolls it into
  // view. Any other row takes the focus away, and the keyboard with it.
  const choose = (chosen: Goal) => {
    setGoal(chosen);
    if (chosen === CUSTOM) input.current?.focus();
    else input.current?.blur();
  };

  // The field is the list's last row, where the button and the keyboard would cover it.
  const showField = () => list.current?.scrollToEnd({ animated: false });

  // The order of the tests matters. Without the flag the goal alone is passed on, ultra included.
  // With it, ultra has to be caught before the last branch, because its length is still to be
  // asked; what remains goes on with a distance and its unit.
  const goOn = () => {
    if (!hasNewModel) navigateTo(navigation, ROUTE_WHATS_YOUR_RUNNING_ABILITY, { goal });
    else if (goal === Goal.Ultra) navigateTo(navigation, ROUTE_WHAT_ULTRA_GOAL);
    else navigateTo(navigation, ROUTE_TERRAIN_ONBOARDING, { engineVersion, ...distance });
  };

  // Built on each render, as its hint, its colour and its field follow the current answers. The
  // same range serves as the visible hint and as the field's accessibility hint.
  const custom: AppRadioOption<Goal> = {
    value: CUSTOM,
    label: texts.options.custom,
    testID: CUSTOM,
    info: range,
    infoColor: isOutOfRange ? COLORS_V2.secondary.red : undefined,
    children: (
      <View style={styles.inputs}>
        <View style={styles.distance}>
          <AppTextInput
            textInputRef={input}
            isCompact
            testID={testIDs.customDistance}
            title={texts.inputs.customDistance}
            placeholder="10"
            inputMode="decimal"
            accessibilityHint={range}
            value={typed}
            isInvalid={isOutOfRange}
            onFocus={showField}
            onChangeText={(text) => {
              setTyped(text);
              // Typing chooses the row too, for a runner who reached the field with the Tab key,
              // which by itself chooses nothing.
              setGoal(CUSTOM);
            }}
            // Not on focus: the Tab key passes here on its way to the button.
            onPress={() => setGoal(CUSTOM)}
            onPointerDown={() => setGoal(CUSTOM)}
          />
        </View>
        <View style={styles.unit}>
          <ListSelectCard
            title={texts.inputs.customDistanceUnit}
            value={DistanceUnitsShort[unit]}
            onPress={() => {
              // Takes the keyboard away before the sheet comes up, as both rise from the bottom of
              // the screen.
              input.current?.blur();
              unitSheet.current?.present();
            }}
          />
        </View>
      </View>
    ),
  };

  return (
    <QuestionScreen
      testID={testIDs.screen}
      keyboardAware
      scrollView
      button={{
        text: texts.continueBtn,
        disabled: !distance,
        onPress: goOn,
        trackingEvent: {
          name: 'What Distance Goal Continue Pressed',
          type: TrackingEventType.EVENT,
          properties: { goal },
        },
      }}
    >
      {(footerButtonsHeight) => (
        <>
          <QuestionBody
            ref={list}
            onLayout={() => goal === CUSTOM && showField()}
            testID={testIDs.scrollView}
            footerButtonsHeight={footerButtonsHeight}
          >
            <OnboardingTitle title={texts.title} subtitle={texts.subtitle} />
            <AppRadioGroup
              options={hasNewModel ? [...USUAL_DISTANCES, custom] : USUAL_DISTANCES}
              value={goal}
              setValue={choose}
              trackingId="DistanceGoal"
              stack={false}
            />
          </QuestionBody>
          <ListSelectBottomSheet
            bottomSheetModalRef={unitSheet}
            title={texts.inputs.customDistanceUnit}
            values={[Kilometers, Miles]}
            valueSelected={(chosen) => setUnit(chosen === Miles ? Miles : Kilometers)}
            disableSearch
          />
        </>
      )}
    </QuestionScreen>
  );
}

/**
 * The unit has a fixed share of the row and the number takes the rest, so the field keeps its
 * width when the unit changes.
 */
const styles = StyleSheet.create({
  inputs: { flexDirection: 'row', alignItems: 'center', paddingLeft: SPACING.s16, paddingBottom: SPACING.s12 },
  distance: { flex: 1 },
  unit: { width: '35%' },
});
