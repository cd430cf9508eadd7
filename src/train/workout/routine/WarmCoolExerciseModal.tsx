import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ExerciseLottie } from '@/running/exercises/ExerciseLottie';
import { getExerciseLottie } from '@/running/exercises/getExerciseLottie';
import type { ROUTE_WORKOUT_WARM_COOL_EXERCISE_MODAL, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { AppYoutubePlayer } from '@/ui/AppYoutubePlayer';
import { SPACING, useThemeColors } from '@/ui/theme';

/** How one exercise of a warm-up or cool-down is done. */
export function WarmCoolExerciseModal({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_WORKOUT_WARM_COOL_EXERCISE_MODAL>) {
  const { shuttleGrey } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const { duration, exerciseDetails: details } = params.exercise;
  const texts = strings.warmCoolExerciseModal;
  return (
    <AppScreen>
      <ScrollView contentContainerStyle={[styles.column, { paddingBottom: bottom }]}>
        {!!getExerciseLottie(details?.lottieCode) && (
          <View style={styles.animation}>
            <ExerciseLottie key={params.exercise.id} lottieId={details?.lottieCode} size="large" active />
          </View>
        )}
        <AppText type="titleLg" role="heading" textAlign="center">
          {details?.name}
        </AppText>
        <AppText type="titleSm" textAlign="center">
          {texts.duration(duration ?? 0, !!details?.unilateral)}
        </AppText>
        <AppText type="bodyMd" color={shuttleGrey.text} textAlign="center">
          {texts.tip(details?.tip || texts.usualTip)}
        </AppText>
        <View style={details?.videoId ? styles.video : undefined}>
          <AppYoutubePlayer videoId={details?.videoId} />
        </View>
        <AppText type="bodyLg">{details?.description}</AppText>
      </ScrollView>
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  column: { gap: SPACING.s8, paddingHorizontal: SPACING.s16 },
  animation: { alignItems: 'center', marginBottom: SPACING.s8 },
  // With the column's gap, 24 above and below.
  video: { marginVertical: SPACING.s16 },
});
