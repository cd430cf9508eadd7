import { StyleSheet, View } from 'react-native';

import { MobilityPilates } from '@/api/enums';
import type { PlanOrder } from '@/running/plan/data/usePlan';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { strings } from '@/text';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

import { AdditionalWorkoutCard } from './AdditionalWorkoutCard';
import { MobilityPilatesManagementTable } from './MobilityPilatesManagementTable';
import { Section } from './Section';
import { StrengthPlanManagementTable } from './StrengthPlanManagementTable';
import { planEditOverviewScreenTestIDs } from './testIDs';
import { WORKOUT_KINDS, type WorkoutKind } from './workoutKinds';

interface AdditionalWorkoutsProps {
  activeOrder: PlanOrder | undefined;
  /** The settings wait for the screen's first picture. */
  hasRendered: boolean;
  onPressAdd: (kind: WorkoutKind) => void;
  onPressDelete: (kind: WorkoutKind) => void;
}

/** The settings of each kind that the plan has, then a card for each that it hasn't. */
export function AdditionalWorkouts({ activeOrder, hasRendered, onPressAdd, onPressDelete }: AdditionalWorkoutsProps) {
  const colors = useThemeColors();
  const hasClasses = useFeatureFlags().evaluate({ flag: FeatureFlag.MOBILITY_PILATES });
  const { sessionsPerWeek, mobilityDay, pilatesDay } = activeOrder ?? {};
  const offered: WorkoutKind[] = [];
  if (!sessionsPerWeek) offered.push('strength');
  if (hasClasses && !mobilityDay) offered.push('mobility');
  if (hasClasses && !pilatesDay) offered.push('pilates');

  return (
    <>
      {hasRendered && activeOrder && !!sessionsPerWeek && (
        <StrengthPlanManagementTable activeOrder={activeOrder} onPressDelete={() => onPressDelete('strength')} />
      )}
      {hasRendered && hasClasses && mobilityDay && (
        <MobilityPilatesManagementTable
          workoutType={MobilityPilates.Mobility}
          dayAvailable={mobilityDay}
          onPressDelete={() => onPressDelete('mobility')}
        />
      )}
      {hasRendered && hasClasses && pilatesDay && (
        <MobilityPilatesManagementTable
          workoutType={MobilityPilates.Pilates}
          dayAvailable={pilatesDay}
          onPressDelete={() => onPressDelete('pilates')}
        />
      )}
      {offered.length > 0 && (
        <Section icon="plus" title={strings.planEditOverview.additionalWorkouts.sectionHeader}>
          <View style={styles.cards}>
            {offered.map((kind) => (
              <AdditionalWorkoutCard
                key={kind}
                title={WORKOUT_KINDS[kind].card.title}
                text={WORKOUT_KINDS[kind].card.subTitle}
                icon={<Icon name={kind} color={colors.codBlack} />}
                borderColor={WORKOUT_KINDS[kind].color}
                backgroundColor={colors.white}
                onPress={() => onPressAdd(kind)}
                testID={planEditOverviewScreenTestIDs.additionalWorkoutCards[kind]}
              />
            ))}
          </View>
        </Section>
      )}
    </>
  );
}

const styles = StyleSheet.create({ cards: { gap: SPACING.s8, paddingBottom: SPACING.s8 } });
