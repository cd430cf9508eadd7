import { StyleSheet, View } from 'react-native';

import { AppImage } from '@/ui/AppImage';
import { AppText, FONT_WEIGHTS } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import type { PictureSource } from '@/ui/localImages';
import { SPACING, useThemeColors } from '@/ui/theme';

interface CoachItemProps {
  name: string;
  /** The coach's role. */
  subtitle: string;
  image: PictureSource;
  onPress: () => void;
}

/** Leads to a coach's own page. */
export function CoachItem({ name, subtitle, image, onPress }: CoachItemProps) {
  const { shuttleGrey, newGrey } = useThemeColors();
  return (
    <AppTouchable
      onPress={onPress}
      trackingEvent={{ name: 'Coach Pressed', properties: { coach: name } }}
      style={styles.row}
    >
      <AppImage source={image} style={styles.photo} />
      <AppText type="bodyMd" style={styles.text}>
        <AppText type="bodyMd" style={styles.name}>
          {name}
        </AppText>{' '}
        <AppText type="bodySm" color={shuttleGrey.text}>
          {subtitle}
        </AppText>
      </AppText>
      <View style={styles.end}>
        <Icon name="chevronRight" size={SPACING.s16} color={newGrey} />
      </View>
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s12, paddingVertical: SPACING.s8 },
  photo: { width: SPACING.s32, height: SPACING.s32, borderRadius: SPACING.s16 },
  text: { flex: 1 },
  name: { fontFamily: 'Inter-SemiBold', fontWeight: FONT_WEIGHTS.semiBold },
  end: { width: SPACING.s36, alignItems: 'center' },
});
