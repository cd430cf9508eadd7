import { View } from 'react-native';

import { startNextPlan } from '@/running/plan/next/startNextPlan';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import type { ROUTE_PLAN_LEARN_MORE_MODAL, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppText, FONT_WEIGHTS } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { COLORS_V2, makeStyles, SPACING } from '@/ui/theme';

import { planLearnMoreModalScreenTestIDs as testIDs } from './testIDs';

interface PlanLearnMoreModalScreenProps {
  navigation: Parameters<typeof startNextPlan>[0]['navigation'];
  route: { params?: RouteParams[typeof ROUTE_PLAN_LEARN_MORE_MODAL] };
}

/** What a plan is about, and what every plan comes with. The Train tab opens it too. */
export function PlanLearnMoreModalScreen({ navigation, route }: PlanLearnMoreModalScreenProps) {
  const styles = useStyles();
  const { id, title, tagline, description, showStartPlanButton, ability } = route.params ?? {};

  const start =
    showStartPlanButton && id
      ? {
          text: strings.instantWorkouts.configureGoalScreen.continue,
          testID: undefined,
          onPress: () => startNextPlan({ planId: id, ability, navigation, isWeekDetailScreen: true }),
        }
      : undefined;

  return (
    <QuestionScreen testID={testIDs.screen} button={start}>
      {(footerButtonsHeight) => (
        <QuestionBody footerButtonsHeight={footerButtonsHeight} contentContainerStyle={styles.column}>
          <AppText type="titleLg" role="heading" testID={testIDs.title}>
            {title}
          </AppText>
          <AppText>{tagline}</AppText>
          <AppText>{description}</AppText>
          <ScrollSeparator style={styles.rule} />
          {strings.planLearnMoreModal.bullets.map(([lead, rest]) => (
            <View key={lead} style={styles.point}>
              <View style={styles.badge}>
                <Icon name="check" size={SPACING.s20} color={COLORS_V2.primary.white} />
              </View>
              <AppText style={styles.words}>
                <AppText style={styles.lead}>{lead}</AppText>
                {rest}
              </AppText>
            </View>
          ))}
        </QuestionBody>
      )}
    </QuestionScreen>
  );
}

const useStyles = makeStyles((colors) => ({
  column: { gap: SPACING.s12 },
  rule: { marginVertical: SPACING.s8 },
  point: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s12 },
  badge: {
    width: SPACING.s24,
    height: SPACING.s24,
    borderRadius: SPACING.s4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.burntSienna,
  },
  words: { flex: 1 },
  lead: { fontFamily: 'Inter-Bold', fontWeight: FONT_WEIGHTS.heavy },
}));
