import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { navigateTo, navigationGoBackDeepLink } from '@/services/navigation';
import {
  type ROUTE_WORKOUT_WARM_COOL,
  ROUTE_WORKOUT_WARM_COOL_EXERCISE_MODAL,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { AppButton } from '@/ui/AppButton';
import { AppIconButton } from '@/ui/AppIconButton';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { AppYoutubePlayer } from '@/ui/AppYoutubePlayer';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { Icon, type IconName } from '@/ui/Icon';
import { LongPressButton } from '@/ui/LongPressButton';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

import { useRoutine } from './useRoutine';
import { WarmCoolExerciseCard } from './WarmCoolExerciseCard';

/** Leads through the stretches before or after a run. */
export function WarmCoolRoutineScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_WORKOUT_WARM_COOL>) {
  const { videoId, exercises, share, finish } = useRoutine(params.dayId, params.routineType);
  const [play, setPlay] = useState(false);
  const [mute, setMute] = useState(false);
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const texts = strings.warmCoolRoutineScreen;
  // All cards of a routine look alike.
  const showsAnimations = exercises.every(({ exerciseDetails }) => exerciseDetails?.lottieCode);

  const goBack = () => navigationGoBackDeepLink(navigation);
  const handleOnFinish = async () => {
    // The runner may have left while the server was thinking.
    if ((await finish()) && navigation.isFocused()) goBack();
  };
  const followPlayer = (state: string) => {
    if (['playing', 'paused', 'ended'].includes(state)) setPlay(state === 'playing');
  };

  return (
    <AppScreen keepAwake edges={['top']}>
      <View style={styles.bar}>
        <HeaderButton icon="back" label={spoken.back} onPress={goBack} />
        <View style={styles.title}>
          <AppText type="titleSm" role="heading" maxFontSizeMultiplier={1.2}>
            {texts.title(params.routineType)}
          </AppText>
        </View>
        <View style={styles.row}>
          <HeaderButton icon="share" label={spoken.share} onPress={share} />
          <HeaderButton
            icon={mute ? 'speakerOff' : 'speaker'}
            label={mute ? spoken.unmute : spoken.mute}
            onPress={() => setMute(!mute)}
          />
        </View>
      </View>
      <View style={styles.video}>
        <AppYoutubePlayer
          videoId={videoId}
          play={play}
          mute={mute}
          onStateChange={followPlayer}
          styles={styles.player}
        />
      </View>
      {exercises.length > 0 && (
        <>
          <ScrollSeparator />
          <ScrollView contentContainerStyle={[styles.list, { paddingBottom: footerButtonsHeight + SPACING.s24 }]}>
            {exercises.map((exercise) => (
              <WarmCoolExerciseCard
                key={exercise.id}
                exercise={exercise}
                showLottie={showsAnimations}
                onExercisePress={() => navigateTo(navigation, ROUTE_WORKOUT_WARM_COOL_EXERCISE_MODAL, { exercise })}
              />
            ))}
          </ScrollView>
        </>
      )}
      <FooterButtons
        onLayout={onLayoutFooterButtons}
        row1={
          <View style={styles.row}>
            <View style={styles.half}>
              <AppButton
                allowsFontScaling={false}
                haptic="impactMedium"
                iconLeft={<Icon name={play ? 'pause' : 'play'} size={SPACING.s22} />}
                onPress={() => setPlay(!play)}
                style={styles.narrow}
              >
                {play ? texts.pause : texts.play}
              </AppButton>
            </View>
            <View style={styles.half}>
              <LongPressButton
                text={strings.activityControlButtons.holdToFinish}
                onFinish={handleOnFinish}
                shouldCenter
                style={styles.narrow}
              />
            </View>
          </View>
        }
      />
    </AppScreen>
  );
}

function HeaderButton({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) {
  const { recordHeaderBtn } = useThemeColors();
  return (
    <AppIconButton
      type="primaryDark"
      size="small"
      icon={<Icon name={icon} color={COLORS_V2.primary.white} />}
      iconSize={SPACING.s22}
      radius={SPACING.s8}
      accessibilityLabel={label}
      onPress={onPress}
      style={{ backgroundColor: recordHeaderBtn.background }}
    />
  );
}

const styles = StyleSheet.create({
  bar: { height: SPACING.s32, flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: SPACING.s16 },
  title: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  row: { flexDirection: 'row', gap: SPACING.s8 },
  half: { flex: 1 },
  narrow: { paddingHorizontal: SPACING.s8 },
  video: { marginTop: SPACING.s8, marginBottom: SPACING.s24 },
  player: { borderRadius: 0 },
  list: { padding: SPACING.s8 },
});
