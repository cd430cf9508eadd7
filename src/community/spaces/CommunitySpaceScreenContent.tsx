import { CommonActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CommunityFeedSorting } from '@/api/enums';
import { community } from '@/text/table/community';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppTabBar } from '@/ui/AppTabBar';
import { useFadeOpacity } from '@/ui/DynamicHeaderScreen/useFadeOpacity';
import { Icon, type IconProps } from '@/ui/Icon';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';
import { useMeasuredHeight } from '@/ui/useMeasuredHeight';

import { useShareCurrentRoute } from '../content/share';
import { PostFeed } from '../feed/PostFeed';
import { AppBottomModalMenu } from '../moderation/AppBottomModalMenu';
import { AppBottomModalRadioMenu } from './AppBottomModalRadioMenu';
import { CompactSpaceHeader, SPACE_HEADER_STICKY_HEADER_SIZE } from './CompactSpaceHeader';
import type { DisplayedSpace } from './DisplayedSpace';
import { ExpandedSpaceHeader } from './ExpandedSpaceHeader';
import { SpaceAbout } from './SpaceAbout';
import { type FollowingStatusMutations, useFollowingStatusMutations } from './useFollowingStatusMutations';

const texts = community.spaceScreen;

const SORTINGS = [CommunityFeedSorting.Top, CommunityFeedSorting.Recent].map((value) => ({
  value,
  label: texts.tabs.feed[value],
}));

const TABS = ['feed', 'about'] as const;

interface CommunitySpaceScreenContentProps {
  space: DisplayedSpace;
  /** Told when the large header has gone, and when it is back. */
  onScrollPastHeader: (isPast: boolean) => void;
}

export function CommunitySpaceScreenContent({ space, onScrollPastHeader }: CommunitySpaceScreenContentProps) {
  const { top } = useSafeAreaInsets();
  const { white } = useThemeColors();
  const [tab, setTab] = useState<(typeof TABS)[number]>('feed');
  const [sorting, setSorting] = useState<CommunityFeedSorting>(CommunityFeedSorting.Recent);
  const [isSortingOpen, setIsSortingOpen] = useState(false);
  const scrollY = useSharedValue(0);
  const [headerHeight, onLayoutHeader] = useMeasuredHeight();
  // Before the large header is measured it shows whole.
  const fades = useFadeOpacity(
    scrollY,
    Math.max(0, headerHeight - SPACE_HEADER_STICKY_HEADER_SIZE - top),
    Math.max(1, headerHeight - STATUS_BAR_OFFSET),
  );
  const status = useFollowingStatusMutations(space);
  const isFollowing = space.followingStatus?.isFollowing ?? false;
  const togglePin = space.followingStatus?.isPinned ? status.unpinSpace.mutate : status.pinSpace.mutate;
  const isPinning = status.pinSpace.loading || status.unpinSpace.loading;
  useAutomaticJoin(isFollowing, status.followSpace.mutate);

  return (
    <>
      <PostFeed
        spaceId={space.id}
        sortingMethod={sorting}
        shouldNavigateToPost
        shouldShowCreatePostButton={isFollowing}
        shouldUseInsetsOnRefreshControl
        onScroll={({ nativeEvent }) => {
          const { y } = nativeEvent.contentOffset;
          scrollY.set(y);
          if (headerHeight > 0) onScrollPastHeader(y > Math.max(0, headerHeight - STATUS_BAR_OFFSET));
        }}
        headerComponent={
          <View onLayout={onLayoutHeader} style={{ backgroundColor: white }}>
            <ExpandedSpaceHeader space={space} followSpace={status.followSpace} />
            <SpaceTabs tab={tab} sorting={sorting} onChange={setTab} onPressSorting={() => setIsSortingOpen(true)} />
          </View>
        }
        stickyComponent={
          <CompactSpaceHeader
            {...fades}
            space={space}
            onMenuOpen={status.menu.onOpen}
            onPressPin={togglePin}
            pinSpaceLoading={isPinning}
          />
        }
        shouldRenderAlternateComponent={tab === 'about'}
        alternateComponent={<SpaceAbout space={space} />}
      />
      <AppBottomModalRadioMenu
        isOpen={isSortingOpen}
        onClose={() => setIsSortingOpen(false)}
        label={texts.tabs.feed[sorting]}
        options={SORTINGS}
        value={sorting}
        onChange={(value) => {
          setSorting(value);
          setIsSortingOpen(false);
        }}
        trackingId="SpaceScreenFeedSorting"
      />
      <SpaceMenu space={space} status={status} togglePin={togglePin} isPinning={isPinning} />
    </>
  );
}

/** Whoever came by a code joins at once. A link brings texts, never this boolean, so none makes anybody a member. */
function useAutomaticJoin(isFollowing: boolean, follow: () => unknown) {
  const navigation = useNavigation();
  const { params } = useRoute();
  const isAsked = (params as { shouldAutoJoinSpace?: unknown } | undefined)?.shouldAutoJoinSpace === true;
  const join = useEffectEvent(() => {
    navigation.dispatch(CommonActions.setParams({ shouldAutoJoinSpace: false }));
    if (!isFollowing) void follow();
  });
  useEffect(() => {
    if (isAsked) join();
  }, [isAsked]);
}

interface SpaceTabsProps {
  tab: (typeof TABS)[number];
  sorting: CommunityFeedSorting;
  onChange: (tab: (typeof TABS)[number]) => void;
  onPressSorting: () => void;
}

/** A press on the open feed's title chooses its order. */
function SpaceTabs({ tab, sorting, onChange, onPressSorting }: SpaceTabsProps) {
  const { white } = useThemeColors();
  const { width } = useWindowDimensions();
  return (
    <AppTabBar
      tabBarItems={[
        { title: texts.tabs.feed[sorting], iconRight: { icon: DropDown, size: SPACING.s12 } },
        { title: texts.tabs.about },
      ]}
      tabWidth={width}
      currentOffset={TABS.indexOf(tab) * width}
      onTabBarItemPressed={(index) => {
        if (index === 0 && tab === 'feed') onPressSorting();
        else onChange(TABS[index]!);
      }}
      backgroundColor={white}
      customTextType="bodySmBold"
    />
  );
}

const DropDown = (props: Omit<IconProps, 'name'>) => <Icon {...props} name="dropDown" />;

interface SpaceMenuProps {
  space: DisplayedSpace;
  status: FollowingStatusMutations;
  togglePin: () => unknown;
  isPinning: boolean;
}

function SpaceMenu({ space, status, togglePin, isPinning }: SpaceMenuProps) {
  const { codBlack } = useThemeColors();
  const { menu, unfollowSpace } = status;
  const { isFollowing, isPinned } = space.followingStatus ?? {};
  const share = useShareCurrentRoute({ path: 'space', id: space.id });
  const { leaveSpace, pinToHome, unpinFromHome } = texts.menu;
  return (
    <>
      <AppBottomModalMenu
        isOpen={menu.isOpen}
        onClose={menu.onClose}
        buttons={[
          { icon: 'share', text: texts.menu.share.shareVia, onPress: share },
          {
            icon: isPinned ? 'pushPinFilled' : 'pushPin',
            text: isPinned ? unpinFromHome : pinToHome,
            textColor: isPinned ? red : codBlack,
            onPress: togglePin,
            isLoading: isPinning,
            isDisabled: !isFollowing,
          },
          {
            icon: 'signOut',
            text: leaveSpace.button,
            textColor: red,
            next: unfollowSpace.onOpen,
            isDisabled: !isFollowing,
          },
        ]}
      />
      <AppAlertModalV2
        isOpen={unfollowSpace.isOpen}
        onClose={unfollowSpace.onClose}
        title={leaveSpace.confirmationTitle}
        message={leaveSpace.confirmationMessage(space.name ?? '')}
        confirmBtn={{
          text: leaveSpace.confirmationButton,
          type: 'errorOutline',
          loading: unfollowSpace.loading,
          onPress: unfollowSpace.mutate,
        }}
        secondaryBtn={{ text: leaveSpace.cancelButton, type: 'secondary' }}
      />
    </>
  );
}

const { red } = COLORS_V2.secondary;
/** The status bar turns dark this far before the large header's end. */
const STATUS_BAR_OFFSET = 40;
