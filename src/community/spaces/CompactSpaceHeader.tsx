import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { spoken } from '@/text/spoken';
import { community } from '@/text/table/community';
import { goBackOrHome } from '@/ui/AppBackButton/goBackOrHome';
import { AppHeaderButton } from '@/ui/AppHeaderButton';
import { AppText } from '@/ui/AppText';
import type { FadeStyles } from '@/ui/DynamicHeaderScreen/useFadeOpacity';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, hexWithOpacity, makeStyles, SPACING } from '@/ui/theme';

import { SpaceIcon } from '../content/SpaceIcon';
import type { DisplayedSpace } from './DisplayedSpace';

/** Below the status bar. */
export const SPACE_HEADER_STICKY_HEADER_SIZE = SPACING.s48;

interface CompactSpaceHeaderProps extends FadeStyles {
  space: DisplayedSpace;
  onMenuOpen: () => void;
  onPressPin: () => void;
  pinSpaceLoading: boolean;
}

const { primary, secondary } = COLORS_V2;
const { pinToHome, unpinFromHome } = community.spaceScreen.menu;

/** Stays at the top. Its bar and the space's name come once the large header has gone. */
export function CompactSpaceHeader({
  space,
  onMenuOpen,
  onPressPin,
  pinSpaceLoading,
  fadeInOpacity,
  fadeOutOpacity,
}: CompactSpaceHeaderProps) {
  const styles = useStyles();
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const { isFollowing, isPinned } = space.followingStatus ?? {};
  const { name, type, iconUri } = space;

  return (
    <View style={styles.place}>
      <Animated.View style={[styles.shade, { height: top }, fadeOutOpacity]}>
        <LinearGradient colors={SHADE} style={StyleSheet.absoluteFill} />
      </Animated.View>
      <Animated.View style={[styles.bar, { height: top + SPACE_HEADER_STICKY_HEADER_SIZE }, fadeInOpacity]} />
      <View style={[styles.controls, { marginTop: top }]}>
        <AppHeaderButton {...LOOK} type="back" color={primary.porcelain} onPress={() => goBackOrHome(navigation)} />
        {/* The large header has told it already. */}
        <Animated.View aria-hidden style={[styles.name, { width: 0.4 * width }, fadeInOpacity]}>
          <View style={styles.icon}>
            <SpaceIcon iconUri={iconUri} spaceType={type} spaceName={name} width={SPACING.s32} height={SPACING.s32} />
          </View>
          <AppText type="titleSm" numberOfLines={1} style={styles.shrinks}>
            {name}
          </AppText>
        </Animated.View>
        <View style={styles.gap} />
        {isFollowing && (
          <>
            <AppHeaderButton
              {...LOOK}
              type="custom"
              aria-label={isPinned ? unpinFromHome : pinToHome}
              customIcon={<Icon name={isPinned ? 'pushPinFilled' : 'pushPin'} />}
              color={isPinned ? secondary.yellow : primary.porcelain}
              disabled={pinSpaceLoading}
              onPress={onPressPin}
            />
            <AppHeaderButton
              {...LOOK}
              type="custom"
              aria-label={spoken.spaceMenu}
              customIcon={<Icon name="moreHorizontal" />}
              color={primary.porcelain}
              onPress={onMenuOpen}
            />
          </>
        )}
      </View>
    </View>
  );
}

const SHADE = [hexWithOpacity(primary.black, 0.75), hexWithOpacity(primary.black, 0)] as const;
const LOOK = {
  backgroundColor: hexWithOpacity(primary.codBlack, 0.8),
  borderRadius: SPACING.s8,
  iconSize: SPACING.s20,
};

const useStyles = makeStyles((colors) => ({
  place: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  shade: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    borderBottomWidth: 1,
    borderColor: colors.porcelain.border,
    backgroundColor: colors.background,
    pointerEvents: 'none',
  },
  controls: {
    flexDirection: 'row',
    alignItems: 'center',
    height: SPACE_HEADER_STICKY_HEADER_SIZE,
    paddingHorizontal: SPACING.s12,
    pointerEvents: 'box-none',
  },
  name: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s8, marginLeft: SPACING.s4, pointerEvents: 'none' },
  icon: { borderRadius: SPACING.s4, overflow: 'hidden' },
  shrinks: { flexShrink: 1 },
  gap: { flex: 1, pointerEvents: 'none' },
}));
