/*
 * Presents a single plan over its picture, with buttons to create it or to read more. Everything
 * shown comes from the route params, so nothing is loaded here. The picture lies behind the rest
 * and fades into the plan's colour, which also fills the screen; the text scrolls over it while
 * the buttons stay at the bottom. Creating the plan hands its id, the ability and the race data to
 * startNextPlan.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { getPlanColors } from '@/running/plan/look/getPlanColors';
import { getPlanImage } from '@/running/plan/look/getPlanImage';
import { PlanIcon } from '@/running/plan/look/PlanIcon';
import { aboutPlan } from '@/running/plan/next/nextPlans';
import { startNextPlan } from '@/running/plan/next/startNextPlan';
import { V1_TO_V2_PARAMS_PLAN_MAP } from '@/running/plan/rules/planIds';
import { TrackingEventType } from '@/services/analytics';
import { navigateTo } from '@/services/navigation';
import { type ROUTE_PLAN_DETAILS_MODAL, ROUTE_PLAN_LEARN_MORE_MODAL, type RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { AppButton } from '@/ui/AppButton';
import { AppIconButton } from '@/ui/AppIconButton';
import { AppImage } from '@/ui/AppImage';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, hexToRGB, SPACING, Themes } from '@/ui/theme';
import { useIsSmallScreen } from '@/ui/useIsSmallScreen';

import { IMAGE_ASPECT_RATIO } from '../../cards/PlanCard';

const texts = strings.planDetailsModal;
/**
 * Fixed colours, because the background is the plan's own and not the theme's. The buttons are set
 * to the dark theme for the same screen.
 */
const { porcelain, white, codBlack } = COLORS_V2.primary;

/** One plan of the catalogue, in its own colour. */
export function PlanDetailsModalScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_PLAN_DETAILS_MODAL>) {
  // All params other than the plan and the ability count as race data and go to startNextPlan as
  // one object, so a param added to this route would end up there too.
  const { plan, ability, ...race } = params;
  const { id: planId, raceDistance } = plan;
  // The insets are applied by hand: the top one moves the back button down, and the bottom one
  // pads the buttons. Where the bottom inset is 0, a fixed space is used instead, so the buttons
  // don't touch the edge.
  const { top, bottom } = useSafeAreaInsets();
  const isSmall = useIsSmallScreen();
  // The ratio is height to width, and larger screens add 100. The result also places the text,
  // which begins an eighth of the height down plus 80 or 140: a picture 400 high on a larger
  // screen gives 400 / 8 + 140 = 190.
  const pictureHeight = useWindowDimensions().width * IMAGE_ASPECT_RATIO + (isSmall ? 0 : 100);
  // May be missing. The area keeps its height then and shows just the plan's colour, so the text
  // stays in the same place.
  const picture = getPlanImage(plan.imageId);
  // Used for the screen and for the end of the gradient alike. If the two differed, an edge would
  // show where the picture stops.
  const { bgColor } = getPlanColors(plan.color);

  // The picture has to come first: it is positioned absolutely, so what follows is laid out as if
  // it weren't there and is drawn on top. The subtitle names only the distance for a plan with a
  // counterpart in V1_TO_V2_PARAMS_PLAN_MAP, and the weeks as well for the others.
  return (
    <AppScreen statusBarOverride="light-content" customBackgroundColor={bgColor}>
      <View style={[styles.picture, { height: pictureHeight }]}>
        {picture && <AppImage source={picture} contentPosition="top" style={StyleSheet.absoluteFill} />}
        <LinearGradient
          colors={[hexToRGB(bgColor, 0), hexToRGB(bgColor, 0.9), hexToRGB(bgColor, 1)]}
          style={styles.fade}
        />
      </View>
      <View style={[styles.back, { marginTop: top + SPACING.s8 }]}>
        <AppIconButton
          type="primary"
          size="small"
          iconSize={SPACING.s20}
          radius={SPACING.s8}
          accessibilityLabel={spoken.back}
          icon={<Icon name="back" color={codBlack} />}
          onPress={() => navigation.goBack()}
          style={styles.backButton}
        />
      </View>
      <ScrollView
        bounces={false}
        contentContainerStyle={[styles.content, { paddingTop: pictureHeight / 8 + (isSmall ? 80 : 140) }]}
      >
        <PlanIcon hideImage size={isSmall ? 'large' : 'xlarge'} color={plan.color} iconText={plan.iconText} />
        <AppText
          type="titleXl"
          role="heading"
          color={porcelain}
          textAlign="center"
          allowFontScaling={false}
          style={styles.name}
        >
          {plan.shortPlanName}
        </AppText>
        <AppText type="titleSm" color={porcelain} textAlign="center" maxFontSizeMultiplier={1.5}>
          {V1_TO_V2_PARAMS_PLAN_MAP(planId)
            ? strings.common.distance(raceDistance)
            : strings.common.weeksDistance(plan.planLength, raceDistance)}
        </AppText>
        <AppText type="bodyMd" color={porcelain} textAlign="center" numberOfLines={4} maxFontSizeMultiplier={1.5}>
          {plan.salesline}
        </AppText>
      </ScrollView>
      <View style={[styles.buttons, { paddingBottom: bottom || SPACING.s16 }]}>
        <AppButton
          themeOverride={Themes.dark}
          onPress={() => startNextPlan({ planId, ability, race, navigation })}
          trackingEvent={{ name: 'Create Plan Pressed', type: TrackingEventType.EVENT, properties: { planId } }}
        >
          {texts.createBtn}
        </AppButton>
        <AppButton
          type="secondary"
          themeOverride={Themes.dark}
          onPress={() => navigateTo(navigation, ROUTE_PLAN_LEARN_MORE_MODAL, aboutPlan(plan))}
          trackingEvent={{ name: 'Plan Learn More Pressed', type: TrackingEventType.LOG, properties: { planId } }}
        >
          {texts.learnMoreBtn}
        </AppButton>
      </View>
    </AppScreen>
  );
}

/**
 * The picture's content is pushed to its lower end, which puts the 100 high fade along the bottom
 * edge. The picture itself fills the area absolutely and isn't affected by that.
 */
const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, left: 0, right: 0, justifyContent: 'flex-end' },
  fade: { height: 100 },
  back: { alignSelf: 'flex-start', marginLeft: SPACING.s16 },
  backButton: { backgroundColor: white },
  content: { alignItems: 'center', gap: SPACING.s8, padding: SPACING.s16 },
  name: { marginTop: SPACING.s16 },
  buttons: { gap: SPACING.s12, paddingHorizontal: SPACING.s16 },
});
