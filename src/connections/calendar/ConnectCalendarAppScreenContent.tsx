import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Animated, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppImage } from '@/ui/AppImage';
import { AppText } from '@/ui/AppText';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { type AppLocalImage, getLocalImage } from '@/ui/localImages';
import { NATIVELY } from '@/ui/motion/light';
import { hexWithOpacity, makeStyles, SPACING } from '@/ui/theme';

const BAND_HEIGHT = 375;
const BAND_END = 0.7;

interface ConnectCalendarAppScreenContentProps {
  /** Follows the scrolling, for a fading header. */
  offset: Animated.Value;
  icon: ReactNode;
  title: string;
  firstColor: string;
  secondColor: string;
  instructions: ReactNode;
  screenshot?: AppLocalImage;
  footerButton?: ReactNode;
  /** Of a footer that the caller draws. */
  footerHeight?: number;
  /** A header stands above it. */
  noInset?: boolean;
}

/** The page of one kind of calendar, under its colour. */
export function ConnectCalendarAppScreenContent({
  offset,
  icon,
  title,
  firstColor,
  secondColor,
  instructions,
  screenshot,
  footerButton,
  footerHeight = 0,
  noInset,
}: ConnectCalendarAppScreenContentProps) {
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const picture = screenshot && getLocalImage(screenshot);
  return (
    <View style={styles.page}>
      <Animated.ScrollView
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], NATIVELY)}
        contentContainerStyle={{ paddingBottom: Math.max(footerButtonsHeight, footerHeight) + SPACING.s16 }}
      >
        <LinearGradient
          colors={[firstColor, hexWithOpacity(secondColor, 0)]}
          locations={[0, BAND_END]}
          style={styles.band}
        />
        <View style={[styles.above, { top: -height / 2, height: height / 2, backgroundColor: firstColor }]} />
        <View style={[styles.content, { paddingTop: noInset ? SPACING.s8 : top + SPACING.s48 }]}>
          {icon}
          <AppText type="titleMd" role="heading" textAlign="center">
            {title}
          </AppText>
          <View style={styles.instructions}>{instructions}</View>
          {picture && <AppImage source={picture} contentFit="contain" style={styles.screenshot} />}
        </View>
      </Animated.ScrollView>
      {footerButton && <FooterButtons onLayout={onLayoutFooterButtons} row1={footerButton} />}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  page: { flex: 1 },
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: BAND_HEIGHT },
  above: { position: 'absolute', left: 0, right: 0 },
  content: { alignItems: 'center', gap: SPACING.s16, paddingHorizontal: SPACING.s16 },
  instructions: { alignSelf: 'stretch', gap: SPACING.s16 },
  screenshot: {
    width: '100%',
    maxWidth: 500,
    aspectRatio: 1.5,
    borderWidth: 1,
    borderColor: colors.porcelain.border,
  },
}));
