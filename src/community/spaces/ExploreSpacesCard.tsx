import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { FlatList, StyleSheet, View } from 'react-native';

import { type ExploreCommunitySpaceFragment, useGetCommunitySpacesByTypeQuery } from '@/api';
import { CommunitySpaceType } from '@/api/enums';
import { navigateTo } from '@/services/navigation';
import { ROUTE_COMMUNITY_SPACE } from '@/services/routes';
import { community } from '@/text/table/community';
import { AppImage } from '@/ui/AppImage';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { CircleView } from '@/ui/CircleView';
import { Icon, type IconName } from '@/ui/Icon';
import { Skeleton } from '@/ui/Skeleton';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { COLORS_V2, hexWithOpacity, HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';

import { communityKeyExtractor } from '../communityKeyExtractor';
import { useSpaceFallbackImageColour } from '../content/spaceColour';
import { SpaceIcon } from '../content/SpaceIcon';
import { FallbackImage } from './FallbackImage';
import { RaceSubtitleRow } from './RaceSubtitleRow';

const texts = community.exploreSpacesScreen.spacesCard;
const PAGE_SIZE = 10;

interface ExploreSpacesCardProps {
  icon: IconName;
  spaceType: CommunitySpaceType;
  spacesTypeTitle: string;
  /** The row of cards runs over the screen's own margin. */
  horizontalPaddingToIgnore: number;
  /** Without it there is no way to see more. */
  onSeeMorePress?: () => void;
  showSpaceIcon?: boolean;
}

/** Some spaces of one type, side by side. */
export function ExploreSpacesCard({
  icon,
  spaceType,
  spacesTypeTitle,
  horizontalPaddingToIgnore,
  onSeeMorePress,
  showSpaceIcon = false,
}: ExploreSpacesCardProps) {
  const { data } = useGetCommunitySpacesByTypeQuery({
    variables: { pagination: { limit: PAGE_SIZE }, type: spaceType },
    fetchPolicy: 'cache-and-network',
  });
  const spaces = data?.getSpacesByType?.spaces;
  if (!spaces) return <SkeletonExploreSpacesCard />;
  return (
    <View>
      <ExploreSpacesCardHeader icon={icon} title={spacesTypeTitle} onSeeMorePress={onSeeMorePress} />
      <FlatList
        horizontal
        data={spaces}
        keyExtractor={communityKeyExtractor}
        renderItem={({ item }) => <ExploreSpaceCardBodyDetail space={item} showSpaceIcon={showSpaceIcon} />}
        showsHorizontalScrollIndicator={false}
        style={{ marginHorizontal: -horizontalPaddingToIgnore }}
        contentContainerStyle={{ paddingHorizontal: horizontalPaddingToIgnore }}
      />
    </View>
  );
}

interface ExploreSpacesCardHeaderProps {
  icon: IconName;
  title: string;
  onSeeMorePress?: () => void;
}

function ExploreSpacesCardHeader({ icon, title, onSeeMorePress }: ExploreSpacesCardHeaderProps) {
  const { codBlack, white, burntSienna } = useThemeColors();
  return (
    <View style={styles.header}>
      <CircleView size={SPACING.s24} color={codBlack}>
        <Icon name={icon} size={SPACING.s16} color={white} />
      </CircleView>
      <AppText type="titleSm" role="heading" style={styles.title}>
        {title}
      </AppText>
      {onSeeMorePress && (
        <AppTouchable hitSlop={HIT_SLOP.s12} onPress={onSeeMorePress} style={styles.more}>
          <AppText type="buttonXs" color={burntSienna}>
            {texts.buttonText}
          </AppText>
          <Icon name="arrowRight" size={SPACING.s16} color={burntSienna} />
        </AppTouchable>
      )}
    </View>
  );
}

interface SpaceCardProps {
  space: ExploreCommunitySpaceFragment;
  showSpaceIcon: boolean;
}

function ExploreSpaceCardBodyDetail({ space, showSpaceIcon }: SpaceCardProps) {
  const navigation = useNavigation();
  const backgroundColor = useSpaceFallbackImageColour(space.name);
  const { id, backgroundImageUri, type } = space;
  return (
    <SkiaShadow type="card" canvasRadius={SPACING.s16} canvasPadding={CARD_ROOM}>
      <AppTouchable
        onPress={() => navigateTo(navigation, ROUTE_COMMUNITY_SPACE, { spaceId: id })}
        style={[styles.card, { backgroundColor }]}
      >
        {backgroundImageUri ? (
          <AppImage source={{ uri: backgroundImageUri }} style={StyleSheet.absoluteFill} />
        ) : (
          <FallbackImage />
        )}
        <LinearGradient colors={DARKENING} style={StyleSheet.absoluteFill} />
        {type === CommunitySpaceType.Race && <RaceLabel />}
        <ExploreSpaceCardBodyDetailText space={space} showSpaceIcon={showSpaceIcon} />
      </AppTouchable>
    </SkiaShadow>
  );
}

function ExploreSpaceCardBodyDetailText({ space, showSpaceIcon }: SpaceCardProps) {
  const { id, name, city, country, membersCount, iconUri, type } = space;
  return (
    <View style={styles.detail}>
      {showSpaceIcon && (
        <View style={styles.icon}>
          <SpaceIcon iconUri={iconUri} spaceType={type} spaceName={name} width={SPACING.s40} height={SPACING.s40} />
        </View>
      )}
      <View style={styles.texts}>
        <AppText type="titleSm" color={white} numberOfLines={1} allowFontScaling={false}>
          {name}
        </AppText>
        <RaceSubtitleRow
          spaceId={id}
          colour={white}
          memberCount={membersCount}
          city={city}
          country={country}
          isExploreSpacesRow
        />
      </View>
    </View>
  );
}

const RaceLabel = () => (
  <View style={styles.label}>
    <AppText type="labelSm" color={white}>
      {texts.raceLabelText}
    </AppText>
  </View>
);

const SkeletonExploreSpacesCard = () => (
  <View style={styles.skeleton}>
    <Skeleton height={SPACING.s28} borderRadius={SPACING.s12} />
    <Skeleton height={140} borderRadius={SPACING.s12} />
  </View>
);

const { white, black, porcelain, burntSienna, transparent } = COLORS_V2.primary;
const DARKENING = [transparent, hexWithOpacity(black, 0.7)] as const;
/** The room to the right is the gap between the cards. */
const CARD_ROOM = { top: SPACING.s12, bottom: SPACING.s12, left: 0, right: SPACING.s12 };

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, marginLeft: SPACING.s6 },
  more: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s6 },
  card: { width: 288, height: 148, borderRadius: SPACING.s8, overflow: 'hidden' },
  detail: {
    position: 'absolute',
    left: SPACING.s12,
    right: SPACING.s12,
    bottom: SPACING.s16,
    flexDirection: 'row',
    alignItems: 'center',
  },
  icon: {
    width: SPACING.s40,
    height: SPACING.s40,
    marginRight: SPACING.s16,
    borderWidth: 1,
    borderColor: porcelain,
    borderRadius: SPACING.s4,
    overflow: 'hidden',
  },
  texts: { flex: 1, justifyContent: 'center', minHeight: SPACING.s40, gap: SPACING.s2 },
  label: {
    position: 'absolute',
    top: SPACING.s12,
    left: SPACING.s12,
    paddingVertical: SPACING.s2,
    paddingHorizontal: SPACING.s8,
    borderRadius: SPACING.s4,
    backgroundColor: burntSienna,
  },
  skeleton: { gap: SPACING.s12, paddingBottom: SPACING.s12 + SPACING.s2 },
});
