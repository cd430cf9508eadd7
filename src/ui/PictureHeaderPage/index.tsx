import type { ReactNode } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { AppImageProps } from '../AppImage';
import { AppScreen } from '../AppScreen';
import { SCROLL_EVENT_THROTTLE } from '../motion/scroll';
import { useScrollPhase } from '../motion/useScrollPhase';
import { PlanIntroFixedHeader, useFixedHeaderHeight } from '../PlanIntroFixedHeader';
import { makeStyles, SPACING, useThemeColors, Z_INDEX } from '../theme';
import { PICTURE_HEIGHT, TrainPlanHeaderCard } from '../TrainPlanHeaderCard';

interface PictureHeaderPageProps {
  /** Of the bar that appears as the picture goes. */
  headerTitle?: string;
  title?: string;
  /** Beside the title. */
  titleActionButton?: ReactNode;
  picture?: AppImageProps['source'];
  badge?: ReactNode;
  /** The title has gone this much before the bar is solid. */
  titleLead?: number;
  onPressBack: () => void;
  children: ReactNode;
  /** Stays at the bottom; it needs this much room below the content. */
  footer?: ReactNode;
  footerHeight?: number;
  testID?: string;
}

/** A page that opens with a picture, under the status bar too. */
export function PictureHeaderPage({
  headerTitle,
  title,
  titleActionButton,
  picture,
  badge,
  titleLead = 0,
  onPressBack,
  children,
  footer,
  footerHeight = 0,
  testID,
}: PictureHeaderPageProps) {
  const styles = useStyles();
  const { background } = useThemeColors();
  const { top, bottom } = useSafeAreaInsets();
  const { fixedHeaderHeight, onLayoutFixedHeader } = useFixedHeaderHeight();
  const fadeEnd = PICTURE_HEIGHT - top;
  const fadeStart = fadeEnd - fixedHeaderHeight;

  // 0 over the picture, 1 while it goes, 2 after it.
  const { scrollY, onScroll, phase } = useScrollPhase([fadeStart, fadeEnd]);

  return (
    <AppScreen testID={testID} statusBarOverride={phase === 0 ? 'light-content' : undefined}>
      <View style={[styles.bar, phase === 2 && styles.solidBar]}>
        <PlanIntroFixedHeader
          scrollY={scrollY}
          fadeStart={fadeStart}
          fadeEnd={fadeEnd}
          title={headerTitle}
          onPressBack={onPressBack}
          backgroundColor={background}
          transparentBackground={phase < 2}
          onLayout={onLayoutFixedHeader}
        />
      </View>
      <Animated.ScrollView
        onScroll={onScroll}
        scrollEventThrottle={SCROLL_EVENT_THROTTLE}
        contentContainerStyle={{ paddingBottom: footer ? footerHeight : bottom + SPACING.s32 }}
      >
        <TrainPlanHeaderCard
          scrollY={scrollY}
          fadeEnd={fadeEnd - titleLead}
          planImage={picture}
          planIcon={badge}
          title={title}
          titleActionButton={titleActionButton}
        />
        <View style={styles.content}>{children}</View>
      </Animated.ScrollView>
      {footer}
    </AppScreen>
  );
}

const useStyles = makeStyles((colors) => ({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: Z_INDEX.front, pointerEvents: 'box-none' },
  solidBar: { borderBottomWidth: 1, borderBottomColor: colors.porcelain.border },
  content: { paddingHorizontal: SPACING.s8, gap: SPACING.s16 },
}));
