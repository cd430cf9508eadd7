/*
 * Loads the races of one event by the ids in the route and shows one of them as a page. Two routes
 * share it: in the questionnaire the race can be selected, on the training route the page is
 * read-only. `RaceOverviewScreen` owns the query and the chosen id, and `RacePage` draws the race
 * and reports back through callbacks. A press on a distance changes the chosen id, which picks
 * another race from the same response; selecting turns the race into a goal for `takeRace`.
 */
import { CombinedGraphQLErrors } from '@apollo/client';
import { useFocusEffect } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type GetRacesQuery, useAppClient, useGetRacesQuery } from '@/api';
import type { UnitOfMeasurementV2 } from '@/api/enums';
import { useAnswer } from '@/running/questions/useAnswer';
import { getRaceImageURIFromName } from '@/running/races/getRaceImageURIFromName';
import { TerrainInfoModal } from '@/running/terrain/TerrainInfoModal';
import { TrackingEventType } from '@/services/analytics';
import { parseDay } from '@/services/calendarDay';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { useToday } from '@/services/hooks/useToday';
import { openLink } from '@/services/links';
import { navigateTo } from '@/services/navigation';
import {
  type ROUTE_RACE_OVERVIEW,
  ROUTE_REPORT_RACE_PROBLEM,
  ROUTE_TRAIN_RACE_OVERVIEW,
  ROUTE_TRAIN_RACE_PROBLEM,
  ROUTE_WHATS_YOUR_GOAL,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { getDefaultUom } from '@/text/units';
import { goBackOrHome } from '@/ui/AppBackButton/goBackOrHome';
import { AppButton } from '@/ui/AppButton';
import { AppHeader } from '@/ui/AppHeader';
import { AppPillGroup } from '@/ui/AppPillGroup';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { Center } from '@/ui/Center';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { Icon } from '@/ui/Icon';
import { LoadFailed } from '@/ui/LoadedContent';
import { LoadingDots } from '@/ui/LoadingDots';
import { generateRandomProfileImages, getLocalImage } from '@/ui/localImages';
import { OverlappingImageCollection } from '@/ui/OverlappingImageCollection';
import { PictureHeaderPage } from '@/ui/PictureHeaderPage';
import { COLORS_V2, SPACING } from '@/ui/theme';

import { forgetRaceLink } from './forgetRaceLink';
import { RaceOverviewList } from './RaceOverviewList';
import { goalOfRace } from './stepAfterRace';
import { raceOverviewScreenTestIDs as testIDs } from './testIDs';
import { useTakeRace } from './useTakeRace';

/**
 * Both routes take the same parameters here, so the route's name is what tells the two uses apart.
 */
type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_RACE_OVERVIEW | typeof ROUTE_TRAIN_RACE_OVERVIEW>;
/**
 * The list and its entries can both be null in the response; this is one entry with both ruled
 * out.
 */
type Race = NonNullable<NonNullable<GetRacesQuery['getRaces']>[number]>;

/** Fewer would make a race look deserted. */
const RUNNERS_WORTH_SHOWING = 50;

/** One event: to choose it in the questionnaire, or to read about the race of one's plan. */
export function RaceOverviewScreen({ navigation, route }: Props) {
  const client = useAppClient();
  // The route may carry one id, several or none. Wrapping and flattening gives a list each time:
  // 'a' becomes ['a'], ['a', 'b'] stays as it is, and a missing value becomes [].
  // `notifyOnNetworkStatusChange` makes `loading` true again during a refetch, so the dots replace
  // the failure message.
  const { data, loading, error, refetch } = useGetRacesQuery({
    variables: { raceIds: [route.params?.raceIds ?? []].flat() },
    fetchPolicy: 'cache-and-network',
    notifyOnNetworkStatusChange: true,
  });
  const takeRace = useTakeRace(navigation);
  const flags = useFeatureFlags();
  const [chosenId, setChosenId] = useAnswer<string | undefined>('race', undefined);
  const races = data?.getRaces?.filter((race) => !!race) ?? [];
  // A chosen id that isn't among these races, such as one left from another event, falls back to
  // the first. With no races at all this is undefined, which the branch below handles.
  const race = races.find(({ id }) => id === chosenId) ?? races[0];

  // An error sent by the server counts as an answer, a lost connection doesn't. Until there is an
  // answer the effect below returns no cleanup, so leaving the page keeps the link. Afterwards the
  // cleanup runs when the page loses focus or unmounts.
  const isAnswered = !!data || CombinedGraphQLErrors.is(error);
  // Also when the next question covers this page: the link would lead back here from there.
  useFocusEffect(useCallback(() => (isAnswered ? () => forgetRaceLink(client) : undefined), [client, isAnswered]));

  // Asks for the race and not for `loading` or `error`, so a cached race stays on the screen while
  // it is refreshed or when that fails. An answer without any race ends in the failure view as
  // well.
  if (!race) {
    return (
      <AppScreen testID={testIDs.screen}>
        <AppHeader navigation={navigation} headerLeft="back" />
        {loading ? (
          <Center>
            <LoadingDots height={SPACING.s48} width={SPACING.s64} />
          </Center>
        ) : (
          <LoadFailed onPressRefresh={refetch} />
        )}
      </AppScreen>
    );
  }
  return (
    <RacePage
      navigation={navigation}
      isReadOnly={route.name === ROUTE_TRAIN_RACE_OVERVIEW}
      race={race}
      races={races}
      onChooseDistance={setChosenId}
      onSelect={() => takeRace(goalOfRace(race, flags.evaluate({ flag: FeatureFlag.RUNNING_MODEL_V2 })))}
      uom={data?.userProfile?.unitOfMeasurementV2 ?? getDefaultUom()}
    />
  );
}

interface RacePageProps extends Pick<Props, 'navigation'> {
  /**
   * Takes away the button that selects the race, prefers the long description and sends problem
   * reports to the training route.
   */
  isReadOnly: boolean;
  /**
   * One of `races`, picked by the parent; the page holds no choice of its own.
   */
  race: Race;
  /** All distances of the event. */
  races: Race[];
  onChooseDistance: (raceId: string) => void;
  /**
   * Offered only outside the read-only page and for a race that isn't over.
   */
  onSelect: () => void;
  uom: UnitOfMeasurementV2;
}

function RacePage({ navigation, isReadOnly, race, races, onChooseDistance, onSelect, uom }: RacePageProps) {
  const texts = strings.raceOverview;
  // The footer's height varies, as the website button and the lower one can each be missing. It is
  // therefore measured on layout and handed to the page as `footerHeight`.
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const [isTerrainOpen, setIsTerrainOpen] = useState(false);
  // Drawn at random once per mount. Without the state the faces would change whenever the page
  // renders again, for instance when another distance is chosen.
  const [avatars] = useState(() => generateRandomProfileImages(3));

  // `bioShort` decides whether a description appears at all; on the read-only page `bioLong` takes
  // its place if there is one.
  const { name, date, distance, website, bioShort, bioLong } = race;
  // A missing count becomes 0 and stays under the threshold. The comparison is strict: 50 runners
  // aren't shown, 51 are.
  const runners = race.usersRegistered ?? 0;
  const day = parseDay(date);
  const today = useToday();
  // A race held today isn't over yet and can still be selected. Without a date the race counts as
  // not over.
  const isOver = !!day && day < today;
  // A race without a distance gets no pill, as it would have no label. The row appears from two
  // pills on, so an event with a single distance has no choice to show.
  const pills = races.flatMap(({ id, distance: label }) => (label ? [{ value: id, label, testID: label }] : []));

  // The route decides what follows the report: from the questionnaire the runner goes on to enter
  // the race, from the training page they just return. The three fields are what the report is
  // sent with.
  const report = () =>
    navigateTo(navigation, isReadOnly ? ROUTE_TRAIN_RACE_PROBLEM : ROUTE_REPORT_RACE_PROBLEM, {
      race: { name, date, distance },
    });

  return (
    <PictureHeaderPage
      testID={testIDs.screen}
      title={name ?? ''}
      titleLead={SPACING.s12}
      picture={getRaceImageURIFromName(race.image) ?? getLocalImage('GENERAL_TRAINING_GOAL')}
      onPressBack={() => goBackOrHome(navigation)}
      footerHeight={footerButtonsHeight}
      footer={
        <FooterButtons
          onLayout={onLayoutFooterButtons}
          style={styles.footer}
          row1={
            website ? (
              <AppButton
                type="secondary"
                onPress={() => openLink(website)}
                trackingEvent={{ name: 'Race view website pressed', type: TrackingEventType.LOG }}
              >
                {texts.website}
              </AppButton>
            ) : null
          }
          row2={
            !isReadOnly &&
            // An old link leads to a race that has been run, for which the plan would have ended too.
            (isOver ? (
              <AppButton onPress={() => navigateTo(navigation, ROUTE_WHATS_YOUR_GOAL)}>
                {strings.sharePlanOnboardingModal.createOwnBtn}
              </AppButton>
            ) : (
              <AppButton
                testID={testIDs.selectRace}
                onPress={onSelect}
                trackingEvent={{ name: 'Race Selected', type: TrackingEventType.LOG }}
              >
                {texts.submit}
              </AppButton>
            ))
          }
        />
      }
    >
      <View style={styles.content}>
        {pills.length > 1 && (
          <View style={styles.fullWidth}>
            <AppPillGroup
              value={race.id}
              setValue={onChooseDistance}
              options={pills}
              trackingId="Race Distance Type"
              style={styles.pills}
            />
          </View>
        )}
        <RaceOverviewList race={race} onPressTerrainInfo={() => setIsTerrainOpen(true)} />
        {runners > RUNNERS_WORTH_SHOWING && (
          <View style={styles.runners}>
            <OverlappingImageCollection images={avatars} size="large" borderOverride={COLORS_V2.primary.white} />
            <AppText type="bodyMd">{texts.otherKelvos(runners)}</AppText>
          </View>
        )}
        {!!bioShort && <AppText type="bodyMd">{(isReadOnly && bioLong) || bioShort}</AppText>}
        <AppButton
          type="text"
          size="small"
          iconLeft={<Icon name="warning" size={SPACING.s16} />}
          onPress={report}
          textStyle={styles.capitals}
          containerStyle={styles.report}
        >
          {texts.reportProblem}
        </AppButton>
      </View>
      <TerrainInfoModal isRace isOpen={isTerrainOpen} onClose={() => setIsTerrainOpen(false)} uom={uom} />
    </PictureHeaderPage>
  );
}

/**
 * As `fullWidth` and `pills` cancel each other out at `s16`, a change to one needs the same change
 * to the other.
 */
const styles = StyleSheet.create({
  content: { gap: SPACING.s20, paddingHorizontal: SPACING.s8, paddingBottom: SPACING.s16 },
  runners: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s12 },
  fullWidth: { marginHorizontal: -SPACING.s16 },
  pills: { paddingHorizontal: SPACING.s16 },
  capitals: { textTransform: 'uppercase' },
  report: { alignSelf: 'flex-start' },
  footer: { paddingTop: SPACING.s8 },
});
