import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { strings } from '@/text';
import { formatAppDateString, formatTimeFromDate, LocalisedDateStyle } from '@/text/dates';
import { spoken } from '@/text/spoken';
import { ONE_SEC_MS } from '@/text/time';
import { capitaliseWords } from '@/text/words';
import { AppText } from '@/ui/AppText';
import { Icon, type IconName } from '@/ui/Icon';
import { Skeleton } from '@/ui/Skeleton';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

import type { Weather } from '../useWeather';
import { SHRINKS, SMALL_PRINT, TodayInsightCardContainer } from './TodayInsightCardContainer';
import { WEATHER_ICON_SIZE, WeatherBackground, WeatherIcon } from './weatherLooks';

const { white, porcelain } = COLORS_V2.primary;

const dateOf = (seconds: number | null) => new Date((seconds ?? NaN) * ONE_SEC_MS);

export function TodayInsightCardWeather({ weather, loading }: { weather: Weather | null; loading: boolean }) {
  const { burntSienna } = useThemeColors();
  if (loading) return <TodayInsightCardWeatherSkeleton />;
  if (!weather) return <TodayInsightCardWeatherError />;

  const { status, windSpeed, timestamp, preciptation, sunrise, sunset, city, temperature } = weather;
  return (
    <TodayInsightCardContainer
      testID="insight-weather"
      background={<WeatherBackground status={status} windSpeed={windSpeed} />}
    >
      <View style={styles.top}>
        <Column>
          <AppText type="titleXs" color={white} {...SMALL_PRINT}>
            {capitaliseWords(formatAppDateString(dateOf(timestamp), LocalisedDateStyle.SHORT))}
          </AppText>
          <WeatherIcon status={status} windSpeed={windSpeed} />
        </Column>
        <Column isRight>
          {preciptation !== null && <Reading icon="drop" name={spoken.precipitation} text={`${preciptation}%`} />}
          <Reading icon="sunrise" name={spoken.sunrise} text={formatTimeFromDate(dateOf(sunrise))} />
          <Reading icon="sunset" name={spoken.sunset} text={formatTimeFromDate(dateOf(sunset))} />
        </Column>
      </View>
      <View style={styles.bottom}>
        <AppText type="titleSm" color={burntSienna} {...SHRINKS}>
          {city}
        </AppText>
        <AppText type="titleXl" color={white} allowFontScaling={false}>
          {temperature ?? '--'}°
        </AppText>
      </View>
    </TodayInsightCardContainer>
  );
}

const Column = ({ isRight, children }: { isRight?: boolean; children: ReactNode }) => (
  <View style={[styles.column, isRight && styles.right]}>{children}</View>
);

const Reading = ({ icon, name, text }: { icon: IconName; name: string; text: string }) => (
  <View role="img" aria-label={`${name} ${text}`} style={styles.reading}>
    <AppText type="labelSm" color={porcelain} {...SMALL_PRINT}>
      {text}
    </AppText>
    <Icon name={icon} size={14} color={porcelain} />
  </View>
);

const TodayInsightCardWeatherSkeleton = () => (
  <TodayInsightCardContainer testID="insight-weather-loading">
    <View style={styles.top}>
      <Column>
        <Skeleton width={70} height={21} />
        <Skeleton width={WEATHER_ICON_SIZE} height={WEATHER_ICON_SIZE} />
      </Column>
      <Column isRight>
        <Skeleton width={34} height={14} />
        <Skeleton width={38} height={14} />
        <Skeleton width={38} height={14} />
      </Column>
    </View>
    <View style={[styles.bottom, styles.column]}>
      <Skeleton width={70} height={24} />
      <Skeleton width={60} height={40} />
    </View>
  </TodayInsightCardContainer>
);

function TodayInsightCardWeatherError() {
  const { burntSienna, shuttleGrey } = useThemeColors();
  const { weatherErrorTitle, weatherErrorSubtitle } = strings.todayScreen.insights;
  return (
    <TodayInsightCardContainer testID="insight-weather-error">
      <View style={styles.error}>
        <Icon name="partlyCloudy" size={50} color={burntSienna} />
        <AppText type="titleSm" {...SMALL_PRINT}>
          {weatherErrorTitle}
        </AppText>
        <AppText type="bodyXs" color={shuttleGrey.text} {...SMALL_PRINT}>
          {weatherErrorSubtitle}
        </AppText>
      </View>
    </TodayInsightCardContainer>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  column: { gap: SPACING.s4 },
  right: { alignItems: 'flex-end' },
  reading: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4 },
  bottom: { flex: 1, justifyContent: 'flex-end' },
  error: { flex: 1, justifyContent: 'center', gap: SPACING.s4 },
});
