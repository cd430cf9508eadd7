import { LinearGradient } from 'expo-linear-gradient';
import { Platform, StyleSheet, type TextStyle, useWindowDimensions, View } from 'react-native';

import { AppImage } from '@/ui/AppImage';
import { AppText } from '@/ui/AppText';
import { welcomePictures } from '@/ui/localImages/welcomePictures';
import { COLORS_V2, hexWithOpacity, SPACING, type Themes } from '@/ui/theme';
import { useIsSmallScreen } from '@/ui/useIsSmallScreen';

const FADE_HEIGHT = 210;
const DOTS_HEIGHT = 8;

/** No word alone on the last line; each platform has its own way of saying so. */
const evenLines = {
  lineBreakStrategyIOS: 'push-out',
  textBreakStrategy: 'balanced',
  style: Platform.select({ web: { textWrap: 'balance' } as TextStyle }),
} as const;

interface CarouselItemProps {
  title: string;
  subTitle?: string;
  imageSource: keyof typeof welcomePictures;
  /** From the top of the page. */
  dotsLocation: number;
  theme: Themes;
}

/** One page: a picture that fades into the background, and the text below it. */
export function CarouselItem({ title, subTitle, imageSource, dotsLocation, theme }: CarouselItemProps) {
  const { width } = useWindowDimensions();
  const isSmall = useIsSmallScreen();
  const { background } = COLORS_V2[theme];
  const fadeTop = dotsLocation + (isSmall ? 100 : 80) - FADE_HEIGHT;

  return (
    <View style={{ width, height: '100%' }}>
      <AppImage source={welcomePictures[imageSource]()} style={styles.picture} />
      <LinearGradient
        colors={[hexWithOpacity(background, 0), background, background]}
        locations={[0, 0.5, 1]}
        style={[styles.fade, { top: fadeTop }]}
      />
      <View style={[styles.below, { top: fadeTop + FADE_HEIGHT, backgroundColor: background }]} />
      <View
        style={[
          styles.text,
          { marginTop: dotsLocation + DOTS_HEIGHT + SPACING.s8, gap: isSmall ? SPACING.s8 : SPACING.s16 },
        ]}
      >
        <AppText type={isSmall ? 'titleLg' : 'titleXl'} textAlign="center" role="heading" {...evenLines}>
          {title}
        </AppText>
        {subTitle && (
          <AppText type={isSmall ? 'bodySm' : 'bodyMd'} textAlign="center" {...evenLines}>
            {subTitle}
          </AppText>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, left: 0, right: 0, aspectRatio: 375 / 427 },
  fade: { position: 'absolute', left: 0, right: 0, height: FADE_HEIGHT },
  below: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  text: { alignItems: 'center', paddingHorizontal: SPACING.s24 },
});
