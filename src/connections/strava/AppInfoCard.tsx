import { StyleSheet, View } from 'react-native';

import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { COLORS_V2, SPACING } from '@/ui/theme';

interface AppInfoCardProps {
  type: 'warning' | 'error';
  heading: string;
  /** Markdown. */
  content: string;
  onContentPress?: () => void;
}

/** A notice that stands out in both themes. */
export function AppInfoCard({ type, heading, content, onContentPress }: AppInfoCardProps) {
  return (
    <SkiaShadow type="card" canvasRadius={SPACING.s12}>
      <View style={styles.card}>
        <Icon name={type} size={SPACING.s20} color={INK} />
        <View style={styles.texts}>
          <AppText type="titleSm" color={INK}>
            {heading}
          </AppText>
          <AppTouchable
            disabled={!onContentPress}
            onPress={onContentPress}
            hitSlop={SPACING.s16}
            accessibilityRole={onContentPress ? 'link' : 'text'}
          >
            <AppText type="bodySm" color={INK} markdown>
              {content}
            </AppText>
          </AppTouchable>
        </View>
      </View>
    </SkiaShadow>
  );
}

const INK = COLORS_V2.primary.codBlack;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: SPACING.s12,
    padding: SPACING.s16,
    borderRadius: SPACING.s12,
    backgroundColor: COLORS_V2.secondary.yellow,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: SPACING.s4 },
});
