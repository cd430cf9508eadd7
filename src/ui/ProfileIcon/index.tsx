import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { getCognitoPictureUrl } from '@/services/getCognitoPictureUrl';
import { spoken } from '@/text/spoken';
import { AppImage } from '@/ui/AppImage';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { LoadingDots } from '@/ui/LoadingDots';
import { CIRCLE_BORDER_RADIUS, COLORS_V2, hexWithOpacity, SPACING, Themes, useThemeColors } from '@/ui/theme';

import { getInitialsOffset } from './getInitialsOffset';

export const PROFILE_ICON_SIZES = { small: SPACING.s32, medium: SPACING.s48, large: SPACING.s88 } as const;

/** Diameter of the edit badge. */
const BADGE_SIZES = { small: SPACING.s4, medium: SPACING.s8, large: SPACING.s24 };
const FRAME_WIDTH = 3;

interface ProfileIconProps {
  /** The picture as the profile holds it. */
  profileUri?: string | null;
  size?: keyof typeof PROFILE_ICON_SIZES;
  editImage?: boolean;
  /** With `editImage`: a new picture is on its way. */
  loading?: boolean;
  onPress?: () => void;
  /** Enlarges a picture of initials by its offset. */
  paddingCorrect?: boolean;
  disableIconOffset?: boolean;
  /** Drawn over the avatar, each at its own place. */
  customIcons?: { Icon: ReactNode; position: Pick<ViewStyle, 'top' | 'right' | 'bottom' | 'left'> }[];
  style?: StyleProp<ViewStyle>;
}

export function ProfileIcon({
  profileUri,
  size = 'medium',
  editImage,
  loading,
  onPress,
  paddingCorrect,
  disableIconOffset,
  customIcons = [],
  style,
}: ProfileIconProps) {
  const diameter = PROFILE_ICON_SIZES[size];
  const uri = getCognitoPictureUrl(profileUri);
  const offset = disableIconOffset ? 0 : getInitialsOffset(uri);
  const side = diameter + (profileUri ? 2 * FRAME_WIDTH : 0);
  const avatar = (
    <View style={{ width: side }}>
      <View style={editImage && { borderRadius: diameter / 2, overflow: 'hidden' }}>
        {profileUri ? (
          <View style={[styles.frame, { width: side, height: side }]}>
            <AppImage
              source={uri ? { uri } : null}
              // A list gives its rows to other runners, who would wear the last one's face until theirs has loaded.
              recyclingKey={uri}
              style={{
                width: diameter + (paddingCorrect ? offset : 0),
                height: diameter,
                borderRadius: diameter / 2,
                marginLeft: offset,
              }}
            />
          </View>
        ) : (
          <View style={[styles.placeholder, { width: diameter, height: diameter }]}>
            <Icon name="personFilled" size={(diameter * 2) / 3} color={COLORS_V2.primary.white} />
          </View>
        )}
        {editImage && loading && (
          <View style={styles.loading}>
            <LoadingDots width={SPACING.s32} height={SPACING.s32} themeOverride={Themes.light} />
          </View>
        )}
      </View>
      {editImage && <EditBadge diameter={BADGE_SIZES[size]} />}
    </View>
  );
  return (
    <View style={style}>
      {onPress ? (
        <AppTouchable
          allowOverflow
          aria-label={spoken.profilePicture}
          onPress={onPress}
          trackingEvent={{ name: 'Profile Picture Edit Pressed' }}
          style={{ borderRadius: diameter / 2 }}
        >
          {avatar}
        </AppTouchable>
      ) : (
        avatar
      )}
      {customIcons.map(({ Icon: icon, position }, index) => (
        <View key={index} style={[styles.overlay, position]}>
          {icon}
        </View>
      ))}
    </View>
  );
}

function EditBadge({ diameter }: { diameter: number }) {
  const colors = useThemeColors();
  const glyph = diameter - SPACING.s8;
  return (
    <View
      style={[
        styles.badge,
        // Black on the black of a missing picture, it needs an edge.
        {
          width: diameter,
          height: diameter,
          backgroundColor: colors.codBlack,
          boxShadow: `0 0 0 2px ${colors.background}`,
        },
      ]}
    >
      {glyph > 0 && <Icon name="edit" size={glyph} color={colors.white} />}
    </View>
  );
}

const centred: ViewStyle = { alignItems: 'center', justifyContent: 'center' };

const styles = StyleSheet.create({
  frame: {
    ...centred,
    overflow: 'hidden',
    borderWidth: FRAME_WIDTH,
    borderColor: COLORS_V2.primary.transparent,
    borderRadius: SPACING.s48,
  },
  placeholder: { ...centred, borderRadius: CIRCLE_BORDER_RADIUS, backgroundColor: COLORS_V2.primary.black },
  loading: {
    ...centred,
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    backgroundColor: hexWithOpacity(COLORS_V2.primary.white, 0.6),
  },
  badge: {
    ...centred,
    position: 'absolute',
    right: SPACING.s2,
    bottom: SPACING.s2,
    borderRadius: CIRCLE_BORDER_RADIUS,
  },
  overlay: { position: 'absolute' },
});
