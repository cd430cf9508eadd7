import { StyleSheet, View } from 'react-native';

import { strings } from '@/text';
import { AccountInfoCard } from '@/ui/AccountInfoCard';
import { AppText } from '@/ui/AppText';
import { Cell } from '@/ui/Cell';
import { Icon } from '@/ui/Icon';
import { OverlappingImageCollection } from '@/ui/OverlappingImageCollection';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING, useThemeColors } from '@/ui/theme';

interface SharePlanCellProps {
  raceName?: string | null;
  sharedOrderCount?: number | null;
  sharedOrderProfilePictures?: { uri: string }[];
  onPressSharePlan: () => void;
  testID?: string;
}

/** Leads to sharing the plan, and shows who follows it already. */
export function SharePlanCell({
  raceName,
  sharedOrderCount,
  sharedOrderProfilePictures,
  onPressSharePlan,
  testID,
}: SharePlanCellProps) {
  const colors = useThemeColors();
  const { shareYourPlan, sharePlanSubtitle, sharePlanCount } = strings.planEditOverview;
  return (
    <Cell>
      <AccountInfoCard
        icon={<Icon name="share" color={colors.codBlack} />}
        title={shareYourPlan}
        infoText={sharePlanSubtitle(raceName)}
        onPress={onPressSharePlan}
        testID={testID}
      />
      {sharedOrderProfilePictures && !!sharedOrderCount && (
        <>
          <ScrollSeparator />
          <View style={styles.followers}>
            <AppText type="titleXxs" style={styles.count}>
              {sharePlanCount(sharedOrderCount)}
            </AppText>
            <OverlappingImageCollection images={sharedOrderProfilePictures} borderOverride={colors.white} />
          </View>
        </>
      )}
    </Cell>
  );
}

const styles = StyleSheet.create({
  followers: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACING.s8,
    padding: SPACING.s12,
  },
  count: { flexShrink: 1 },
});
