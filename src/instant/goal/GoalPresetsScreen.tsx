import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { InstantWorkoutGoal } from '@/api/enums';
import type { ROUTE_INSTANT_WORKOUTS_GOAL_PRESETS, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppRadioGroup } from '@/ui/AppRadioGroup';
import { SPACING } from '@/ui/theme';

import { useFlow } from '../flow';
import { PlainPage } from '../PlainPage';
import { getPresets } from './presets';

/** A goal in one press. */
export function GoalPresetsScreen({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_INSTANT_WORKOUTS_GOAL_PRESETS>) {
  const { goal, currentGoalValue, launchScreen } = params;
  const { returnToGoal } = useFlow();
  const [value, setValue] = useState(currentGoalValue || undefined);
  const texts = strings.instantWorkouts.goalPresetsScreen;

  const select = () =>
    returnToGoal({
      presetDistance: goal === InstantWorkoutGoal.Distance ? value : undefined,
      presetDuration: goal === InstantWorkoutGoal.Duration ? value : undefined,
      launchScreen,
    });

  return (
    <PlainPage
      title={texts.title(goal)}
      button={
        <AppButton disabled={!value} onPress={select}>
          {texts.select}
        </AppButton>
      }
    >
      <View style={styles.list}>
        <AppRadioGroup
          trackingId="What instant workout goal preset"
          options={getPresets(params)}
          value={value}
          setValue={setValue}
        />
      </View>
    </PlainPage>
  );
}

const styles = StyleSheet.create({ list: { marginHorizontal: SPACING.s16 } });
