import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { Coach } from '@/api/enums';
import { getCoachInfo } from '@/running/coaches/directory';
import { spoken } from '@/text/spoken';
import { AppImage } from '@/ui/AppImage';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { CIRCLE_BORDER_RADIUS, COLORS_V2, hexWithOpacity, SPACING } from '@/ui/theme';

interface VideoThumbnailProps {
  backgroundColor: string;
  coach?: Coach;
  /** Width by height. */
  aspectRatio: number;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  locked: boolean;
}

const { white, black } = COLORS_V2.primary;

/** Stands for the video of a mobility or pilates session, with the coach who leads it. */
export function VideoThumbnail({ backgroundColor, coach, aspectRatio, onPress, style, locked }: VideoThumbnailProps) {
  const box = [styles.box, { backgroundColor, aspectRatio }, style];
  const picture = coach && getCoachInfo(coach).image;
  const portrait = !!picture && (
    <View style={styles.portrait}>
      <View style={[styles.disc, styles.topLeft]} />
      <View style={[styles.disc, styles.bottomRight]} />
      <AppImage source={picture} style={styles.picture} />
    </View>
  );

  return locked ? (
    <View accessible role="img" aria-label={`${spoken.playVideo}, ${spoken.locked}`} style={box}>
      {portrait}
      <View style={styles.veil}>
        <Icon name="lock" color={white} />
      </View>
    </View>
  ) : (
    <AppTouchable aria-label={spoken.playVideo} onPress={onPress} style={box}>
      <View style={styles.play}>
        <Icon name="play" color={white} />
      </View>
      {portrait}
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden', borderRadius: SPACING.s4 },
  portrait: { position: 'absolute', top: SPACING.s24, bottom: SPACING.s24, right: SPACING.s24, aspectRatio: 1 },
  picture: { ...StyleSheet.absoluteFill, borderRadius: CIRCLE_BORDER_RADIUS },
  disc: {
    position: 'absolute',
    width: SPACING.s44,
    height: SPACING.s44,
    borderRadius: SPACING.s22,
    backgroundColor: white,
  },
  topLeft: { top: 0, left: 0 },
  bottomRight: { bottom: 0, right: 0 },
  play: {
    position: 'absolute',
    left: SPACING.s16,
    bottom: SPACING.s16,
    padding: SPACING.s8,
    borderRadius: SPACING.s12,
    backgroundColor: black,
  },
  veil: { ...StyleSheet.absoluteFill, padding: SPACING.s16, backgroundColor: hexWithOpacity(black, 0.5) },
});
