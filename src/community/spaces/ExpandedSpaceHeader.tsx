import { useNavigation } from '@react-navigation/native';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Ellipse, Svg } from 'react-native-svg';

import { TrackingEventType } from '@/services/analytics';
import { ROUTE_COMMUNITY_SPACES } from '@/services/routes';
import { community } from '@/text/table/community';
import { AppButton } from '@/ui/AppButton';
import { AppImage } from '@/ui/AppImage';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { useSpaceFallbackImageColour } from '../content/spaceColour';
import { SpaceIcon } from '../content/SpaceIcon';
import type { DisplayedSpace } from './DisplayedSpace';
import { FallbackImage } from './FallbackImage';
import { RaceSubtitleRow } from './RaceSubtitleRow';
import type { FollowingStatusMutations } from './useFollowingStatusMutations';

/** Below the status bar. */
const SPACE_HEADER_IMAGE_MAX_HEIGHT = 160;
const SPACE_HEADER_SEMI_CIRCLE_HEIGHT = 48;
const SPACE_HEADER_ICON_SIZE = 88;

interface ExpandedSpaceHeaderProps {
  space: DisplayedSpace;
  followSpace: FollowingStatusMutations['followSpace'];
}

/** A space's picture, which ends in an arc with its icon, and what the space is. */
export function ExpandedSpaceHeader({ space, followSpace }: ExpandedSpaceHeaderProps) {
  const styles = useStyles();
  const { white, shuttleGrey } = useThemeColors();
  const { width } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const backgroundColor = useSpaceFallbackImageColour(space.name);
  const { id, name, type, iconUri, backgroundImageUri, membersCount, city, country } = space;

  return (
    <>
      <View style={{ height: top + SPACE_HEADER_IMAGE_MAX_HEIGHT, backgroundColor }}>
        {backgroundImageUri ? (
          <AppImage source={{ uri: backgroundImageUri }} style={styles.picture} />
        ) : (
          <FallbackImage />
        )}
        <Svg width={width} height={SPACE_HEADER_SEMI_CIRCLE_HEIGHT} style={styles.arc}>
          <Ellipse
            cx={width / 2}
            cy={SPACE_HEADER_SEMI_CIRCLE_HEIGHT}
            rx={width / 2 + SPACING.s16}
            ry={SPACE_HEADER_SEMI_CIRCLE_HEIGHT}
            fill={white}
          />
        </Svg>
        <View style={styles.frame}>
          <View style={styles.icon}>
            <SpaceIcon
              iconUri={iconUri}
              spaceType={type}
              spaceName={name}
              width={SPACE_HEADER_ICON_SIZE}
              height={SPACE_HEADER_ICON_SIZE}
            />
          </View>
        </View>
      </View>
      <View style={styles.texts}>
        <AppText type="titleMd" role="heading" textAlign="center" numberOfLines={2}>
          {name}
        </AppText>
        <RaceSubtitleRow
          spaceId={id}
          colour={shuttleGrey.text}
          memberCount={membersCount}
          city={city}
          country={country}
        />
        {!space.followingStatus?.isFollowing && <JoinButton spaceId={id} followSpace={followSpace} />}
      </View>
    </>
  );
}

function JoinButton({ spaceId, followSpace }: { spaceId: string } & Pick<ExpandedSpaceHeaderProps, 'followSpace'>) {
  const styles = useStyles();
  const routes = useNavigation().getState()?.routes;
  const isFromSearch = routes?.at(-2)?.name === ROUTE_COMMUNITY_SPACES;
  return (
    <AppButton
      size="small"
      iconLeft={<Icon name="plus" size={SPACING.s16} />}
      loading={followSpace.loading}
      onPress={followSpace.mutate}
      trackingEvent={
        isFromSearch
          ? { name: 'User Joined Space from Search Screen', type: TrackingEventType.EVENT, properties: { spaceId } }
          : undefined
      }
      textStyle={styles.capitals}
      containerStyle={styles.join}
    >
      {community.spaceScreen.joinButton}
    </AppButton>
  );
}

const useStyles = makeStyles((colors) => ({
  picture: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  arc: { position: 'absolute', bottom: 0 },
  frame: {
    position: 'absolute',
    alignSelf: 'center',
    bottom: SPACE_HEADER_SEMI_CIRCLE_HEIGHT - SPACE_HEADER_ICON_SIZE / 2,
    padding: SPACING.s4,
    borderRadius: SPACING.s16,
    backgroundColor: colors.white,
  },
  icon: {
    width: SPACE_HEADER_ICON_SIZE,
    height: SPACE_HEADER_ICON_SIZE,
    borderRadius: SPACING.s12,
    overflow: 'hidden',
  },
  texts: { alignItems: 'center', gap: SPACING.s8, paddingHorizontal: SPACING.s16, paddingVertical: SPACING.s8 },
  join: { marginTop: SPACING.s4 },
  capitals: { textTransform: 'uppercase' },
}));
