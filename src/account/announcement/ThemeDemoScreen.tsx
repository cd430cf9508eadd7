import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import Animated, { FadeInRight, FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { navigateTo } from '@/services/navigation';
import {
  ROUTE_SECURE_ROOT,
  type ROUTE_THEME_DEMO,
  ROUTE_TRAIN_TAB,
  ROUTE_TRAIN_WEEK_DETAIL,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { AppButton } from '@/ui/AppButton';
import { AppIconButton } from '@/ui/AppIconButton';
import { AppImage } from '@/ui/AppImage';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { Icon } from '@/ui/Icon';
import { ANIMATION_DELAY, ANIMATION_DURATION } from '@/ui/motion';
import { FIXED_THEME, makeStyles, SPACING, ThemeContext, Themes, useThemeColors } from '@/ui/theme';

import { AppThemeSwitch } from './AppThemeSwitch';

const ENTRY = FadeInRight.duration(ANIMATION_DURATION.dur400).delay(ANIMATION_DELAY.dly100);
const EXIT = FadeOut.duration(ANIMATION_DURATION.dur200);

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_THEME_DEMO>;

/** Lets the runner try the dark theme, on this page alone. */
export function ThemeDemoScreen({ navigation }: Props) {
  const [theme, setTheme] = useState<Themes>(Themes.light);
  return (
    <ThemeContext value={FIXED_THEME[theme]}>
      <Demo
        theme={theme}
        onToggle={(isDark) => setTheme(isDark ? Themes.dark : Themes.light)}
        navigation={navigation}
      />
    </ThemeContext>
  );
}

interface DemoProps extends Pick<Props, 'navigation'> {
  theme: Themes;
  onToggle: (isDark: boolean) => void;
}

function Demo({ theme, onToggle, navigation }: DemoProps) {
  const styles = useStyles();
  const { whiteBackground, codBlack, shuttleGrey } = useThemeColors();
  const { top } = useSafeAreaInsets();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const { title, subTitle, tryIt, letMeIn, default: note, gif } = strings.newUIOnboarding.themeDemoScreen;

  const showWeek = () =>
    navigateTo(navigation, ROUTE_SECURE_ROOT, { screen: ROUTE_TRAIN_TAB, params: { screen: ROUTE_TRAIN_WEEK_DETAIL } });

  return (
    <AppScreen customBackgroundColor={whiteBackground}>
      <Animated.View entering={ENTRY} exiting={EXIT} style={styles.fill}>
        <ScrollView
          style={{ marginTop: top + SPACING.s56, marginBottom: footerButtonsHeight }}
          contentContainerStyle={styles.content}
        >
          <View style={styles.picture}>
            <Icon name={theme === Themes.dark ? 'moon' : 'sun'} size={SPACING.s96} color={codBlack} />
            <AppImage source={{ uri: gif }} style={styles.gif} />
          </View>
          <AppText type="titleLg" role="heading" textAlign="center">
            {title}
          </AppText>
          <AppText type="bodySm" color={shuttleGrey.text} textAlign="center">
            {subTitle}
          </AppText>
          <AppText type="titleSm">{tryIt}</AppText>
          <AppThemeSwitch aria-label={tryIt} theme={theme} isChecked={theme === Themes.dark} onToggle={onToggle} />
          <AppText type="bodyXs" color={shuttleGrey.text} textAlign="center">
            {note}
          </AppText>
        </ScrollView>
        <View style={[styles.back, { top: top + SPACING.s8 }]}>
          <AppIconButton
            type="transparent"
            size="small"
            icon={<Icon name="back" color={codBlack} />}
            iconSize={SPACING.s22}
            accessibilityLabel={spoken.back}
            onPress={() => navigation.goBack()}
          />
        </View>
      </Animated.View>
      <FooterButtons
        ground={whiteBackground}
        onLayout={onLayoutFooterButtons}
        row1={
          <AppButton type="action" onPress={showWeek}>
            {letMeIn}
          </AppButton>
        }
      />
    </AppScreen>
  );
}

const useStyles = makeStyles((colors) => ({
  fill: { flex: 1 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: SPACING.s24, padding: SPACING.s16 },
  picture: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 240,
    height: 300,
    overflow: 'hidden',
    marginBottom: SPACING.s8,
    borderRadius: SPACING.s60,
    backgroundColor: colors.background,
  },
  gif: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  back: { position: 'absolute', left: SPACING.s16 },
}));
