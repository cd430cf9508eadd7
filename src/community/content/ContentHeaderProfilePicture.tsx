import { View } from 'react-native';

import type { CommunitySpaceFragment } from '@/api';
import { PROFILE_ICON_SIZES, ProfileIcon } from '@/ui/ProfileIcon';
import { makeStyles, SPACING } from '@/ui/theme';

import { SpaceIcon } from './SpaceIcon';

interface ContentHeaderProfilePictureProps {
  profileImageUrl?: string | null;
  space?: CommunitySpaceFragment | null;
  /** Puts the space's picture on the corner. */
  shouldShowSpaceDetails?: boolean;
  size?: keyof typeof PROFILE_ICON_SIZES;
}

/** Only a picture has a frame around it: names line up with or without one. */
const FRAME = SPACING.s6;

export function ContentHeaderProfilePicture({
  profileImageUrl,
  space,
  shouldShowSpaceDetails = false,
  size = 'medium',
}: ContentHeaderProfilePictureProps) {
  const styles = useStyles();
  return (
    <View style={{ minWidth: PROFILE_ICON_SIZES[size] + FRAME, alignItems: 'center' }}>
      <ProfileIcon profileUri={profileImageUrl} size={size} />
      {shouldShowSpaceDetails && space && (
        <View style={styles.space}>
          <SpaceIcon
            iconUri={space.iconUri}
            spaceName={space.name}
            spaceType={space.type}
            width={SPACING.s20}
            height={SPACING.s20}
          />
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  space: {
    position: 'absolute',
    right: SPACING.s4,
    bottom: SPACING.s4,
    width: SPACING.s20,
    height: SPACING.s20,
    borderRadius: SPACING.s4,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
}));
