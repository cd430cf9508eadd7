/*
 * Renders the two text rows above a run's figures: the step being run and the one after it. Both
 * read the same step list and index, and neither keeps state, so they follow whatever the parent
 * passes. An index beyond the list is normal: the current row then switches to fixed wording,
 * while the next row disappears.
 */
import { StyleSheet, View } from 'react-native';

import type { FlattenedStep } from '@/running/workout/steps';
import { strings } from '@/text';
import { capitaliseWords } from '@/text/words';
import { TextMarquee } from '@/ui/TextMarquee';
import { SPACING, useTheme } from '@/ui/theme';

import { Caption } from '../RecordMetric';
import { activityCurrentStepTestIDs, activityNextStepTestIDs } from '../testIDs';
import { getColorForStep } from './stepColor';

export interface PlaceInWorkout {
  /** Empty for a free run. */
  steps: readonly FlattenedStep[];
  /** Beyond the last step once all are done. */
  currentStepIndex: number;
}

const { statusHeading } = strings.recordTreadmillActivity;

export function ActivityCurrentStep({ steps, currentStepIndex, hasStarted }: PlaceInWorkout & { hasStarted: boolean }) {
  const theme = useTheme();
  // Undefined both for an empty list and once the index has passed the last step; the title below
  // tells the two apart by the list's length.
  const step = steps[currentStepIndex];
  const { freeRun, stepsComplete } = strings.recordActivity;
  // With 5 steps, index 5 gives the completion text. An empty list, or a step without a
  // description, gives the free-run text. The title is also the marquee's key, so a changed title
  // mounts a fresh marquee.
  const title = steps.length > 0 && !step ? stepsComplete : step?.description || freeRun;
  return (
    <View>
      <Caption testID={activityCurrentStepTestIDs.currentStepLabel}>
        {step && !hasStarted ? statusHeading.first : step?.repInfo || statusHeading.current}
      </Caption>
      <TextMarquee
        key={title}
        role="heading"
        type="titleXxl"
        color={getColorForStep(step, theme)}
        allowFontScaling={false}
      >
        {capitaliseWords(title)}
      </TextMarquee>
    </View>
  );
}

export function ActivityNextStep({ steps, currentStepIndex }: PlaceInWorkout) {
  const next = steps[currentStepIndex + 1];
  if (!next) return null;
  return (
    <View style={styles.next}>
      <Caption testID={activityNextStepTestIDs.nextStepLabel} style={styles.unspaced}>
        {statusHeading.next}
      </Caption>
      <TextMarquee key={next.description} type="titleMd" testID={activityNextStepTestIDs.nextStepValue}>
        {capitaliseWords(next.description ?? '')}
      </TextMarquee>
    </View>
  );
}

const styles = StyleSheet.create({ next: { marginTop: SPACING.s4 }, unspaced: { letterSpacing: 0 } });
