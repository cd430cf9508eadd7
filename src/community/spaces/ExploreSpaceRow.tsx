import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigateTo } from '@/services/navigation';
import { ROUTE_COMMUNITY_SPACE } from '@/services/routes';
import { formatEventDay } from '@/text/dates';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { CardPicture } from '@/ui/CardPicture';
import { Icon } from '@/ui/Icon';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { hexWithOpacity, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

import { RaceSubtitleRow } from './RaceSubtitleRow';
import type { ListedSpace } from './useSearchSpaces';

/** A card that a key press leaves in its place isn't drawn again. */
export const ExploreSpaceRow = memo(function ExploreSpaceRow({ space }: { space: ListedSpace }) {
  const styles = useStyles();
  const colors = useThemeColors();
  const navigation = useNavigation();
  const { id, name, city, country, membersCount, iconUri } = space;
  const day = formatEventDay(space.date);
  return (
    <SkiaShadow type="card" canvasRadius={SPACING.s8}>
      <AppTouchable onPress={() => navigateTo(navigation, ROUTE_COMMUNITY_SPACE, { spaceId: id })} style={styles.card}>
        {iconUri && <CardPicture uri={iconUri} />}
        <LinearGradient
          colors={[colors.white, hexWithOpacity(colors.white, 0.5)]}
          locations={FADING}
          start={LEFT}
          end={RIGHT}
          style={StyleSheet.absoluteFill}
        />
        <View style={styles.texts}>
          {!!day && (
            <AppText type="bodyXs" color={colors.burntSienna}>
              {day}
            </AppText>
          )}
          <AppText type="titleSm" numberOfLines={1}>
            {name}
          </AppText>
          <RaceSubtitleRow
            spaceId={id}
            colour={colors.codBlack}
            memberCount={membersCount}
            city={city}
            country={country}
            displayFullMemberCopy={false}
            isExploreSpacesRow
          />
        </View>
        <View>
          <Icon name="chevronRight" size={SPACING.s16} color={colors.codBlack} />
        </View>
      </AppTouchable>
    </SkiaShadow>
  );
});

const FADING = [0.1, 1] as const;
const LEFT = { x: 0, y: 0 };
const RIGHT = { x: 1, y: 0 };

const useStyles = makeStyles((colors) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: SPACING.s88,
    paddingVertical: SPACING.s8,
    paddingHorizontal: SPACING.s16,
    borderRadius: SPACING.s8,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  texts: { flex: 1, gap: SPACING.s2 },
}));
