import { StyleSheet, View } from 'react-native';

import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppHeaderInfoButton } from '@/ui/AppHeaderInfoButton';
import { AppText } from '@/ui/AppText';
import { hexWithOpacity, SPACING, Themes, useTheme, useThemeColors } from '@/ui/theme';

import { getPlanColors } from '../look/getPlanColors';
import { PlanIcon } from '../look/PlanIcon';
import { V1_TO_V2_PARAMS_PLAN_MAP } from '../rules/planIds';

type Maybe<T> = T | null | undefined;

export interface PlanStartNewCardProps {
  id: string;
  shortPlanName?: Maybe<string>;
  /** In weeks. */
  planLength?: Maybe<number>;
  /** In kilometres. */
  raceDistance?: Maybe<number>;
  iconText?: Maybe<string>;
  color?: Maybe<string>;
  imageId?: Maybe<string>;
  subtitle?: Maybe<string>;
  predictedRaceTime?: Maybe<string>;
  predictedRaceAssumption?: Maybe<string>;
  onPressStartPlan: () => void;
  onPressLearnMore: () => void;
}

/** A plan that could follow a finished one. */
export function PlanStartNewCard({
  id,
  shortPlanName,
  planLength,
  raceDistance,
  iconText,
  color,
  imageId,
  subtitle,
  predictedRaceTime,
  predictedRaceAssumption,
  onPressStartPlan,
  onPressLearnMore,
}: PlanStartNewCardProps) {
  const grey = useThemeColors().shuttleGrey.porcelain;
  const planColors = getPlanColors(color);
  const tint = useTheme() === Themes.dark ? planColors.darkBgColor : planColors.color;
  const { common, planCard, congratulations } = strings;

  return (
    <View style={[styles.card, { borderColor: planColors.color, backgroundColor: hexWithOpacity(tint, 0.2) }]}>
      <PlanIcon size="xsmall" iconText={iconText} color={color} imageId={imageId} />
      <View style={styles.texts}>
        <AppText type="titleSm" role="heading">
          {shortPlanName}
        </AppText>
        <AppText>
          {V1_TO_V2_PARAMS_PLAN_MAP(id)
            ? common.distance(raceDistance)
            : common.weeksDistance(planLength, raceDistance)}
        </AppText>
        {!!subtitle && <AppText color={grey}>{subtitle}</AppText>}
        {!!predictedRaceTime && (
          <View>
            <View style={styles.label}>
              <AppText color={grey}>{planCard.predictedRaceTime}</AppText>
              {!!predictedRaceAssumption && (
                <AppHeaderInfoButton iconSize={SPACING.s16} infoText={planCard.assumption(predictedRaceAssumption)} />
              )}
            </View>
            <AppText type="bodyMdBold">{predictedRaceTime}</AppText>
          </View>
        )}
        <View style={styles.buttons}>
          <AppButton {...BUTTON} onPress={onPressStartPlan}>
            {congratulations.startPlan}
          </AppButton>
          <AppButton {...BUTTON} type="secondary" onPress={onPressLearnMore}>
            {congratulations.learnMore}
          </AppButton>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: SPACING.s12, padding: SPACING.s12, borderWidth: 4, borderRadius: SPACING.s16 },
  texts: { flex: 1, gap: SPACING.s4 },
  label: { flexDirection: 'row', alignItems: 'center' },
  buttons: { flexDirection: 'row', gap: SPACING.s8, marginTop: SPACING.s8 },
  half: { flex: 1 },
  button: { paddingHorizontal: SPACING.s8 },
});

const BUTTON = { size: 'small', containerStyle: styles.half, style: styles.button, maxTextScale: 1.1 } as const;
