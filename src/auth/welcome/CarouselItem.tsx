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
  imageSource?: keyof typeof welcomePictures;
  /** From the top of the screen. The page begins there, with its picture reaching above it. */
  dotsLocation: number;
  theme: Themes;
}

/** One page: a picture that fades into the background, and the text below it. */
export function CarouselItem({ title, subTitle, imageSource, dotsLocation, theme }: CarouselItemProps) {
  const { width } = useWindowDimensions();
  const isSmall = useIsSmallScreen();
  const { background } = COLORS_V2[theme];
  const fadeBottom = isSmall ? 100 : 80;

  return (
    <View style={{ width }}>
      {imageSource && (
        <AppImage source={welcomePictures[imageSource]()} style={[styles.picture, { top: -dotsLocation }]} />
      )}
      <LinearGradient
        colors={[hexWithOpacity(background, 0), background, background]}
        locations={[0, 0.5, 1]}
        style={[styles.fade, { top: fadeBottom - FADE_HEIGHT }]}
      />
      <View style={[styles.picture, { top: fadeBottom, backgroundColor: background }]} />
      <View style={[styles.text, { gap: isSmall ? SPACING.s8 : SPACING.s16 }]}>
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
  picture: { position: 'absolute', left: 0, right: 0, aspectRatio: 375 / 427 },
  fade: { position: 'absolute', left: 0, right: 0, height: FADE_HEIGHT },
  text: { alignItems: 'center', paddingTop: DOTS_HEIGHT + SPACING.s8, paddingHorizontal: SPACING.s24 },
});
