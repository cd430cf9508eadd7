import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ActivityType } from '@/api/enums';
import { strings } from '@/text';
import { capitalise } from '@/text/words';
import { AppText } from '@/ui/AppText';
import type { FadeStyles } from '@/ui/DynamicHeaderScreen';
import { COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';
import { WorkoutTypeIcon } from '@/ui/WorkoutTypeIcon';

/** Takes the place of the large header. */
export const BasicActivityCompactHeader = ({ fadeInOpacity }: Partial<FadeStyles>) => (
  <AppText type="titleSm" role="heading" textAlign="center" animatedStyle={fadeInOpacity}>
    {strings.basicActivityResultScreen.title}
  </AppText>
);

interface BasicActivityHeaderCardProps {
  workoutType: ActivityType;
  backgroundColor?: string;
  iconSize?: number;
  onLayoutText?: (event: LayoutChangeEvent) => void;
}

/** Names the kind of session, on a tag in its colour. */
export function BasicActivityHeaderCard({
  workoutType,
  backgroundColor = COLORS_V2.primary.darkGrey,
  iconSize,
  onLayoutText,
}: BasicActivityHeaderCardProps) {
  const { top } = useSafeAreaInsets();
  const { codBlack } = useThemeColors();
  return (
    <View style={[styles.card, { paddingTop: top + SPACING.s56 }]}>
      <View style={[styles.tag, { backgroundColor: hexWithOpacity(backgroundColor, 0.3) }]}>
        <WorkoutTypeIcon activityType={workoutType} width={iconSize} fill={codBlack} />
        <AppText type="bodySmBold" onLayout={onLayoutText}>
          {capitalise(workoutType)}
        </AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: SPACING.s16, paddingBottom: SPACING.s16 },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: SPACING.s4,
    paddingHorizontal: SPACING.s8,
    paddingVertical: SPACING.s4,
    borderRadius: SPACING.s8,
  },
});
