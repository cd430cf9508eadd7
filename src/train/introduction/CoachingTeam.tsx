import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { ChatBubble, type CoachScreenParams, getCoachScreenParams } from '@/running/coaches';
import type { PlanOrder } from '@/running/plan/data/usePlan';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { SPACING } from '@/ui/theme';

import { CoachItem } from './CoachItem';
import { coachList } from './coachList';

interface CoachingTeamProps {
  plan: PlanOrder['plan'] | undefined;
  onPressCoach: (coach: CoachScreenParams) => void;
}

/** The coaches, each with what they say about the plan. */
export function CoachingTeam({ plan, onPressCoach }: CoachingTeamProps) {
  const comments = plan?.introComments ?? [];
  return (
    <View>
      <AppText type="titleMd" role="heading" style={styles.heading}>
        {strings.trainIntroCoachScreen.subtitle}
      </AppText>
      {coachList(plan?.coaches).map((coach) => {
        const page = getCoachScreenParams(coach);
        if (!page.image || !page.imageSquare) return null;
        const comment = comments.find((each) => each?.coach === coach)?.comment;
        return (
          <Fragment key={coach}>
            <CoachItem {...page} image={page.image} onPress={() => onPressCoach(page)} />
            {comment && (
              <View style={styles.comment}>
                <ChatBubble hideImage hideBubbleTitle preview previewLines={5} coach={coach} text={comment} />
              </View>
            )}
          </Fragment>
        );
      })}
      {comments.length === 0 && plan?.introComment && (
        <View style={styles.planComment}>
          <ChatBubble hideImage hideBubbleTitle preview previewLines={5} text={plan.introComment} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { marginBottom: SPACING.s8 },
  comment: { marginLeft: SPACING.s32 },
  planComment: { marginBottom: SPACING.s12 },
});
