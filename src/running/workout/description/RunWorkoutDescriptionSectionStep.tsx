import { View } from 'react-native';

import { Intensity, type StepV2 } from '@/api';
import { supportChat } from '@/platform/supportChat';
import { strings } from '@/text';
import { COMFORTABLE_PACE_ARTICLE_ID, CONVERSATIONAL_PACE_ARTICLE_ID } from '@/text/constants/articles';
import { spoken } from '@/text/spoken';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { BUTTON_WITHIN, readAsOne } from '@/ui/readAsOne';
import { HIT_SLOP, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

interface RowProps {
  /** From 0, across the whole description. */
  index: number;
  flatSteps: readonly StepV2[];
}

/** A numbered row. */
export function RunWorkoutDescriptionSectionStep({ index, flatSteps }: RowProps) {
  const styles = useStyles();
  const { shuttleGrey } = useThemeColors();
  const number = index + 1;
  return (
    <View {...readAsOne(...flatSteps.flatMap((step) => paceHelp(step) ?? []))} style={styles.row}>
      {/* Browsers don't shrink a text to fit: two digits take the smaller type. */}
      <AppText
        type={number < 10 ? 'bodyMdBoldItalic' : 'bodySmBoldItalic'}
        color={shuttleGrey.porcelain}
        usesTabularNums
        numberOfLines={1}
        adjustsFontSizeToFit
        style={styles.number}
      >
        {number}
      </AppText>
      <View style={styles.divider} />
      <View style={styles.lines}>
        {flatSteps.map((step, line) => (
          <RunWorkoutDescriptionSectionFlatStep key={line} step={step} />
        ))}
      </View>
    </View>
  );
}

function RunWorkoutDescriptionSectionFlatStep({ step }: { step: StepV2 }) {
  const styles = useStyles();
  const { lapColors, codBlack, shuttleGrey } = useThemeColors();
  const { primaryText, joinString, secondaryText, additionalText, speedDesc } = step;
  const texts = strings.runWorkoutDescriptionSection;
  const isRest = step.intensity === Intensity.Rest;
  const color = isRest ? lapColors.slow : lapColors.fast;
  const help = paceHelp(step);
  return (
    <View style={styles.line}>
      <Icon name={isRest ? 'rest' : 'run'} size={SPACING.s16} color={color} />
      <View style={styles.texts}>
        <View style={styles.sentence}>
          <AppText type="bodyXsBold">{primaryText}</AppText>
          {!!joinString && <AppText type="bodyXs">{joinString}</AppText>}
          {!!secondaryText && <AppText type="bodyXsBold">{secondaryText}</AppText>}
          {help && (
            <AppTouchable
              {...BUTTON_WITHIN}
              aria-label={help.label}
              hitSlop={HIT_SLOP.s12}
              onPress={help.run}
              style={styles.help}
            >
              <Icon name="info" size={14} color={codBlack} />
            </AppTouchable>
          )}
        </View>
        {!!additionalText && (
          <AppText type="bodyXs" color={shuttleGrey.text}>
            {additionalText}
          </AppText>
        )}
      </View>
      <AppText type="labelBoldSm" textTransform="uppercase" color={color}>
        {speedDesc ?? (isRest ? texts.rest : texts.run)}
      </AppText>
    </View>
  );
}

function paceHelp({ secondaryText }: StepV2) {
  const article = paceArticle(secondaryText ?? '');
  if (!article) return undefined;
  return { label: spoken.about(secondaryText ?? ''), run: () => void supportChat.openArticle(article) };
}

function paceArticle(text: string): string | undefined {
  const { comfortable, conversational } = strings.runWorkoutDescriptionSection;
  if (text.includes(comfortable)) return COMFORTABLE_PACE_ARTICLE_ID;
  return text.includes(conversational) ? CONVERSATIONAL_PACE_ARTICLE_ID : undefined;
}

const useStyles = makeStyles((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', marginVertical: SPACING.s4 },
  number: { minWidth: SPACING.s16 },
  divider: {
    alignSelf: 'stretch',
    width: SPACING.s2,
    marginVertical: SPACING.s4,
    marginHorizontal: SPACING.s12,
    borderRadius: SPACING.s2,
    backgroundColor: colors.porcelain.shuttleGrey,
  },
  lines: { flex: 1, paddingVertical: SPACING.s4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s8, marginVertical: SPACING.s4 },
  texts: { flex: 1, gap: SPACING.s2 },
  sentence: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: SPACING.s2 },
  help: { marginLeft: SPACING.s1 },
}));
