import { StyleSheet, View } from 'react-native';

import type { CoachScreenParams } from '@/running/coaches';
import { openInstagramLink, openLink } from '@/services/links';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon, type IconName } from '@/ui/Icon';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

interface Profile {
  field: 'instagramUsername' | 'wikiUrl' | 'stravaUrl' | 'website';
  /** Also the first word of the tracking event. */
  name: string;
  icon: IconName;
  /** The text's colour unless given. */
  color?: string;
  open: (value: string) => Promise<void>;
}

const PROFILES: Profile[] = [
  {
    field: 'instagramUsername',
    name: 'Instagram',
    icon: 'camera',
    color: COLORS_V2.secondary.rose,
    open: openInstagramLink,
  },
  { field: 'wikiUrl', name: 'Wiki', icon: 'book', open: (url) => openLink(url) },
  {
    field: 'stravaUrl',
    name: 'Strava',
    icon: 'activity',
    color: COLORS_V2.primary.burntSienna,
    open: (url) => openLink(url),
  },
  { field: 'website', name: 'Website', icon: 'globe', open: (url) => openLink(url) },
];

/** Where else the coach can be found. */
export function ProfileButtons({ coach }: { coach: CoachScreenParams }) {
  const { codBlack } = useThemeColors();
  return (
    <View style={styles.row}>
      {PROFILES.map(({ field, name, icon, color = codBlack, open }) => {
        const value = coach[field];
        if (!value) return null;
        return (
          <AppTouchable
            key={field}
            aria-label={name}
            onPress={() => open(value)}
            trackingEvent={{ name: `${name} Pressed`, properties: { coach: coach.name } }}
            style={styles.button}
          >
            <Icon name={icon} size={SPACING.s32} color={color} />
          </AppTouchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACING.s8 },
  button: { width: SPACING.s36, height: SPACING.s44, alignItems: 'center', justifyContent: 'center' },
});
