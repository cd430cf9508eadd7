import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { ActivityType, useGetStrengthPartsOverviewQuery } from '@/api';
import { clock } from '@/platform/clock';
import type { ROUTE_STRENGTH_PARTS_OVERVIEW, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { STRENGTH_LEARN_MORE_ARTICLE_ID } from '@/text/constants/articles';
import { ONE_MIN_MS } from '@/text/time';
import { AppBackButton } from '@/ui/AppBackButton';
import { AppHeaderInfoButton } from '@/ui/AppHeaderInfoButton';
import { AppHorizontalFlatList, AppHorizontalFlatListHeaderWrapper } from '@/ui/AppHorizontalFlatList';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { LoadedContent } from '@/ui/LoadedContent';
import { Pager, type PagerHandle } from '@/ui/Pager';
import { SPACING } from '@/ui/theme';

import { LeavingQuestion } from '../LeavingQuestion';
import { type OpenSession, openSession } from '../openSession';
import { isStrengthDay, type StrengthDay, type StrengthExercise, type StrengthPart } from '../parts';
import { advance, begin, type Progress } from './places';
import { StrengthExerciseDetailModal } from './StrengthExerciseDetailModal';
import { StrengthPartComponent } from './StrengthPartComponent';
import { useCompleteSession } from './useCompleteSession';

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_STRENGTH_PARTS_OVERVIEW>;

/** Whoever stays for longer doesn't only look: the list can be followed without a press. */
const LONGEST_LOOK_MS = 3 * ONE_MIN_MS;

/** Where in a session the runner is. */
interface PlaceInParts {
  page: number;
  /** By the part's id. */
  progress: Record<string, Progress>;
  /** Whoever only looks is let go without a question. */
  isExercising?: boolean;
}

/** A guided strength session: one page for each part of the day. */
export function StrengthPartsOverviewScreen({ navigation, route }: Props) {
  const [session] = useState(() => openSession<PlaceInParts>(route.params.dayId));
  const { data, loading, refetch } = useGetStrengthPartsOverviewQuery({
    variables: { workoutId: route.params.dayId },
  });
  const found = isStrengthDay(data?.getWorkout) ? data.getWorkout : undefined;
  // A session goes on, even when a refresh finds that the plan has lost its day.
  const [day, setDay] = useState(found);
  if (found && found !== day) setDay(found);

  return (
    <AppScreen keepAwake useInsets edges={['top']}>
      <AppBackButton type="close" />
      <View style={styles.titleRow}>
        <View style={styles.title}>
          {day && (
            <AppText type="titleLg" role="heading">
              {day.strengthTitle}
            </AppText>
          )}
        </View>
        <AppHeaderInfoButton intercomArticleId={STRENGTH_LEARN_MORE_ARTICLE_ID} />
      </View>
      <LoadedContent data={day} loading={loading} onPressRefresh={refetch}>
        {(loaded) => <PartPages day={loaded} session={session} navigation={navigation} />}
      </LoadedContent>
    </AppScreen>
  );
}

interface PartPagesProps {
  day: StrengthDay;
  session: OpenSession<PlaceInParts>;
  navigation: Props['navigation'];
}

function PartPages({ day, session, navigation }: PartPagesProps) {
  const { width } = useWindowDimensions();
  const pager = useRef<PagerHandle>(null);
  const parts = day.parts ?? [];
  const [page, setPage] = useState(Math.min(session.place?.page ?? 0, parts.length - 1));
  const [progress, setProgress] = useState(session.place?.progress ?? {});
  const [isExercising, setIsExercising] = useState(session.place?.isExercising);
  // Stored anew at each step.
  useEffect(() => session.keep(() => ({ page, progress, isExercising })), [session, page, progress, isExercising]);
  useEffect(() => {
    const timer = clock.setTimeout(() => setIsExercising(true), LONGEST_LOOK_MS - session.lasted());
    return () => clock.clearTimeout(timer);
  }, [session]);
  const sheet = useRef<BottomSheetModal>(null);
  const [shown, setShown] = useState<{ id: string; set: number }>();
  const { isCompleting, complete } = useCompleteSession(navigation, day, session);

  const finishExercise = ({ id, exercises }: StrengthPart) =>
    setProgress((all) => {
      const entries = exercises ?? [];
      return { ...all, [id]: advance(entries, all[id] ?? begin(entries)) };
    });

  const goTo = (index: number) => {
    if (index < 0 || index >= parts.length) return;
    setPage(index);
    pager.current?.scrollToPage(index, true);
  };

  const goOn = (index: number) => {
    if (index + 1 < parts.length) return goTo(index + 1);
    // Whoever comes back from the save screen is asked before leaving.
    setIsExercising(true);
    void complete();
  };

  const showExercise = ({ id }: StrengthExercise, set: number) => {
    setShown({ id, set });
    sheet.current?.present();
  };

  return (
    <>
      <LeavingQuestion
        activityType={ActivityType.Strength}
        startTime={session.startTime}
        isDue={!isCompleting && (isExercising || Object.keys(progress).length > 0)}
      />
      <AppHorizontalFlatList
        onPressLeftIcon={() => goTo(page - 1)}
        onPressRightIcon={() => goTo(page + 1)}
        renderFlatList={
          <Pager
            ref={pager}
            count={parts.length}
            width={width}
            page={page}
            onSwiped={setPage}
            renderPage={(index) => (
              <>
                <AppHorizontalFlatListHeaderWrapper>
                  <AppText type="titleSm">{strings.strengthPartsOverviewScreen.partsTitle(index)}</AppText>
                </AppHorizontalFlatListHeaderWrapper>
                <StrengthPartComponent
                  item={parts[index]!}
                  index={index}
                  numOfParts={parts.length}
                  progress={progress[parts[index]!.id]}
                  isActive={index === page}
                  completeLoading={isCompleting}
                  onPress={showExercise}
                  onFinishExercise={finishExercise}
                  onPressNextBtn={goOn}
                />
              </>
            )}
          />
        }
      />
      <StrengthExerciseDetailModal
        bottomSheetModalRef={sheet}
        exercise={parts.flatMap(({ exercises }) => exercises ?? []).find((exercise) => exercise?.id === shown?.id)}
        set={shown?.set}
      />
    </>
  );
}

const styles = StyleSheet.create({
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACING.s8,
    paddingHorizontal: SPACING.s16,
    marginTop: SPACING.s8,
  },
  title: { flexShrink: 1 },
});
