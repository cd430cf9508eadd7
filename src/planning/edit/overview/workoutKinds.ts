import { MobilityPilates } from '@/api/enums';
import * as route from '@/services/routes';
import { strings } from '@/text';
import {
  MOBILITY_LEARN_MORE_ARTICLE_ID,
  PILATES_LEARN_MORE_ARTICLE_ID,
  STRENGTH_LEARN_MORE_ARTICLE_ID,
} from '@/text/constants/articles';
import { COLORS_V2 } from '@/ui/theme';
import { MOBILITY_PILATES_COLOR_MAP } from '@/ui/theme/workoutColors';

/** What a plan can hold beside its runs. Each is also the name of its icon. */
export type WorkoutKind = 'strength' | 'mobility' | 'pilates';

interface KindDetails {
  color: string;
  card: { title: string; subTitle: string };
  introduction: { title: string; subtitle: string; bullets?: readonly string[]; intercomArticleId: string };
  questionnaire: route.RouteTarget;
  deletion: { title: string; message: string; button: string };
}

const { actionCards, planEditOverview: texts, strengthIntroBottomSheet: strength } = strings;

const dayQuestion = (workoutType: MobilityPilates): route.RouteTarget => ({
  route: route.ROUTE_MOBILITY_PILATES_ONBOARDING_STACK,
  params: { screen: route.ROUTE_WHAT_MOBILITY_PILATES_DAYS, params: { workoutType } },
});

export const WORKOUT_KINDS: Record<WorkoutKind, KindDetails> = {
  strength: {
    color: COLORS_V2.light.darkGrey,
    card: actionCards.strengthCard,
    introduction: {
      title: strength.title,
      subtitle: strength.subTitle,
      bullets: strength.bullets,
      intercomArticleId: STRENGTH_LEARN_MORE_ARTICLE_ID,
    },
    questionnaire: {
      route: route.ROUTE_STRENGTH_ONBOARDING_STACK,
      params: { screen: route.ROUTE_STRENGTH_ABILITY_ONBOARDING },
    },
    deletion: {
      title: texts.deleteStrengthTitle,
      message: texts.deleteStrengthMessage,
      button: texts.deleteStrengthBtn,
    },
  },
  mobility: {
    color: MOBILITY_PILATES_COLOR_MAP(MobilityPilates.Mobility),
    card: actionCards.mobilityCard,
    introduction: { ...strings.mobilityIntroBottomSheet, intercomArticleId: MOBILITY_LEARN_MORE_ARTICLE_ID },
    questionnaire: dayQuestion(MobilityPilates.Mobility),
    deletion: {
      title: texts.deleteMobilityTitle,
      message: texts.deleteMobilityMessage,
      button: texts.deleteMobilityBtn,
    },
  },
  pilates: {
    color: MOBILITY_PILATES_COLOR_MAP(MobilityPilates.Pilates),
    card: actionCards.pilatesCard,
    introduction: { ...strings.pilatesIntroBottomSheet, intercomArticleId: PILATES_LEARN_MORE_ARTICLE_ID },
    questionnaire: dayQuestion(MobilityPilates.Pilates),
    deletion: { title: texts.deletePilatesTitle, message: texts.deletePilatesMessage, button: texts.deletePilatesBtn },
  },
};
