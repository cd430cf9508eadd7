import { StyleSheet } from 'react-native';

import { useGetInstantWorkoutBenchmarkQuery } from '@/api';
import { EstimatedRaceTimeTypeV2, RunningModelVersion } from '@/api/enums';
import { createCurrentRaceTimeOptions } from '@/running/questions/raceTime';
import { strings } from '@/text';
import { ESTIMATED_RACE_TIME_TYPE_MAP } from '@/text/constants/profile';
import { getMaxHourForRaceType } from '@/text/constants/raceTimes';
import { ONE_HOUR_SEC } from '@/text/time';
import { AppPillGroup } from '@/ui/AppPillGroup';
import { AppText } from '@/ui/AppText';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING, useThemeColors } from '@/ui/theme';
import { ToggleSwitchCard } from '@/ui/ToggleSwitchCard';

import { CardBlock, CardFrame, EXTRA_BOLD } from '../goal/cardParts';
import { TimeCell } from '../goal/valueCells';

interface InstantWorkoutBenchmarkCardProps {
  benchmarkType: EstimatedRaceTimeTypeV2;
  /** In seconds. */
  benchmarkTime: number;
  setBenchmarkType: (type: EstimatedRaceTimeTypeV2) => void;
  setBenchmarkTime: (seconds: number) => void;
  planUpdateToggle: boolean;
  /** Without it there is no switch: the plan has no time to replace. */
  setPlanUpdateToggle?: (isOn: boolean) => void;
}

export function InstantWorkoutBenchmarkCard(card: InstantWorkoutBenchmarkCardProps) {
  const { benchmarkType, benchmarkTime, setBenchmarkType, setBenchmarkTime } = card;
  const { burntSienna, white } = useThemeColors();
  const options = useDistances();
  const { configureGoalScreen: texts, benchmarkScreen } = strings.instantWorkouts;

  function changeType(type: EstimatedRaceTimeTypeV2) {
    setBenchmarkType(type);
    const hours = Math.floor(benchmarkTime / ONE_HOUR_SEC);
    if (hours > getMaxHourForRaceType(type)) setBenchmarkTime(benchmarkTime % ONE_HOUR_SEC);
  }

  return (
    <>
      <AppPillGroup
        trackingId="Race Time Type"
        options={options}
        value={benchmarkType}
        setValue={changeType}
        pillBackground={white}
        style={styles.pills}
      />
      <CardFrame>
        <CardBlock>
          <AppText type="bodyMd" textAlign="center">
            {texts.canRun}
            <AppText type="bodyMd" style={EXTRA_BOLD} color={burntSienna}>
              {ESTIMATED_RACE_TIME_TYPE_MAP(benchmarkType)}
            </AppText>
            {texts.in}
          </AppText>
          <TimeCell title={texts.raceTime} seconds={benchmarkTime} type={benchmarkType} onDone={setBenchmarkTime} />
        </CardBlock>
        {card.setPlanUpdateToggle && (
          <>
            <ScrollSeparator />
            <ToggleSwitchCard
              title={benchmarkScreen.updatePlan}
              titleProps={{ type: 'bodySm' }}
              isChecked={card.planUpdateToggle}
              onToggle={card.setPlanUpdateToggle}
            />
          </>
        )}
      </CardFrame>
    </>
  );
}

/** A plan without a race, or one of the first model for a short race, can't be built on a marathon time. */
function useDistances() {
  const order = useGetInstantWorkoutBenchmarkQuery().data?.getActiveOrderV2;
  const raceDistance = order?.planV2?.raceDistance ?? undefined;
  const isFirstModel = order?.runningModelVersion === RunningModelVersion.V1;
  return createCurrentRaceTimeOptions(isFirstModel ? raceDistance : undefined).filter(
    ({ value }) => value !== EstimatedRaceTimeTypeV2.Marathon || raceDistance !== 0,
  );
}

const styles = StyleSheet.create({
  pills: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: SPACING.s16, paddingVertical: SPACING.s12 },
});
