/*
 * Shows the goals as cards and takes the runner to the questions that fit the one pressed. There
 * is no answer to keep and no button to confirm with, since a press on a card navigates at once.
 * Most cards get their target from stepAfter, while races and distances lead to screens that ask
 * for more detail first. The footer button is for those who can't decide. The country for the race
 * search is looked up in the meantime and read when its card is pressed.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { Ability, Goal } from '@/api/enums';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { TrackingEventType } from '@/services/analytics';
import { navigateTo, navigateToTarget } from '@/services/navigation';
import {
  ROUTE_FIND_YOUR_RACE,
  ROUTE_HELP_SELECT_GOAL,
  ROUTE_PLAN_RECOMMENDATION,
  ROUTE_WHAT_DISTANCE_GOAL,
  type ROUTE_WHATS_YOUR_GOAL,
  ROUTE_WHATS_YOUR_RUNNING_ABILITY,
  type RouteParams,
  type RouteTarget,
} from '@/services/routes';
import { getUserLocationCountryCode } from '@/services/userCountry';
import { strings } from '@/text';
import { Icon, type IconName } from '@/ui/Icon';
import { getLocalImage } from '@/ui/localImages';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { COLORS_V2, PLAN_COLORS, SPACING } from '@/ui/theme';

import { GoalCard, HeaderGoalCard } from './GoalCards';
import { RadialIcon } from './RadialIcon';
import { whatsYourGoalScreenTestIDs } from './testIDs';

const texts = strings.whatsYourGoal;
const testIDs = whatsYourGoalScreenTestIDs.goals;

/** Whoever runs a first 5k has no ability to be asked for. */
const stepAfter = (goal: Goal): RouteTarget =>
  goal === Goal.CouchToFiveK
    ? { route: ROUTE_PLAN_RECOMMENDATION, params: { goal, ability: Ability.NewToRunning } }
    : { route: ROUTE_WHATS_YOUR_RUNNING_ABILITY, params: { goal } };

/**
 * One row below the two large cards, as plain data: its look and the place it leads to.
 */
interface OtherGoal {
  text: string;
  /**
   * Used twice, for the card's border and background and for the badge inside it.
   */
  color: string;
  /**
   * Give either this or iconText. If both are set, the icon wins, because RadialIcon shows the
   * text only where no icon is given.
   */
  icon?: IconName;
  iconText?: string;
  /**
   * Also the React key of the card, so it must be unique in the list.
   */
  testID: string;
  /**
   * Route and parameters travel together, so the press handler is the same for every row.
   */
  next: RouteTarget;
}

/**
 * Built once, when the module loads, and it calls stepAfter while doing so; that constant
 * therefore has to be defined above it. Goal.CouchToFiveK, for example, yields the plan
 * recommendation with the ability already filled in, and Goal.Tri yields the ability question with
 * the goal alone. The distance row carries no goal, as the runner picks one on the next screen.
 */
const OTHER_GOALS: OtherGoal[] = [
  {
    text: texts.distanceLabel,
    color: PLAN_COLORS.fiveK,
    icon: 'route',
    testID: testIDs.distance,
    next: { route: ROUTE_WHAT_DISTANCE_GOAL },
  },
  {
    text: texts.couchToFiveK,
    color: PLAN_COLORS.couchToFiveK,
    icon: 'shoe',
    testID: testIDs.c2k5,
    next: stepAfter(Goal.CouchToFiveK),
  },
  {
    text: texts.postNatalLabel,
    color: PLAN_COLORS.postNatal,
    icon: 'heart',
    testID: testIDs.postNatal,
    next: stepAfter(Goal.PostNatal),
  },
  {
    text: texts.functionalFitnessLabel,
    color: PLAN_COLORS.functionalFitness,
    icon: 'strength',
    testID: testIDs.functionalFitness,
    next: stepAfter(Goal.FunctionalFitness),
  },
  {
    text: texts.injuryRecoveryLabel,
    color: PLAN_COLORS.injuryRecovery,
    icon: 'plus',
    testID: testIDs.postInjuryRecovery,
    next: stepAfter(Goal.InjuryRecovery),
  },
  {
    text: texts.postRecoveryLabel,
    color: PLAN_COLORS.postRecovery,
    icon: 'medal',
    testID: testIDs.postRaceRecovery,
    next: stepAfter(Goal.PostRecovery),
  },
  {
    text: texts.triLabel,
    color: PLAN_COLORS.tri,
    iconText: 'TRI',
    testID: testIDs.triathlon,
    next: stepAfter(Goal.Tri),
  },
];

/** What the runner trains for decides which questions follow. */
export function WhatsYourGoalScreen({ navigation }: NativeStackScreenProps<RouteParams, typeof ROUTE_WHATS_YOUR_GOAL>) {
  // Looked up ahead, and never waited for: without it the race search takes the phone's region.
  const countryCode = useRef<string>(undefined);
  // Runs once, on mount. The code goes into a ref because nothing on the screen shows it, so its
  // arrival needs no new render. The press handler reads the ref at the moment of the press, and
  // passes undefined if the lookup hasn't finished. void keeps the promise from being returned, as
  // React would take a returned value for a clean-up function.
  useEffect(() => void getUserLocationCountryCode().then((code) => (countryCode.current = code)), []);

  // The extra space under the list comes on top of the footer's height, so the last card can be
  // scrolled clear of the button.
  return (
    <QuestionScreen
      testID={whatsYourGoalScreenTestIDs.screen}
      button={{
        text: texts.helpBtn,
        type: 'secondary',
        testID: undefined,
        // Passes no parameters, as no goal has been chosen yet.
        onPress: () => navigateTo(navigation, ROUTE_HELP_SELECT_GOAL),
        trackingEvent: { name: 'Whats Your Goal Help Pressed', type: TrackingEventType.EVENT },
      }}
    >
      {(footerButtonsHeight) => (
        <QuestionBody separator footerButtonsHeight={footerButtonsHeight + SPACING.s32}>
          <OnboardingTitle title={texts.title} subtitle={texts.subTitle} />
          <HeaderGoalCard
            title={texts.raceTitle}
            subtitle={texts.raceSubtitle}
            color={COLORS_V2.primary.neptune}
            backgroundImage={getLocalImage('RACE_GOAL')}
            testID={testIDs.race}
            onPress={() => navigateTo(navigation, ROUTE_FIND_YOUR_RACE, { countryCode: countryCode.current })}
          />
          <HeaderGoalCard
            title={texts.generalTrainingTitle}
            subtitle={texts.generalTrainingSubtitle}
            color={COLORS_V2.primary.burntSienna}
            backgroundImage={getLocalImage('GENERAL_TRAINING_GOAL')}
            testID={testIDs.maintainence}
            onPress={() => navigateToTarget(navigation, stepAfter(Goal.Maintenance))}
          />
          <ScrollSeparator style={styles.rule} />
          {OTHER_GOALS.map(({ icon, iconText, next, ...card }) => (
            <GoalCard
              key={card.testID}
              {...card}
              icon={
                <RadialIcon
                  color={card.color}
                  iconText={iconText}
                  icon={icon && <Icon name={icon} size={18} color={COLORS_V2.primary.white} />}
                />
              }
              onPress={() => navigateToTarget(navigation, next)}
            />
          ))}
        </QuestionBody>
      )}
    </QuestionScreen>
  );
}

const styles = StyleSheet.create({ rule: { marginBottom: SPACING.s12 } });
