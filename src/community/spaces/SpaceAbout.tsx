import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { HydratedCommunitySpaceFragment } from '@/api';
import { community } from '@/text/table/community';
import { AppText } from '@/ui/AppText';
import { Icon, type IconName } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

const texts = community.spaceScreen.about;

interface SpaceAboutProps {
  /** The cache knows less of some spaces. */
  space: Partial<Pick<HydratedCommunitySpaceFragment, 'info' | 'createdAt' | 'followingStatus'>>;
}

export function SpaceAbout({ space: { info, createdAt, followingStatus } }: SpaceAboutProps) {
  const isDated = createdAt != null && !Number.isNaN(new Date(createdAt).getTime());
  return (
    <View style={styles.column}>
      <AppText type="titleSm" role="heading">
        {texts.spaceInfoTitle}
      </AppText>
      {!!info && <AppText>{info}</AppText>}
      <Line icon="eye">
        <AppText type="bodySmBold">{texts.spaceVisibilityBold}</AppText>{' '}
        {texts.spaceVisibilityNormal(followingStatus?.isFollowing ?? false)}
      </Line>
      {isDated && <Line icon="calendar">{texts.spaceCreatedAt(createdAt)}</Line>}
    </View>
  );
}

function Line({ icon, children }: { icon: IconName; children: ReactNode }) {
  const { burntSienna } = useThemeColors();
  return (
    <View style={styles.line}>
      <Icon name={icon} size={SPACING.s16} color={burntSienna} />
      <AppText style={styles.text}>{children}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: SPACING.s16, padding: SPACING.s16 },
  line: { flexDirection: 'row', gap: SPACING.s8 },
  text: { flex: 1 },
});
