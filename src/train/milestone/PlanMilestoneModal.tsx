import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { View } from 'react-native';

import { clock } from '@/platform/clock';
import { usePlan } from '@/running/plan/data/usePlan';
import { PlanIcon } from '@/running/plan/look/PlanIcon';
import {
  ROUTE_CONGRATULATIONS,
  type ROUTE_PLAN_MILESTONE,
  ROUTE_SECURE_ONBOARDING_STACK_ROOT,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { formatAppDateString } from '@/text/dates';
import { AppButton } from '@/ui/AppButton';
import { AppConfettiCannon } from '@/ui/AppConfettiCannon';
import { AppImage } from '@/ui/AppImage';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { FooterButtons } from '@/ui/FooterButtons';
import { HintingScrollView } from '@/ui/HintingScrollView';
import { getLocalImage } from '@/ui/localImages';
import { COLORS_V2, makeStyles, SPACING, useTheme, useThemeColors } from '@/ui/theme';
import { useIsSmallScreen } from '@/ui/useIsSmallScreen';

import { WeeksCompletedProgressBars } from '../plan/progress/WeeksCompletedProgressBars';

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_PLAN_MILESTONE>;

/** Celebrates half a plan, and a whole one. */
export function PlanMilestoneModal({ navigation, route }: Props) {
  const { isPlanHalfway } = route.params;
  const styles = useStyles();
  const theme = useTheme();
  const colors = useThemeColors();
  const isSmall = useIsSmallScreen();
  const { data } = usePlan();

  const { name, unitOfMeasurementV2 } = data?.userProfile ?? {};
  const { plan, planV2 } = data?.getActiveOrderV2 ?? {};
  const weeksTotal = plan?.weeks?.length ?? 0;
  const { halfway, complete, continueBtn } = strings.planMilestoneModal;
  const texts = isPlanHalfway ? halfway : complete;

  const goOn = () => {
    if (isPlanHalfway) navigation.goBack();
    else navigation.replace(ROUTE_SECURE_ONBOARDING_STACK_ROOT, { screen: ROUTE_CONGRATULATIONS });
  };

  return (
    <AppScreen>
      <HintingScrollView>
        <AppImage
          source={getLocalImage(theme === 'light' ? 'PLAN_MILESTONE_MODAL_LIGHT' : 'PLAN_MILESTONE_MODAL_DARK')}
          // The badge is placed from the picture's lower edge, and so must its laurel be.
          contentPosition="bottom"
          style={{ height: isSmall ? 450 : 520 }}
        />
        <View style={[styles.content, isSmall && styles.tightContent]}>
          <PlanIcon
            size="xxlarge"
            noBackground
            color={planV2?.color}
            iconText={planV2?.iconText}
            imageId={planV2?.imageId}
          />
          <AppText type="titleLg" textAlign="center">
            {planV2?.shortPlanName}
          </AppText>
          <AppText type="bodySm" style={isPlanHalfway ? styles.halfwayDate : styles.date}>
            {formatAppDateString(clock.now(), 'DAY_MONTH_YEAR')}
          </AppText>
          <View
            style={[styles.progress, isSmall && styles.tightProgress, isSmall && isPlanHalfway && styles.belowMarker]}
          >
            <WeeksCompletedProgressBars
              weeksTotal={weeksTotal}
              weeksCompleted={isPlanHalfway ? Math.ceil(weeksTotal / 2) : weeksTotal}
              weeks={plan?.weeks}
              uom={unitOfMeasurementV2}
              displayMarker={isPlanHalfway}
              useRoundedDistance
            />
          </View>
          <AppText type="titleLg" role="heading" textAlign="center">
            {texts.title(name)}
          </AppText>
          <AppText type="bodyMd" textAlign="center" style={styles.subtitle}>
            {texts.subtitle}
          </AppText>
        </View>
      </HintingScrollView>
      <FooterButtons
        style={styles.footer}
        row1={
          <AppButton
            type="action"
            onPress={goOn}
            style={{ backgroundColor: colors.codBlack, borderColor: colors.codBlack }}
          >
            {continueBtn}
          </AppButton>
        }
      />
      <AppConfettiCannon startConfetti fallSpeed={2000} />
    </AppScreen>
  );
}

/** How far the badge and the texts reach up over the picture. */
const OVERLAP = 350;

const useStyles = makeStyles((colors, theme) => ({
  content: {
    marginTop: -OVERLAP,
    paddingHorizontal: SPACING.s16,
    paddingBottom: SPACING.s16,
    alignItems: 'center',
    gap: SPACING.s8,
  },
  tightContent: { gap: SPACING.s4 },
  // Below the content and not over it, so that the hint of more stays in sight.
  footer: { position: 'relative', paddingTop: 0 },
  halfwayDate: { color: COLORS_V2.secondary.red },
  date: { color: theme === 'light' ? colors.darkOverlay : COLORS_V2.primary.echoBlue },
  progress: { alignSelf: 'stretch', marginVertical: SPACING.s24 },
  tightProgress: { marginVertical: SPACING.s4 },
  // The marker stands out above the bar.
  belowMarker: { marginTop: SPACING.s20 },
  subtitle: { color: theme === 'light' ? colors.shuttleGrey.text : COLORS_V2.primary.echoBlue },
}));
