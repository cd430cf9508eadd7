import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  GetAllPbsDocument,
  type GetAllPbsQuery,
  type RefetchList,
  useAppClient,
  useDeletePbMutation,
  useGetAllPbsQuery,
} from '@/api';
import { PB_ICON_MAP } from '@/running/personalBests/badges';
import { PB_COLORS_MAP, PB_TEXT_MAP } from '@/running/personalBests/tables';
import { useDayTextOf } from '@/running/personalBests/useDayTextOf';
import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { deleteOnce } from '@/running/saving/deleteOnce';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_ACHIEVEMENTS_STACK,
  ROUTE_ACTIVITY_STACK,
  ROUTE_ACTIVITY_SUMMARY,
  ROUTE_USER_EDIT_PB,
  type ROUTE_USER_PB,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { convertMsToDigitDisplay } from '@/text/units';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppButton } from '@/ui/AppButton';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { LoadedContent } from '@/ui/LoadedContent';
import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { useScrollPhase } from '@/ui/motion/useScrollPhase';
import { PlanIntroFixedHeader } from '@/ui/PlanIntroFixedHeader';
import { RadialGradientBackground } from '@/ui/RadialGradientBackground';
import { BADGE_SIZES, COLORS_V2, makeStyles, SPACING, useThemeColors, Z_INDEX } from '@/ui/theme';
import { useMeasuredHeight } from '@/ui/useMeasuredHeight';

import { MilestonesHeading, PbMilestonesList, pbTimeText } from './PbMilestonesList';
import { estimateFor, filterAndSortPbs, getPbType, shownPb } from './personalBests';
import { userPbScreenTestIDs as testIDs } from './testIDs';

const texts = strings.userPbScreen;

type Pb = NonNullable<GetAllPbsQuery['getPbs']>[number];

/** The runner's best over one distance, and all that came before it. */
export function UserPBScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_USER_PB>) {
  const styles = useStyles();
  const dayTextOf = useDayTextOf();
  const { background, burntSienna, newGrey } = useThemeColors();
  const { top, bottom } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const [summaryHeight, onLayoutSummary] = useMeasuredHeight();
  const { data, loading, refetch } = useGetAllPbsQuery({
    fetchPolicy: 'cache-and-network',
    notifyOnNetworkStatusChange: true,
  });
  // The dialog still shows it while it fades out.
  const [question, setQuestion] = useState<{ pb: Pb; isOpen: boolean }>();
  // A slow answer may come when the question is about another best.
  const closeQuestion = (id?: string) =>
    setQuestion((open) => open && { ...open, isOpen: open.isOpen && open.pb.id !== id });

  const badgeTop = top + SPACING.s32;
  const fade = [badgeTop + 0.75 * BADGE_SIZES.xxlarge, badgeTop + BADGE_SIZES.xxlarge] as const;
  // 0 over the badge, 1 while it goes, 2 after it.
  const { scrollY, onScroll, phase } = useScrollPhase(fade);

  const type = getPbType(params.pb);
  const history = data?.getPbs ? filterAndSortPbs(data.getPbs, type) : undefined;
  const best = shownPb(params.pb, history);
  const estimate = estimateFor(type, data);
  const title = `${texts.fastest} ${PB_TEXT_MAP[type]}`;

  const addBest = () =>
    navigateTo(navigation, ROUTE_ACHIEVEMENTS_STACK, {
      screen: ROUTE_USER_EDIT_PB,
      params: { pb: best, type, title },
    });
  const openActivity = (activityId: string) =>
    navigateTo(navigation, ROUTE_ACTIVITY_STACK, { screen: ROUTE_ACTIVITY_SUMMARY, params: { activityId } });

  return (
    <AppScreen testID={testIDs.screen}>
      <View style={[styles.bar, phase === 2 && styles.solidBar]}>
        <PlanIntroFixedHeader
          scrollY={scrollY}
          fadeStart={fade[0]}
          fadeEnd={fade[1]}
          title={texts.records}
          onPressBack={() => navigation.goBack()}
          backgroundColor={phase > 0 ? background : COLORS_V2.primary.transparent}
        />
      </View>
      <Animated.ScrollView
        onScroll={onScroll}
        scrollEventThrottle={SCROLL_EVENT_THROTTLE}
        contentContainerStyle={[styles.content, { paddingBottom: Math.max(SPACING.s32, bottom + SPACING.s16) }]}
      >
        <View onLayout={onLayoutSummary} style={[styles.summary, { paddingTop: badgeTop }]}>
          <View style={[styles.glow, { height: summaryHeight }]}>
            <RadialGradientBackground
              canvasWidth={width}
              canvasHeight={summaryHeight}
              radialCenterX={width / 2}
              radialCenterY={0}
              radiusSize={summaryHeight}
              startColor={PB_COLORS_MAP[type]}
            />
          </View>
          <View style={styles.badge}>{PB_ICON_MAP(type, 'xxlarge')}</View>
          {!!best?.createdOn && <AppText type="bodyXs">{dayTextOf(best)}</AppText>}
          {!!best?.time && (
            <>
              <AppText type="titleLg" role="heading" textAlign="center">
                {title}
              </AppText>
              <AppText type="titleXl" style={styles.time} testID={testIDs.time}>
                {pbTimeText(best.time)}
              </AppText>
            </>
          )}
          {!!estimate && (
            <>
              <AppText type="titleSm" color={burntSienna}>
                {convertMsToDigitDisplay(estimate)}
              </AppText>
              <AppText type="labelLg" color={newGrey} textTransform="uppercase">
                {texts.currentEstTime}
              </AppText>
            </>
          )}
        </View>
        <AppButton
          type="subtle"
          iconLeft={<Icon name="plus" size={SPACING.s20} />}
          iconFill={COLORS_V2.primary.white}
          textStyle={styles.addText}
          containerStyle={styles.add}
          onPress={addBest}
          testID={testIDs.addButton}
        >
          {texts.addBtn}
        </AppButton>
        <MilestonesHeading />
        <LoadedContent data={history} loading={loading} onPressRefresh={refetch}>
          {(pbs) => (
            <PbMilestonesList
              pbs={pbs}
              onDeletePb={(pb) => setQuestion({ pb, isOpen: true })}
              selectPb={openActivity}
            />
          )}
        </LoadedContent>
      </Animated.ScrollView>
      <DeleteQuestion pb={question?.pb} isOpen={!!question?.isOpen} onClose={closeQuestion} />
    </AppScreen>
  );
}

interface DeleteQuestionProps {
  pb: Pb | undefined;
  isOpen: boolean;
  onClose: (id?: string) => void;
}

// The history marks the runs that hold a best.
const refetchQueries: RefetchList = ['GetAllPbs', 'GetAchievementsAndMetrics', 'GetAllActivitiesByDate'];

function DeleteQuestion({ pb, isOpen, onClose }: DeleteQuestionProps) {
  const client = useAppClient();
  const [deletePb, { loading }] = useDeletePbMutation({ refetchQueries });
  // The mutation's own error may be that of the best before, or of one that is gone all the same.
  const [failedId, setFailedId] = useState<string>();
  const type = pb && getPbType(pb);

  const isGone = async (id: string) => {
    const { data } = await client.query({ query: GetAllPbsDocument, fetchPolicy: 'no-cache' });
    if (!data?.getPbs) throw new Error('The personal bests are unknown');
    return !data.getPbs.some((each) => each.id === id);
  };
  const close = () => {
    setFailedId(undefined);
    onClose(pb?.id);
  };
  const discard = () => {
    if (!pb || !type) return;
    const { id } = pb;
    setFailedId(undefined);
    const send = () => deletePb({ variables: { input: { id, type } } });
    deleteOnce(client, { send, isGone: () => isGone(id), refetchQueries }).then(
      () => onClose(id),
      (failure: unknown) => {
        logger.info('The personal best was not deleted', failure);
        setFailedId(id);
      },
    );
  };

  return (
    <AppAlertModalV2
      isOpen={isOpen}
      onClose={close}
      title={texts.deleteModal.title(pbTimeText(pb?.time ?? 0))}
      message={texts.deleteModal.description}
      confirmBtn={{
        text: texts.deleteModal.action,
        type: 'errorOutline',
        loading,
        onPress: discard,
        trackingEvent: { name: 'PB deleted', properties: { pbType: type } },
      }}
      secondaryBtn={{ text: texts.deleteModal.cancel, disabled: loading }}
    >
      <ErrorMessage error={!!pb && failedId === pb.id} />
    </AppAlertModalV2>
  );
}

const useStyles = makeStyles((colors) => ({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: Z_INDEX.front, pointerEvents: 'box-none' },
  solidBar: { borderBottomWidth: 1, borderBottomColor: colors.porcelain.border },
  content: { paddingHorizontal: SPACING.s16 },
  summary: { alignItems: 'center', gap: SPACING.s8 },
  glow: { position: 'absolute', top: 0, left: -SPACING.s16, right: -SPACING.s16 },
  badge: { marginBottom: SPACING.s24 },
  time: { marginVertical: SPACING.s16 },
  addText: { textTransform: 'uppercase' },
  add: { marginVertical: SPACING.s32 },
}));
