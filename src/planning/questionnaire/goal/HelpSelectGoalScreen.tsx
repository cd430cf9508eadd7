/*
 * Lays out a page of advice that ends in buttons: one for each suggested goal and one for
 * contacting support. A goal button skips the goal list and goes straight to the question about
 * running ability, with the goal as its parameter. Each block of advice is drawn by Section, which
 * also turns the tagged phrases in its text into links. The runner's name is the one thing
 * fetched, and the page doesn't wait for it.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';

import { Coach, Goal, useGetHelpSelectGoalScreenQuery } from '@/api';
import { ChatBubble } from '@/running/coaches/ChatBubble';
import { TrackingEventType } from '@/services/analytics';
import { openContactUsLink } from '@/services/links';
import { navigateTo } from '@/services/navigation';
import { type ROUTE_HELP_SELECT_GOAL, ROUTE_WHATS_YOUR_RUNNING_ABILITY, type RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { LINKS, RACE_ENTRY_LINK } from '@/text/constants/links';
import { AppButton } from '@/ui/AppButton';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { LinkedText, type LinkRule } from '@/ui/LinkedText';
import { makeStyles, SPACING } from '@/ui/theme';

const texts = strings.helpSelectGoalScreen;

/**
 * The sections appear in this order. The goal is both the React key and the parameter of the next
 * screen, so no goal may be listed twice; the other fields are spread into Section as they are.
 */
const GOALS = [
  { goal: Goal.GetFit, title: texts.getFitTitle, body: texts.getFitBody },
  { goal: Goal.Endurance, title: texts.enduranceTitle, body: texts.enduranceBody },
  { goal: Goal.Speed, title: texts.speedTitle, body: texts.speedBody },
  { goal: Goal.Race, title: texts.raceTitle, body: texts.raceBody },
];

/**
 * Builds the part of a rule that turns a match into a link. It skips the whole match and takes the
 * first group, so '<a>free monthly events</a>' gives the text 'free monthly events' without its
 * tags.
 */
const linkTo =
  (address: string): LinkRule['toPart'] =>
  ([, text = '']) => ({ text, address });

/**
 * The patterns repeat the phrases letter for letter, curly apostrophe included. Whoever rewords a
 * phrase in the texts has to change its pattern as well, or the rule no longer finds it.
 */
const LINK_RULES: LinkRule[] = [
  { pattern: /<a>(Let’s Do This)<\/a>/g, toPart: linkTo(RACE_ENTRY_LINK) },
  { pattern: /<a>(free monthly events)<\/a>/g, toPart: linkTo(LINKS.events) },
];

/** A coach's advice for a runner who can't decide on a goal. */
export function HelpSelectGoalScreen({
  navigation,
}: NativeStackScreenProps<RouteParams, typeof ROUTE_HELP_SELECT_GOAL>) {
  const styles = useStyles();
  // Undefined until the query answers, and also if it fails, so ravikComment has to cope without a
  // name.
  const name = useGetHelpSelectGoalScreenQuery().data?.userProfile?.name;

  // The criteria use their own words as keys, so two may not read the same. Their bullets are
  // hidden from screen readers, which would otherwise read out the sign before each line.
  return (
    <AppScreen>
      <ScrollView contentContainerStyle={styles.page}>
        <AppText type="titleLg" role="heading" style={styles.title}>
          {texts.title}
        </AppText>
        <ChatBubble coach={Coach.Ravik} text={texts.ravikComment(name)} />
        <View style={styles.criteria}>
          <AppText type="titleSm" role="heading">
            {texts.bulletTitle}
          </AppText>
          {texts.bulletList.map((criterion) => (
            <View key={criterion} style={styles.criterion}>
              <AppText aria-hidden style={styles.bullet}>
                •
              </AppText>
              <AppText style={styles.words}>{criterion}</AppText>
            </View>
          ))}
          <AppText>{texts.subtitle}</AppText>
        </View>
        {GOALS.map(({ goal, ...words }) => (
          <Section key={goal} {...words}>
            <AppButton
              onPress={() => navigateTo(navigation, ROUTE_WHATS_YOUR_RUNNING_ABILITY, { goal })}
              trackingEvent={{ name: 'Recommended Plans Pressed', type: TrackingEventType.EVENT, properties: { goal } }}
            >
              {texts.seePlansBtn}
            </AppButton>
          </Section>
        ))}
        <Section title={texts.somethingElseTitle} body={texts.somethingElseBody}>
          <AppButton
            type="secondary"
            onPress={openContactUsLink}
            trackingEvent={{ name: 'Help Select Goal Contact Us Pressed', type: TrackingEventType.LOG }}
          >
            {texts.contactUsBtn}
          </AppButton>
        </Section>
      </ScrollView>
    </AppScreen>
  );
}

/**
 * Every body goes through the same link rules; one without a tagged phrase simply matches none.
 * The button comes in as children, because the last section's button differs from the others.
 */
function Section({ title, body, children }: { title: string; body: string; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.section}>
      <AppText type="titleSm" role="heading">
        {title}
      </AppText>
      <LinkedText rules={LINK_RULES} style={styles.body}>
        {body}
      </LinkedText>
      {children}
    </View>
  );
}

/**
 * Made from the theme's colours for the sake of the line above each section. The words of a
 * criterion take the width left by the bullet, so a long one wraps beside it and not beneath it.
 */
const useStyles = makeStyles((colors) => ({
  page: { padding: SPACING.s16, paddingTop: SPACING.s4, paddingBottom: SPACING.s48 },
  title: { marginBottom: SPACING.s32 },
  criteria: { gap: SPACING.s8, paddingVertical: SPACING.s24 },
  criterion: { flexDirection: 'row' },
  bullet: { marginHorizontal: SPACING.s8 },
  words: { flex: 1 },
  section: {
    gap: SPACING.s16,
    paddingVertical: SPACING.s24,
    borderTopWidth: 1,
    borderTopColor: colors.porcelain.border,
  },
  body: { marginBottom: SPACING.s16 },
}));
