import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { strings } from '@/text';
import { AppImage } from '@/ui/AppImage';
import { AppText } from '@/ui/AppText';
import { getLocalImage } from '@/ui/localImages';
import { COLORS_V2, hexWithOpacity } from '@/ui/theme';

import { SHRINKS, SMALL_PRINT, TodayInsightCardContainer } from './TodayInsightCardContainer';

/** The card is light in both themes. */
const { white, codBlack, burntSienna } = COLORS_V2.primary;

export function TodayInsightCardRaceCountdown({ days, raceName }: { days: number; raceName?: string | null }) {
  const { insights } = strings.todayScreen;
  return (
    <TodayInsightCardContainer testID="insight-race-countdown" background={<Background />}>
      <AppText type="titleLg" color={burntSienna} {...SHRINKS}>
        {days} {insights.days}
      </AppText>
      <AppText color={codBlack} {...SMALL_PRINT} style={styles.until}>
        {insights.until}
      </AppText>
      <AppText type="titleXs" color={codBlack} {...SHRINKS}>
        {raceName || insights.raceDayDefault}
      </AppText>
    </TodayInsightCardContainer>
  );
}

const Background = () => (
  <View style={styles.background}>
    <AppImage source={getLocalImage('INSIGHTS_RACE_DAY')} style={styles.picture} />
    <LinearGradient
      colors={[white, hexWithOpacity(white, 0)]}
      start={{ x: 0.3, y: 0.6 }}
      end={{ x: 0.5, y: 1 }}
      style={StyleSheet.absoluteFill}
    />
    <Bend top="0%" />
    <Bend top="35%" />
  </View>
);

/** Of a running track. */
const Bend = ({ top }: { top: `${number}%` }) => (
  <View style={[StyleSheet.absoluteFill, { top }]}>
    <Svg width="100%" height="100%" viewBox="0 0 100 100" preserveAspectRatio="none" fill="none" aria-hidden>
      <Path d="M0 62C40 62 80 50 100 8M0 70C45 70 84 58 100 26" stroke={burntSienna} strokeOpacity={0.25} />
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  background: { ...StyleSheet.absoluteFill, backgroundColor: white },
  picture: { ...StyleSheet.absoluteFill, opacity: 0.5 },
  until: { flex: 1 },
});
