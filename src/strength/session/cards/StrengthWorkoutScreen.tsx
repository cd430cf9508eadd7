import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type GetStrengthPartsOverviewQuery, useGetStrengthPartsOverviewQuery } from '@/api';
import { logger } from '@/services/logger';
import type { ROUTE_STRENGTH_WORKOUT, RouteParams } from '@/services/routes';
import { AppHeader } from '@/ui/AppHeader';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { LoadedContent } from '@/ui/LoadedContent';
import { hexWithOpacity, SPACING } from '@/ui/theme';

import { isStrengthDay, type StrengthPart } from '../parts';
import { StrengthPartCard } from './StrengthPartCard';
import { useGetStrengthPartColour } from './useGetStrengthPartColour';

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_STRENGTH_WORKOUT>;

/** The second generation of the strength session: all of it at a glance, to read only. */
export function StrengthWorkoutScreen({ navigation, route: { params } }: Props) {
  const { data, loading, refetch } = useGetStrengthPartsOverviewQuery({ variables: { workoutId: params.workoutId } });
  const parts = partsOf(data?.getWorkout);

  const fault = data && !parts && (isStrengthDay(data.getWorkout) ? NO_PARTS : WRONG_DAY);
  useEffect(() => {
    if (fault) logger.warn(fault);
  }, [fault]);

  return (
    <AppScreen>
      <StrengthHeader navigation={navigation} parts={parts ?? []} />
      <LoadedContent data={parts} loading={loading} onPressRefresh={refetch}>
        {(loaded) => <StrengthPartsList parts={loaded} />}
      </LoadedContent>
    </AppScreen>
  );
}

const NO_PARTS = 'Day has nullish parts but should not, on StrengthWorkoutScreen';
const WRONG_DAY = 'Day is not a strength day, we should not be showing the StrengthWorkoutScreen';

const partsOf = (day: GetStrengthPartsOverviewQuery['getWorkout'] | undefined) =>
  isStrengthDay(day) ? day.parts?.filter(Boolean) : undefined;

type HeaderProps = Pick<Props, 'navigation'> & { parts: StrengthPart[] };

const StrengthHeader = ({ navigation, parts }: HeaderProps) => (
  <>
    <AppHeader navigation={navigation} headerLeft="back" customHeaderTitle={<StrengthHeaderStopwatch />} />
    <StrengthHeaderSteps parts={parts} />
  </>
);

/** Stands still: this generation times nothing yet. */
const StrengthHeaderStopwatch = () => (
  <AppText type="titleXl" usesTabularNums>
    00:00
  </AppText>
);

function StrengthHeaderSteps({ parts }: { parts: StrengthPart[] }) {
  const colourOf = useGetStrengthPartColour();
  return (
    <View style={styles.steps}>
      {parts.map((part) => (
        <View key={part.id} style={[styles.step, { backgroundColor: hexWithOpacity(colourOf(part), 0.4) }]} />
      ))}
    </View>
  );
}

function StrengthPartsList({ parts }: { parts: StrengthPart[] }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView contentContainerStyle={[styles.list, { paddingBottom: bottom + SPACING.s16 }]}>
      {parts.map((part) => (
        <StrengthPartCard key={part.id} part={part} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  steps: { flexDirection: 'row', gap: SPACING.s4, paddingHorizontal: SPACING.s16, paddingVertical: SPACING.s8 },
  step: { flex: 1, height: 3, borderRadius: 6 },
  list: { gap: SPACING.s16, paddingTop: SPACING.s16, paddingHorizontal: SPACING.s16 },
});
