import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { DaysOfWeek, EquipmentType, StrengthAbility, StrengthGoal } from '@/api/enums';
import { CustomIconRadioGroup, type IconRadioOption } from '@/running/questions/CustomIconRadioGroup';
import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { PlanUpdateWarningLabel } from '@/running/questions/PlanUpdateWarningLabel';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { strings } from '@/text';
import { STRENGTH_GOAL_AND_FREQUENCY_ID } from '@/text/constants/articles';
import { AppRadioGroup, type AppRadioOption } from '@/ui/AppRadioGroup';
import { AppText } from '@/ui/AppText';
import { SPACING, useThemeColors } from '@/ui/theme';

// The bodies of the six questions. None holds an answer of its own.

interface SelectionProps {
  footerButtonsHeight: number;
  /** Of the last request to change the plan. */
  error?: unknown;
  displayUpdateWarning?: boolean;
}

interface BodyProps extends SelectionProps {
  title: ReactNode;
  separator?: boolean;
  children: ReactNode;
}

function Body({ title, separator, footerButtonsHeight, error, displayUpdateWarning, children }: BodyProps) {
  return (
    <QuestionBody footerButtonsHeight={footerButtonsHeight} error={error} separator={separator}>
      {title}
      <ErrorMessage error={error} />
      {children}
      {displayUpdateWarning && <PlanUpdateWarningLabel />}
    </QuestionBody>
  );
}

/** Lists keep the order in which they were ticked. */
const toggled = <T,>(list: T[], value: T): T[] =>
  list.includes(value) ? list.filter((ticked) => ticked !== value) : [...list, value];

interface StrengthAbilitySelectionProps extends SelectionProps {
  options: IconRadioOption<StrengthAbility>[];
  ability?: StrengthAbility;
  setAbility: (ability: StrengthAbility) => void;
}

export function StrengthAbilitySelection({ options, ability, setAbility, ...body }: StrengthAbilitySelectionProps) {
  const { title, subtitle, infoText } = strings.whatsYourStrengthAbility;
  return (
    <Body {...body} separator title={<OnboardingTitle title={title} subtitle={subtitle} infoText={infoText} />}>
      <View style={styles.cards}>
        <CustomIconRadioGroup trackingId="Ability" options={options} value={ability} setValue={setAbility} />
      </View>
    </Body>
  );
}

interface StrengthGoalSelectionProps extends SelectionProps {
  options: AppRadioOption<StrengthGoal>[];
  goal?: StrengthGoal;
  setGoal: (goal: StrengthGoal) => void;
}

export function StrengthGoalSelection({ options, goal, setGoal, ...body }: StrengthGoalSelectionProps) {
  const { title, subtitle } = strings.whatsStrengthGoal;
  return (
    <Body
      {...body}
      title={<OnboardingTitle title={title} subtitle={subtitle} intercomArticleId={STRENGTH_GOAL_AND_FREQUENCY_ID} />}
    >
      <AppRadioGroup
        trackingId="Strength Goal"
        stack={false}
        buttonPosition="left"
        options={options}
        value={goal}
        setValue={setGoal}
      />
    </Body>
  );
}

interface StrengthSessionLengthSelectionProps extends SelectionProps {
  options: AppRadioOption<string>[];
  /** Minutes. */
  sessionLength?: string;
  setSessionLength: (sessionLength: string) => void;
}

export function StrengthSessionLengthSelection({
  options,
  sessionLength,
  setSessionLength,
  ...body
}: StrengthSessionLengthSelectionProps) {
  const { title, subtitle } = strings.howLongStrength;
  return (
    <Body {...body} title={<OnboardingTitle title={title} subtitle={subtitle} />}>
      <AppRadioGroup
        trackingId="How Long Strength Sessions"
        stack={false}
        options={options}
        value={sessionLength}
        setValue={setSessionLength}
      />
    </Body>
  );
}

interface StrengthHowManyDaysSelectionProps extends SelectionProps {
  options: AppRadioOption<number>[];
  numberOfDays?: number;
  setNumberOfDays: (numberOfDays: number) => void;
}

export function StrengthHowManyDaysSelection({
  options,
  numberOfDays,
  setNumberOfDays,
  ...body
}: StrengthHowManyDaysSelectionProps) {
  const { title, subtitle } = strings.howManyStrengthDays;
  return (
    <Body
      {...body}
      separator
      title={<OnboardingTitle title={title} subtitle={subtitle} intercomArticleId={STRENGTH_GOAL_AND_FREQUENCY_ID} />}
    >
      <AppRadioGroup
        trackingId="How Many Strength Days"
        stack={false}
        buttonPosition="left"
        options={options}
        value={numberOfDays}
        setValue={setNumberOfDays}
      />
    </Body>
  );
}

interface StrengthDaysAvailableSelectionProps extends SelectionProps {
  options: AppRadioOption<DaysOfWeek>[];
  /** How many have to be ticked at least. */
  numberOfDays?: number;
  daysAvailable: DaysOfWeek[];
  setDaysAvailable: (days: DaysOfWeek[]) => void;
}

export function StrengthDaysAvailableSelection({
  options,
  numberOfDays,
  daysAvailable,
  setDaysAvailable,
  ...body
}: StrengthDaysAvailableSelectionProps) {
  const { shuttleGrey } = useThemeColors();
  const { title, subtitle, mustSelectXDays } = strings.whatStrengthDays;
  return (
    <Body
      {...body}
      separator
      title={
        <>
          <OnboardingTitle title={title} style={styles.title} />
          <AppText type="bodySm">{subtitle}</AppText>
          <AppText type="bodySm" color={shuttleGrey.text} style={styles.hint}>
            {mustSelectXDays(numberOfDays)}
          </AppText>
        </>
      }
    >
      <AppRadioGroup
        trackingId="What Strength Days"
        stack={false}
        options={options}
        value={daysAvailable}
        setValue={(day) => setDaysAvailable(toggled(daysAvailable, day))}
      />
    </Body>
  );
}

interface StrengthEquipmentSelectionProps extends SelectionProps {
  options: AppRadioOption<EquipmentType>[];
  equipment: EquipmentType[];
  setEquipment: (equipment: EquipmentType[]) => void;
}

export function StrengthEquipmentSelection({
  options,
  equipment,
  setEquipment,
  ...body
}: StrengthEquipmentSelectionProps) {
  const { title, subtitle } = strings.whatEquipment;
  return (
    <Body {...body} separator title={<OnboardingTitle title={title} subtitle={subtitle} />}>
      <AppRadioGroup
        trackingId="What Equipment Days"
        stack={false}
        options={options}
        value={equipment}
        setValue={(item) => setEquipment(toggled(equipment, item))}
      />
    </Body>
  );
}

const styles = StyleSheet.create({
  cards: { marginBottom: SPACING.s12 },
  title: { marginBottom: SPACING.s8 },
  hint: { marginTop: SPACING.s12, marginBottom: SPACING.s24 },
});
