import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ComponentType, type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { clock } from '@/platform/clock';
import type { ActivityLap } from '@/running/recording/model';
import { stepIsOpenStepCountdown } from '@/running/workout/steps';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { ANIMATION_DELAY } from '@/ui/motion';
import { SPACING, useThemeColors } from '@/ui/theme';
import { useMeasuredHeight } from '@/ui/useMeasuredHeight';

import type { PlaceInWorkout } from '../header/StepRows';
import { recordLapListTestIDs } from '../testIDs';
import { type LapOnCard, type LapUnits, RecordLapCard } from './RecordLapCard';

/** Hands the lap in progress to its card, which so redraws alone. */
export type WithLiveLap = ComponentType<{ children: (lap: LapOnCard) => ReactNode }>;

interface RecordLapListProps extends PlaceInWorkout, LapUnits {
  WithLiveLap: WithLiveLap;
  laps: readonly ActivityLap[];
  /** Room for the banners that lie over the list's top. */
  recordBannersHeight?: number;
}

type Item = LapOnCard | 'live';

const CARD_HEIGHT = 90;

function listItems({ laps, steps, currentStepIndex }: Pick<RecordLapListProps, 'laps' | keyof PlaceInWorkout>): Item[] {
  // An open step and its countdown are recorded as one lap.
  const lapped = steps.filter((step) => !stepIsOpenStepCountdown(step));
  return [
    ...laps.map((lap, index) => ({ ...lap, title: lapped[index]?.description })),
    'live',
    ...steps.slice(currentStepIndex + 1).map((step) => ({ title: step.description, lapIntensity: step.intensity })),
  ];
}

/** The laps run so far, the lap in progress, and the steps to come. */
export function RecordLapList({
  WithLiveLap,
  laps,
  steps,
  currentStepIndex,
  distanceUnit,
  displaySpeed,
  recordBannersHeight = 0,
}: RecordLapListProps) {
  const { height } = useWindowDimensions();
  const [listHeight, onLayout] = useMeasuredHeight();
  // Lets the live card come up when few follow it; on a small phone it would otherwise leave the list's end empty.
  const roomBelow = Math.min(height / 3, (listHeight || height) - recordBannersHeight - CARD_HEIGHT);
  const list = useRef<FlashListRef<Item>>(null);
  const liveIndex = laps.length;
  // It opens where the runner is: the way there from the first lap may be a hundred cards long.
  const [firstIndex] = useState(liveIndex);

  // The list's own way to an index knows nothing of the padding below, and would leave the card at the bottom edge.
  const showLiveLap = useEffectEvent(() => {
    const place = list.current?.getLayout(liveIndex);
    if (place) list.current?.scrollToOffset({ offset: place.y, animated: true });
  });
  useEffect(() => {
    const timer = clock.setTimeout(() => showLiveLap(), ANIMATION_DELAY.dly100);
    return () => clock.clearTimeout(timer);
  }, [liveIndex]);

  return (
    <FlashList
      ref={list}
      data={listItems({ laps, steps, currentStepIndex })}
      keyExtractor={(_, index) => String(index)}
      getItemType={(item) => (item === 'live' ? 'live' : 'card')}
      renderItem={({ item, index }) =>
        item === 'live' ? (
          <>
            {index > 0 && <SwipeUpHint />}
            <WithLiveLap>
              {(lap) => <RecordLapCard {...lap} distanceUnit={distanceUnit} displaySpeed={displaySpeed} isLiveLap />}
            </WithLiveLap>
          </>
        ) : (
          <RecordLapCard {...item} distanceUnit={distanceUnit} displaySpeed={displaySpeed} />
        )
      }
      initialScrollIndex={firstIndex || undefined}
      initialScrollIndexParams={{ viewOffset: -recordBannersHeight }}
      maintainVisibleContentPosition={{ disabled: true }}
      contentContainerStyle={{ paddingTop: recordBannersHeight, paddingBottom: Math.max(0, roomBelow) }}
      onLayout={onLayout}
      tabIndex={0}
    />
  );
}

function SwipeUpHint() {
  const { codBlack } = useThemeColors();
  return (
    <View testID={recordLapListTestIDs.swipeUpLabel} style={styles.hint}>
      <Icon name="chevronUp" size={SPACING.s16} color={codBlack} />
      <AppText type="buttonXs" textTransform="uppercase">
        {strings.recordTreadmillActivity.lapsView.swipeUp}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  hint: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACING.s4,
    marginTop: SPACING.s12,
  },
});
