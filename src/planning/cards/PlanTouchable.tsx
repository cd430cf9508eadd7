import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { RunningModelVersion } from '@/api/enums';
import { getPlanColors } from '@/running/plan/look/getPlanColors';
import { PlanIcon } from '@/running/plan/look/PlanIcon';
import { strings } from '@/text';
import { formatAppDateString, type Moment } from '@/text/dates';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { hexWithOpacity, SPACING, useTheme, useThemeColors } from '@/ui/theme';

import { planEditRecentPlansScreenTestIDs } from './testIDs';

export { planEditRecentPlansScreenTestIDs } from './testIDs';

type Maybe<T> = T | null | undefined;

interface PlanTouchableProps {
  id?: string;
  shortPlanName?: Maybe<string>;
  /** In weeks. */
  planLength?: Maybe<number>;
  /** In kilometres. */
  raceDistance?: Maybe<number>;
  iconText?: Maybe<string>;
  color?: Maybe<string>;
  imageId?: Maybe<string>;
  raceImage?: Maybe<string>;
  raceImageUrl?: Maybe<string>;
  createdOn?: Maybe<Moment>;
  /** The runner's own order of this plan. */
  order?: Maybe<{ runningModelVersion?: Maybe<RunningModelVersion> }>;
  /** The newer engine can build the plan in any length. */
  hasV2Counterpart?: Maybe<boolean>;
  onPress?: () => void;
  disableTouch?: boolean;
  /** Draws the row faintly; a press can still explain why. */
  disabled?: boolean;
  showEdit?: boolean;
  editText?: string;
  rightIcon?: ReactNode;
  onPressRightIcon?: () => void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/** One plan in a list of plans. */
export function PlanTouchable({
  id,
  shortPlanName,
  planLength,
  raceDistance,
  createdOn,
  order,
  hasV2Counterpart,
  onPress,
  disableTouch,
  disabled = false,
  showEdit,
  editText = strings.accountOverview.edit,
  rightIcon,
  onPressRightIcon,
  testID,
  style,
  ...look
}: PlanTouchableProps) {
  const theme = useTheme();
  const colors = useThemeColors();
  const { lightBgColor, darkBgColor } = getPlanColors(look.color);
  const isAnyLength = order?.runningModelVersion === RunningModelVersion.V2 || hasV2Counterpart;
  const { distance, weeksDistance } = strings.common;

  return (
    <View
      style={[
        styles.row,
        {
          backgroundColor: colors.white,
          borderColor: theme === 'light' ? lightBgColor : hexWithOpacity(darkBgColor, 0.5),
        },
        disabled && styles.faint,
        style,
      ]}
    >
      <AppTouchable
        testID={testID}
        disabled={disableTouch}
        onPress={onPress}
        trackingEvent={{ name: 'Plan Card Pressed', properties: { planId: id } }}
        style={styles.plan}
      >
        <PlanIcon size="small" {...look} />
        <View style={styles.texts}>
          <AppText type="titleSm">{shortPlanName}</AppText>
          <AppText type="bodySm">
            {isAnyLength ? distance(raceDistance) : weeksDistance(planLength, raceDistance)}
          </AppText>
          {!!createdOn && (
            <AppText type="labelSm" color={colors.shuttleGrey.text}>
              {strings.planCard.created(formatAppDateString(createdOn, 'LONG'))}
            </AppText>
          )}
        </View>
        {showEdit && (
          <AppText type="bodySm" color={colors.shuttleGrey.text}>
            {editText}
          </AppText>
        )}
      </AppTouchable>
      {!showEdit && rightIcon && onPressRightIcon && (
        <AppTouchable
          testID={planEditRecentPlansScreenTestIDs.incompletePlanDeleteButton}
          aria-label={strings.common.delete}
          disabled={disabled}
          onPress={onPressRightIcon}
          style={styles.action}
        >
          {rightIcon}
        </AppTouchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: SPACING.s12,
    borderRadius: SPACING.s16,
    borderWidth: SPACING.s2,
  },
  faint: { opacity: 0.5 },
  plan: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s8,
    padding: SPACING.s16,
    borderRadius: SPACING.s12,
  },
  texts: { flex: 1, marginLeft: SPACING.s8 },
  action: {
    width: SPACING.s40,
    height: SPACING.s40,
    marginRight: SPACING.s16,
    borderRadius: SPACING.s20,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
