import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { strings } from '@/text';
import { AppImage, type AppImageProps } from '@/ui/AppImage';
import { AppText, type AppTextProps } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { CardPicture } from '@/ui/CardPicture';
import { Icon, type IconName } from '@/ui/Icon';
import { getLocalImage } from '@/ui/localImages';
import { COLORS_V2, hexWithOpacity, SPACING } from '@/ui/theme';

import { getRaceDateLabel, getRaceLocationLabel, type RaceFacts } from './labels';
import type { RaceGroup } from './raceIndex';
import { findYourRaceScreenTestIDs } from './testIDs';

export type ListedRace = RaceFacts & { id: string; imageLowResUrl?: string | null };

interface RaceCardProps {
  group: RaceGroup<ListedRace>;
  isPopular: boolean;
  index: number;
  onPress: (raceIds: string[]) => void;
}

/** A card whose race a key press leaves in its place isn't drawn again. */
export const RaceCard = memo(function RaceCard({ group, isPopular, index, onPress }: RaceCardProps) {
  const [race] = group;
  const { popular, multiple } = strings.findYourRace.raceCard;
  const date = getRaceDateLabel(race);
  const place = getRaceLocationLabel(race);
  return (
    <AppTouchable
      testID={`${findYourRaceScreenTestIDs.raceCard}-${index}`}
      onPress={() => onPress(group.map(({ id }) => id))}
      style={styles.card}
    >
      {race.imageLowResUrl ? (
        <CardPicture uri={race.imageLowResUrl} />
      ) : (
        <AppImage source={getLocalImage('GENERAL_TRAINING_GOAL')} style={StyleSheet.absoluteFill} />
      )}
      <LinearGradient colors={DARKENING} start={TOP_LEFT} end={BOTTOM_RIGHT} style={StyleSheet.absoluteFill} />
      <View style={styles.texts}>
        <View style={[styles.line, styles.wrapping]}>
          {!!date && <Info icon="calendar">{`${date}  •`}</Info>}
          <View style={styles.line}>
            <Info icon="distance">{group.length > 1 ? multiple : race.distance}</Info>
          </View>
        </View>
        <AppText type="titleSm" color={white}>
          {race.name}
        </AppText>
        <View style={[styles.line, place.flag && styles.flagged]}>
          <Info icon="pin">{place.text}</Info>
        </View>
      </View>
      <Chevron />
      {isPopular && (
        <View style={styles.badge}>
          <AppText type="bodyXsBold" color={codBlack} maxFontSizeMultiplier={MAX_SCALE}>
            {popular}
          </AppText>
        </View>
      )}
    </AppTouchable>
  );
});

/** In a view of its own, or a browser draws it beneath the picture. */
const Chevron = () => (
  <View>
    <Icon name="chevronRight" color={white} />
  </View>
);

const Info = ({ icon, children }: { icon: IconName } & Pick<AppTextProps, 'children'>) => (
  <>
    <Icon name={icon} size={SPACING.s16} color={white} />
    <AppText type="bodyXs" color={white} maxFontSizeMultiplier={MAX_SCALE} style={styles.info}>
      {children}
    </AppText>
  </>
);

interface NoRaceCardProps {
  text: string;
  backgroundImage: AppImageProps['source'];
  testID?: string;
  onPress: () => void;
}

/** Leads to the form for a race that the list lacks. */
export function NoRaceCard({ text, backgroundImage, testID, onPress }: NoRaceCardProps) {
  return (
    <AppTouchable testID={testID} onPress={onPress} style={[styles.card, styles.bordered]}>
      <AppImage source={backgroundImage} style={[StyleSheet.absoluteFill, styles.dimmed]} />
      <Icon name="race" size={SPACING.s32} color={neptune} />
      <View style={styles.texts}>
        <AppText type="titleSm" color={white}>
          {text}
        </AppText>
        <AppText type="bodySm" color={neptune}>
          {strings.findYourRace.noRaceCard.button}
        </AppText>
      </View>
      <Chevron />
    </AppTouchable>
  );
}

const { white, black, codBlack, neptune, darkGrey } = COLORS_V2.primary;
const DARKENING = [hexWithOpacity(black, 0.85), hexWithOpacity(black, 0.5)] as const;
const TOP_LEFT = { x: 0, y: 0 };
const BOTTOM_RIGHT = { x: 1, y: 1 };
const MAX_SCALE = 1.4;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s12,
    minHeight: SPACING.s100,
    marginBottom: SPACING.s10,
    padding: SPACING.s16,
    borderRadius: SPACING.s12,
    overflow: 'hidden',
    backgroundColor: codBlack,
  },
  bordered: { borderWidth: 1, borderColor: darkGrey },
  dimmed: { opacity: 0.2 },
  texts: { flex: 1, gap: SPACING.s4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s6 },
  wrapping: { flexWrap: 'wrap', rowGap: 0 },
  flagged: { marginTop: SPACING.s2 },
  info: { flexShrink: 1 },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingVertical: SPACING.s2,
    paddingHorizontal: SPACING.s8,
    borderBottomLeftRadius: SPACING.s8,
    backgroundColor: neptune,
  },
});
