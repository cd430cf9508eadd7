import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import type { WeatherStatus } from '@/api/enums';
import { spoken } from '@/text/spoken';
import { capitalise } from '@/text/words';
import { AppImage } from '@/ui/AppImage';
import { Icon, type IconName } from '@/ui/Icon';
import { type AppLocalImage, getLocalImage } from '@/ui/localImages';
import { COLORS_V2, hexWithOpacity, useThemeColors } from '@/ui/theme';

export const WEATHER_ICON_SIZE = 32;

/** Above this speed the weather is wind, whatever else it does. */
const WINDY = 50;

interface Conditions {
  status?: WeatherStatus | null;
  windSpeed?: number | null;
}

interface Look {
  icon: IconName;
  /** From top to bottom. */
  colors: readonly [string, string];
  /** Where the first colour begins to turn into the second. */
  from: number;
  picture?: AppLocalImage;
}

const { weatherSkyDeepBlue, weatherCloudyBlue, weatherCloudyGrey, weatherRainGrey, weatherSnowGrey, yellow } =
  COLORS_V2.secondary;

const sky = (color: string) => ({ colors: [hexWithOpacity(color, 0.8), color] as const, from: 0.5 });

const CLEAR: Look = { icon: 'sun', ...sky(weatherSkyDeepBlue) };
const WIND: Look = { icon: 'wind', picture: 'WEATHER_WIND', ...sky(weatherSkyDeepBlue) };
const RAIN: Look = { icon: 'rain', picture: 'WEATHER_RAIN', ...sky(weatherRainGrey) };

const LOOKS: Record<WeatherStatus, Look> = {
  CLEAR,
  CLOUDS: { icon: 'cloud', colors: [weatherCloudyBlue, weatherCloudyGrey], from: 0 },
  SNOW: { icon: 'snow', picture: 'WEATHER_SNOW', ...sky(weatherSnowGrey) },
  DRIZZLE: RAIN,
  RAIN,
  THUNDERSTORM: RAIN,
  MIST: RAIN,
  SMOKE: WIND,
  HAZE: WIND,
  DUST: WIND,
  FOG: WIND,
  SAND: WIND,
  ASH: WIND,
  SQUALL: WIND,
  TORNADO: WIND,
};

const isWindy = ({ windSpeed }: Conditions) => (windSpeed ?? 0) > WINDY;

export const lookOf = (conditions: Conditions): Look =>
  isWindy(conditions) ? WIND : ((conditions.status && LOOKS[conditions.status]) ?? CLEAR);

/** "Thunderstorm, windy": several kinds of weather share a picture. */
const nameOf = (conditions: Conditions): string =>
  [conditions.status && capitalise(conditions.status), isWindy(conditions) && spoken.windy].filter(Boolean).join(', ');

/** Fills its parent. */
export function WeatherBackground(conditions: Conditions) {
  const { colors, from, picture } = lookOf(conditions);
  return (
    <LinearGradient colors={colors} locations={[from, 1]} style={StyleSheet.absoluteFill}>
      {picture && <AppImage source={getLocalImage(picture)} style={styles.picture} />}
    </LinearGradient>
  );
}

/** Light, for the weather's own background; on the page it takes the colour of the texts. */
export function WeatherIcon({ isOnPage, ...conditions }: Conditions & { isOnPage?: boolean }) {
  const { codBlack } = useThemeColors();
  const look = lookOf(conditions);
  const plain = isOnPage ? codBlack : COLORS_V2.primary.porcelain;
  return (
    <View role="img" aria-label={nameOf(conditions)}>
      <Icon name={look.icon} size={WEATHER_ICON_SIZE} color={look === CLEAR ? yellow : plain} />
    </View>
  );
}

const styles = StyleSheet.create({ picture: { flex: 1, opacity: 0.2 } });
