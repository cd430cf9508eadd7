import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CommunityFeedSorting } from '@/api/enums';
import { useAnalytics } from '@/services/analytics';
import { ExperimentFlag, useFeatureFlags } from '@/services/flags';
import { ROUTE_COMMUNITY_FEED } from '@/services/routes';
import { community } from '@/text/table/community';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';

import { useCommunityFeedSorting } from '../CommunityFeedSortingProvider';
import { AppBottomModalRadioMenu } from './AppBottomModalRadioMenu';

const { title, feedDropdown } = community.feedScreen;

const OPTIONS = [CommunityFeedSorting.Popular, CommunityFeedSorting.Recent].map((value) => ({
  value,
  label: feedDropdown[value],
}));

/** Names the feed in its header, and opens the menu of its order. */
export function CommunityTimelineHeaderTitle() {
  const { codBlack, shuttleGrey } = useThemeColors();
  const analytics = useAnalytics();
  const isOrderPressable = useFeatureFlags().evaluateExperimentFlag({
    flag: ExperimentFlag.COMMUNITY_FEED_SORT_METHOD_DROPDOWN_LOCATION,
  });
  const order = useCommunityFeedSorting((sorting) => sorting.feedSortingMethod);
  const setOrder = useCommunityFeedSorting((sorting) => sorting.setFeedSortingMethod);
  const [isOpen, setIsOpen] = useState(false);
  const open = () => setIsOpen(true);
  const close = () => setIsOpen(false);

  const choose = (sortMethod: CommunityFeedSorting) => {
    setOrder(sortMethod);
    close();
    analytics.track('User Updated Community Feed Method', { sortMethod, origin: ROUTE_COMMUNITY_FEED });
  };

  const name = (
    <AppText type="titleSm" numberOfLines={1}>
      {title}
    </AppText>
  );
  const orderName = (
    <AppText type="labelXxs" color={shuttleGrey.text}>
      {feedDropdown[order]}
    </AppText>
  );
  return (
    <View style={styles.column}>
      {isOrderPressable ? (
        <>
          {name}
          <AppTouchable hitSlop={HIT_SLOP.s12} onPress={open} style={styles.line}>
            {orderName}
            <Icon name="dropDown" size={SPACING.s10} color={shuttleGrey.text} />
          </AppTouchable>
        </>
      ) : (
        <>
          <AppTouchable hitSlop={HIT_SLOP.s12} onPress={open} style={styles.line}>
            {name}
            <Icon name="dropDown" size={SPACING.s12} color={codBlack} />
          </AppTouchable>
          {orderName}
        </>
      )}
      <AppBottomModalRadioMenu
        isOpen={isOpen}
        onClose={close}
        label={title}
        options={OPTIONS}
        value={order}
        onChange={choose}
        trackingId="CommunityFeedScreenFeedSorting"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  line: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4 },
});
