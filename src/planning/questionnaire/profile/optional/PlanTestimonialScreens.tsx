/*
 * Shows a runner's review that fits the distance goal, above the app's ratings, and leads on to
 * the next question. Both route screens draw the same page and differ in how they find the next
 * route: one chooses it by whether an ability is known, the V1 screen reads it from its params.
 * Either way the params travel on unchanged.
 */
import { useNavigation } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';

import { QuestionBody } from '@/running/questions/QuestionBody';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_ABILITY_ONBOARDING,
  ROUTE_CURRENT_RACE_TIME_ONBOARDING,
  type ROUTE_PLAN_TESTIMONIAL_ONBOARDING,
  type ROUTE_PLAN_TESTIMONIAL_ONBOARDING_V1,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import type { ScreenNavigation } from '@/ui/AppBackButton/goBackOrHome';
import { AppHeader } from '@/ui/AppHeader';
import { AppImage } from '@/ui/AppImage';
import { AppText } from '@/ui/AppText';
import { getLocalImage } from '@/ui/localImages';
import { COLORS_V2, makeStyles, SPACING, useTheme, useThemeColors } from '@/ui/theme';

import { OnboardingCloseButton } from '../../headers';
import { getTestimonial, type TestimonialGoal } from './getTestimonial';
import { FiveStars, Laurel } from './ratingDrawings';

/** A runner who comes from the recommendations has given an ability already. */
export function PlanTestimonialScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_PLAN_TESTIMONIAL_ONBOARDING>) {
  // With an ability of ELITE, say, the race time comes next; with none, the ability is asked
  // first.
  const step = params.ability ? ROUTE_CURRENT_RACE_TIME_ONBOARDING : ROUTE_ABILITY_ONBOARDING;
  return <PlanTestimonialSelection {...params} onPressContinue={() => navigateTo(navigation, step, params)} />;
}

export function PlanTestimonialScreenV1({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_PLAN_TESTIMONIAL_ONBOARDING_V1>) {
  // The page before has put the next route into the params. Without one, the press does nothing.
  const next = () => params.nextScreen && navigateTo(navigation, params.nextScreen, params);
  return <PlanTestimonialSelection {...params} onPressContinue={next} />;
}

function PlanTestimonialSelection({
  distanceGoal,
  distanceGoalUnit,
  onPressContinue,
}: TestimonialGoal & { onPressContinue: () => void }) {
  // The background is the first child, so the header and the texts are painted over it. The header
  // is transparent to let the picture show through up to the top edge.
  const styles = useStyles();
  // Taken from the context and not from the two route screens, whose navigation props have
  // different types. The header and the close button both need it.
  const navigation = useNavigation<ScreenNavigation>();
  const background = getLocalImage(
    useTheme() === 'light' ? 'TESTIMONIAL_BACKGROUND_LIGHT' : 'TESTIMONIAL_BACKGROUND_DARK',
  );
  return (
    <QuestionScreen hasPicture button={{ text: strings.planTestimonial.continueBtn, onPress: onPressContinue }}>
      {(footerButtonsHeight) => (
        <>
          <AppImage source={background} style={StyleSheet.absoluteFill} />
          <AppHeader
            navigation={navigation}
            headerLeft="back"
            customHeaderRight={<OnboardingCloseButton navigation={navigation} />}
            customBackgroundColor={COLORS_V2.primary.transparent}
          />
          <QuestionBody footerButtonsHeight={footerButtonsHeight} contentContainerStyle={styles.column}>
            <Review distanceGoal={distanceGoal} distanceGoalUnit={distanceGoalUnit} />
            <Ratings />
          </QuestionBody>
        </>
      )}
    </QuestionScreen>
  );
}

/**
 * The props are the goal itself, so they can be passed to getTestimonial as they are. The avatar
 * may be missing, and the name and date then stand alone in the row. Texts grow with the system's
 * font size only up to a limit: at 1.4, a size of 20 ends at 28.
 */
function Review(goal: TestimonialGoal) {
  const styles = useStyles();
  const colors = useThemeColors();
  const { testimonial, reviewer, reviewDate, avatar } = getTestimonial(goal);
  return (
    <View style={styles.card}>
      <FiveStars color={colors.yellow} />
      <AppText type="titleMd" textAlign="center" maxFontSizeMultiplier={1.4}>
        {testimonial}
      </AppText>
      <View style={styles.row}>
        {!!avatar && <AppImage source={avatar} style={styles.avatar} />}
        <AppText maxFontSizeMultiplier={1.2}>
          <AppText type="bodySmBold">{reviewer}</AppText>
          {reviewDate}
        </AppText>
      </View>
    </View>
  );
}

/**
 * The figures are fixed texts and do not depend on the goal, unlike the review above them. The
 * laurels stand on either side of a centred column, in the theme's text colour like the stars
 * between them.
 */
function Ratings() {
  const styles = useStyles();
  const { codBlack } = useThemeColors();
  const { currentRating, fiveStarRatings } = strings.planTestimonial;
  return (
    <View style={styles.row}>
      <Laurel side="left" color={codBlack} />
      <View style={styles.ratings}>
        <AppText type="titleXl">{currentRating}</AppText>
        <FiveStars color={codBlack} />
        <AppText maxFontSizeMultiplier={1.4}>{fiveStarRatings}</AppText>
      </View>
      <Laurel side="right" color={codBlack} />
    </View>
  );
}

/**
 * With flexGrow the column fills at least the visible height, so that centring has an effect, and
 * it can still grow longer and scroll. The row style is shared by the reviewer's line and the
 * ratings, so a change to it moves both.
 */
const useStyles = makeStyles((colors) => ({
  column: { flexGrow: 1, justifyContent: 'center', gap: SPACING.s48 },
  card: {
    alignItems: 'center',
    gap: SPACING.s16,
    padding: SPACING.s24,
    borderRadius: SPACING.s16,
    backgroundColor: colors.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: SPACING.s8 },
  avatar: { width: SPACING.s24, height: SPACING.s24, borderRadius: SPACING.s12 },
  ratings: { alignItems: 'center', gap: SPACING.s4 },
}));
