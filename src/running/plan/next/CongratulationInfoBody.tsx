import { StyleSheet, View } from 'react-native';

import { Coach } from '@/api/enums';
import { supportChat } from '@/platform/supportChat';
import { ChatBubble } from '@/running/coaches/ChatBubble';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { AppYoutubePlayer } from '@/ui/AppYoutubePlayer';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING } from '@/ui/theme';

import { nextPlanCards, type NextPlans } from './nextPlans';
import { PlanStartNewCard } from './PlanStartNewCard';

interface CongratulationInfoBodyProps extends Omit<NextPlans, 'showPrPlan'> {
  name: string;
  /** Puts the recovery plan first. */
  shouldShowPrPlan?: boolean;
  onPressViewAll: () => void;
}

const texts = strings.congratulations;

/** The coach's last word on a plan, and the ways to the next one. */
export function CongratulationInfoBody({
  name,
  shouldShowPrPlan,
  onPressViewAll,
  ...nextPlans
}: CongratulationInfoBodyProps) {
  return (
    <View style={styles.body}>
      <ChatBubble coach={Coach.Zuvo} text={texts.subtitle(name)} />
      <ScrollSeparator />
      <AppText type="titleMd" role="heading">
        {texts.seeWhatElseTitle}
      </AppText>
      <AppText>{texts.seeWhatElseBody}</AppText>
      <PlanCompletedCarousel {...nextPlans} showPrPlan={shouldShowPrPlan} />
      <AppButton onPress={onPressViewAll}>{texts.viewAllPlans}</AppButton>
      <ScrollSeparator />
      <AppText type="titleMd" role="heading">
        {texts.nextGoalTitle}
      </AppText>
      <AppYoutubePlayer videoId={texts.nextGoalVideo} />
      <AppText>{texts.nextGoalBody}</AppText>
      <AppButton type="secondary" onPress={() => supportChat.openComposer()}>
        {texts.nextGoalContact}
      </AppButton>
    </View>
  );
}

function PlanCompletedCarousel(nextPlans: NextPlans) {
  return (
    <View style={styles.cards}>
      {nextPlanCards(nextPlans).map((card, index) => (
        <PlanStartNewCard key={index} {...card} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ body: { gap: SPACING.s16 }, cards: { gap: SPACING.s12 } });
