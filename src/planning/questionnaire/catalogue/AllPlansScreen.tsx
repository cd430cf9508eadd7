/*
 * Shows the enabled plans as a list under a row of distance filters. The chosen filter is held as
 * an answer, and the plans and the filters are both derived from the same enabled list on each
 * render. Pressing a plan opens its details with the ability and race data, unless the plan
 * doesn't suit the ability; then an alert explains why. A failed load replaces the whole screen
 * with a retry.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { useGetPlansQuery } from '@/api';
import { V1_TO_V2_PARAMS_PLAN_MAP } from '@/running/plan/rules/planIds';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { useAnswer } from '@/running/questions/useAnswer';
import { TrackingEventType } from '@/services/analytics';
import { navigateTo } from '@/services/navigation';
import { type ROUTE_ALL_PLANS, ROUTE_PLAN_DETAILS_MODAL, type RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppScreen } from '@/ui/AppScreen';
import { AppText, FONT_WEIGHTS } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { LoadFailed } from '@/ui/LoadedContent';
import { HIT_SLOP, makeStyles, SPACING } from '@/ui/theme';

import { PlanTouchable } from '../../cards/PlanTouchable';
import { generateFilteredPlans, generateFilters, getFilterText, planIsDisabled, raceOf } from './catalogueRules';
import { PlanSkeletonItem } from './PlanSkeletonItem';

const texts = strings.allPlans;

/** The whole catalogue, by distance. Plans that don't suit the runner's ability are faint. */
export function AllPlansScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_ALL_PLANS>) {
  const styles = useStyles();
  // With this option a retry sets loading again, so the failure view gives way to the placeholders
  // while the request runs.
  const { data, loading, refetch } = useGetPlansQuery({ notifyOnNetworkStatusChange: true });
  const [filter, setFilter] = useAnswer<number | undefined>('planFilter', undefined);
  // One alert serves all the plans, since its message depends on the ability and not on the plan
  // pressed.
  const [isAlertOpen, setIsAlertOpen] = useState(false);

  // Neither data nor a running request means that the load failed. The check has to stay below the
  // hooks, which must run in the same order on every render.
  if (!data && !loading) {
    return (
      <AppScreen>
        <LoadFailed onPressRefresh={refetch} />
      </AppScreen>
    );
  }

  // The route may be opened without params. Whatever comes besides the ability is treated as race
  // data and passed on to the details through raceOf.
  const { ability, ...race } = params ?? {};
  // Undefined until both the ability and the catalogue are there, so what uses it has to cope with
  // that.
  const enabledPlans = ability && data?.plansV2?.filter((plan) => plan.enabledInApp);
  // An empty result shows three placeholder rows, the same as a missing one. The list below is
  // keyed by the filter, so choosing another mounts it anew and it starts from the top.
  const plans = generateFilteredPlans(filter, enabledPlans);

  return (
    <AppScreen>
      <OnboardingTitle title={texts.title} style={styles.title} />
      <View>
        <ScrollView
          horizontal
          role="radiogroup"
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.chips}
        >
          {[undefined, ...generateFilters(enabledPlans)].map((value) => (
            <FilterChip
              key={String(value)}
              value={value}
              isSelected={value === filter}
              onPress={() => setFilter(value)}
            />
          ))}
        </ScrollView>
      </View>
      <ScrollView key={filter} contentContainerStyle={styles.list}>
        {plans?.length
          ? plans.map((plan) => {
              // Only changes the look and the target of a press. The plan still has to react,
              // because the press is what opens the explanation.
              const disabled = planIsDisabled(plan, ability);
              return (
                <PlanTouchable
                  key={plan.id}
                  {...plan}
                  disabled={disabled}
                  hasV2Counterpart={!!V1_TO_V2_PARAMS_PLAN_MAP(plan.id)}
                  onPress={() =>
                    disabled
                      ? setIsAlertOpen(true)
                      : navigateTo(navigation, ROUTE_PLAN_DETAILS_MODAL, {
                          ...raceOf(plan, enabledPlans ?? [], race),
                          ability,
                          plan,
                        })
                  }
                />
              );
            })
          : [1, 2, 3].map((row) => <PlanSkeletonItem key={row} />)}
      </ScrollView>
      <AppAlertModalV2
        isOpen={isAlertOpen}
        onClose={() => setIsAlertOpen(false)}
        title={texts.disabledPlanModalTitle}
        message={texts.disabledPlanModalMessage(ability)}
      />
    </AppScreen>
  );
}

interface FilterChipProps {
  /** None stands for all plans. */
  value: number | undefined;
  /**
   * Drives both the colours and the checked state read out by a screen reader; the row around the
   * chips is the matching radio group.
   */
  isSelected: boolean;
  onPress: () => void;
}

/**
 * A missing value is shown under the text for all plans and tracked as 'All', so that the event
 * has a filter in every case. The check is against undefined, not falsiness, so a 0 would still be
 * shown as a distance.
 */
function FilterChip({ value, isSelected, onPress }: FilterChipProps) {
  const styles = useStyles();
  return (
    <AppTouchable
      role="radio"
      aria-checked={isSelected}
      hitSlop={HIT_SLOP.s8}
      onPress={onPress}
      trackingEvent={{
        name: 'Plan Filter Pressed',
        type: TrackingEventType.LOG,
        properties: { filter: value ?? 'All' },
      }}
      style={[styles.chip, isSelected && styles.selectedChip]}
    >
      <AppText style={[styles.chipText, isSelected && styles.selectedText]}>
        {value === undefined ? texts.all : getFilterText(value)}
      </AppText>
    </AppTouchable>
  );
}

/**
 * The last chip's gap comes from the row's right padding, which is smaller than the left one.
 */
const useStyles = makeStyles((colors) => ({
  title: { marginHorizontal: SPACING.s16, marginBottom: 0 },
  chips: {
    gap: SPACING.s8,
    paddingTop: 18,
    paddingBottom: SPACING.s24,
    paddingLeft: SPACING.s16,
    paddingRight: SPACING.s8,
  },
  chip: {
    paddingHorizontal: SPACING.s20,
    paddingVertical: SPACING.s4,
    borderRadius: SPACING.s24,
    borderWidth: 1,
    borderColor: colors.porcelain.border,
    backgroundColor: colors.white,
  },
  // Its border takes the fill's colour, so that the row doesn't shift.
  selectedChip: { backgroundColor: colors.burntSienna, borderColor: colors.burntSienna },
  chipText: { fontFamily: 'Inter-Medium', fontWeight: FONT_WEIGHTS.medium },
  selectedText: { color: colors.white },
  list: { paddingHorizontal: SPACING.s16, paddingBottom: SPACING.s48 },
}));
