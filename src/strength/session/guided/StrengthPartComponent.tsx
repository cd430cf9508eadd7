import { memo, type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { type HostInstance, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';

import { ChatBubble } from '@/running/coaches/ChatBubble';
import { getEquipementAvailableForExercises } from '@/running/workout/equipment';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { ANIMATION_DELAY } from '@/ui/motion';
import { FadeInDown } from '@/ui/motion/FadeInDown';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { SPACING } from '@/ui/theme';

import { Fact } from '../../Fact';
import type { StrengthExercise, StrengthPart } from '../parts';
import { ExerciseCard } from './ExerciseCard';
import { begin, isBefore, isSame, type Progress } from './places';

interface StrengthPartComponentProps {
  item: StrengthPart;
  index: number;
  numOfParts: number;
  /** None before the first exercise is done. */
  progress?: Progress;
  /** Only the page in sight leads through its sets. */
  isActive: boolean;
  completeLoading: boolean;
  onPress(exercise: StrengthExercise, set: number): void;
  /** The current exercise is done. */
  onFinishExercise(part: StrengthPart): void;
  onPressNextBtn(index: number): void;
}

const texts = strings.strengthPartsOverviewScreen;

/** A page of the session: all sets of one part, and the way on. */
export const StrengthPartComponent = memo(function StrengthPartComponent({
  item,
  index,
  numOfParts,
  progress,
  isActive,
  completeLoading,
  onPress,
  onFinishExercise,
  onPressNextBtn,
}: StrengthPartComponentProps) {
  const scroller = useRef<ScrollViewInstance>(null);
  const content = useRef<HostInstance>(null);
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const isLastPart = index + 1 === numOfParts;
  const equipment = getEquipementAvailableForExercises(item.exercises);

  return (
    <>
      <ScrollView
        ref={scroller}
        contentContainerStyle={[styles.content, { paddingBottom: footerButtonsHeight + SPACING.s16 }]}
      >
        <View ref={content} collapsable={false}>
          <FadeInDown delay={ANIMATION_DELAY.dly100} style={styles.column}>
            <View style={styles.facts}>
              <Fact icon="repeat" text={texts.partsSets(item.partSets ?? 0)} />
              <Fact icon="strength" text={equipment} />
            </View>
            {item.partComment && item.partCoach && (
              <ChatBubble preview text={item.partComment} coach={item.partCoach} />
            )}
            {isActive && (
              <Sets
                part={item}
                progress={progress}
                onPress={onPress}
                onFinishExercise={onFinishExercise}
                scroller={scroller}
                content={content}
              />
            )}
            {isLastPart && (
              <AppText type="bodyMd" textAlign="center">
                {texts.stretchMessage}
              </AppText>
            )}
          </FadeInDown>
        </View>
      </ScrollView>
      <FooterButtons
        shadow
        onLayout={onLayoutFooterButtons}
        row1={
          <AppButton
            haptic="impactMedium"
            loading={completeLoading}
            onPress={() => onPressNextBtn(index)}
            trackingEvent={{ name: isLastPart ? 'Strength Workout Complete Pressed' : 'Part Continue Pressed' }}
          >
            {isLastPart ? texts.completeBtn : texts.continueBtn(index + 1)}
          </AppButton>
        }
      />
    </>
  );
});

interface SetsProps extends Pick<StrengthPartComponentProps, 'progress' | 'onPress' | 'onFinishExercise'> {
  part: StrengthPart;
  scroller: RefObject<ScrollViewInstance | null>;
  content: RefObject<HostInstance | null>;
}

const LOAD_STEP_MS = 200;
/** Nobody does more. Each is a page full of pictures. */
const MOST_SETS = 20;
const ROOM_ABOVE = SPACING.s32;

/** Leads from exercise to exercise, and scrolls along. Who comes back from another part finds their place again. */
function Sets({ part, progress, onPress, onFinishExercise, scroller, content }: SetsProps) {
  const entries = part.exercises ?? [];
  const { current, below } = progress ?? begin(entries);
  const cardBelow = useRef<HostInstance>(null);
  const animated = !useReducedMotion();
  const goOn = () => onFinishExercise(part);

  // By now the cards have their new heights. After the last set there is none below.
  const follow = useEffectEvent(() => {
    if (!content.current) return;
    cardBelow.current?.measureLayout(content.current, (_left, top) =>
      scroller.current?.scrollTo({ y: top - ROOM_ABOVE, animated }),
    );
  });
  useEffect(() => {
    if (below) follow();
  }, [below]);

  return Array.from({ length: Math.min(part.partSets ?? 0, MOST_SETS) }, (_, set) => (
    <View key={set}>
      <AppText type="titleMd" role="heading" style={styles.setTitle}>
        {texts.setHeader(set + 1)}
      </AppText>
      {entries.map((exercise, entry) => {
        const place = { set, entry };
        return (
          exercise && (
            <ExerciseCard
              key={exercise.id}
              ref={isSame(place, below) ? cardBelow : undefined}
              exercise={exercise}
              set={set + 1}
              isLastExercise={entry + 1 === entries.length}
              completed={isBefore(place, current)}
              current={isSame(place, current)}
              loadDelay={(set * entries.length + entry) * LOAD_STEP_MS}
              onPress={onPress}
              onFinish={goOn}
            />
          )
        );
      })}
    </View>
  ));
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: SPACING.s16, paddingTop: SPACING.s16 },
  column: { gap: SPACING.s16 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: SPACING.s16 },
  setTitle: { marginBottom: SPACING.s8 },
});
