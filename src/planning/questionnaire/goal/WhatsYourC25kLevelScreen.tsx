/*
 * Asks a beginner to pick one of three levels, and moves on with whatever step stepAfterC25kLevel
 * works out. That step depends on the parameters this screen was opened with, the chosen level and
 * the default number of runs a week. The screen itself knows no route to go to, so a change in the
 * order of questions belongs in that function and not here.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { CustomIconRadioGroup, type IconRadioOption } from '@/running/questions/CustomIconRadioGroup';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { useAnswer } from '@/running/questions/useAnswer';
import { TrackingEventType } from '@/services/analytics';
import { navigateToTarget } from '@/services/navigation';
import type { ROUTE_C25K_LEVEL, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { RUNNING_ABILITY_ARTICLE_ID } from '@/text/constants/articles';
import { C25kLevel } from '@/text/constants/raceTimes';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, SPACING, type Themes, useTheme } from '@/ui/theme';

import { useOnboardingDefaults } from '../useOnboardingDefaults';
import { stepAfterC25kLevel } from './stepAfterC25kLevel';
import { whatsYourC25kLevelScreenTestIDs as testIDs } from './testIDs';

const texts = strings.whatsYourC25kLevel;

/**
 * Takes the theme as an argument because it is a plain function and can't call useTheme itself.
 * The result holds rendered icons, so it is built anew on each render and follows a change of
 * theme.
 */
function generateC25kLevelOptions(theme: Themes): IconRadioOption<C25kLevel>[] {
  // The theme's value is used as a key of the palette, so each theme needs its own entry there.
  const { shuttleGrey, burntSienna } = COLORS_V2[theme];
  // Shared by the two lower levels. The highest gets the same size but an accent colour, which is
  // why it doesn't spread this.
  const grey = { size: SPACING.s48, color: shuttleGrey.porcelain };
  return [
    {
      value: C25kLevel.Low,
      description: texts.lowDescription,
      icon: <Icon name="levelLow" {...grey} />,
      testID: testIDs.low,
    },
    {
      value: C25kLevel.Moderate,
      description: texts.moderateDescription,
      icon: <Icon name="levelModerate" {...grey} />,
      testID: testIDs.moderate,
    },
    {
      value: C25kLevel.High,
      description: texts.highDescription,
      icon: <Icon name="levelHigh" size={SPACING.s48} color={burntSienna} />,
      testID: testIDs.high,
    },
  ];
}

/** Stands for both the ability and the race time, which somebody who doesn't run yet can't tell. */
export function WhatsYourC25kLevelScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_C25K_LEVEL>) {
  const theme = useTheme();
  const { defaultRunsPerWeek } = useOnboardingDefaults();
  // Starts without a choice, unlike the distance questions, so the runner has to pick a level
  // before the button works.
  const [level, setLevel] = useAnswer<C25kLevel | undefined>('level', undefined);

  // The button is disabled while level is falsy. A level whose value was 0 or an empty string
  // would therefore count as no answer.
  return (
    <QuestionScreen
      testID={testIDs.screen}
      footer={{ shadow: true }}
      button={{
        text: texts.continueBtn,
        disabled: !level,
        // The check repeats the disabled state for the compiler's sake: it narrows level, which
        // may be undefined, to what the next function accepts.
        onPress: () => level && navigateToTarget(navigation, stepAfterC25kLevel(params, level, defaultRunsPerWeek)),
        trackingEvent: {
          name: 'Whats Your C25K Level Continue Pressed',
          type: TrackingEventType.EVENT,
          properties: { c25kLevel: level },
        },
      }}
    >
      {(footerButtonsHeight) => (
        <QuestionBody separator footerButtonsHeight={footerButtonsHeight}>
          <OnboardingTitle
            title={texts.title}
            subtitle={texts.subTitle}
            infoText={strings.whatsYourRunningAbility.infoText}
            intercomArticleId={RUNNING_ABILITY_ARTICLE_ID}
          />
          <CustomIconRadioGroup
            options={generateC25kLevelOptions(theme)}
            value={level}
            setValue={setLevel}
            trackingId="Ability"
          />
        </QuestionBody>
      )}
    </QuestionScreen>
  );
}
