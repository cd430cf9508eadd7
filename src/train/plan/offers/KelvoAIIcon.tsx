import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { AppText } from '@/ui/AppText';
import { Logo } from '@/ui/Logo';
import { COLORS_V2, type Themes, useTheme } from '@/ui/theme';

interface KelvoAIIconProps {
  width: number;
  height: number;
  themeOverride?: Themes;
}

/** Marks what was worked out from the runner's own data. */
export function KelvoAIIcon({ width, height, themeOverride }: KelvoAIIconProps) {
  const { gradient, ink } = LOOKS[useTheme(themeOverride)];
  return (
    <View role="img" aria-label="Kelvo AI" style={[styles.badge, { width, height, borderRadius: height / 2 }]}>
      <LinearGradient colors={gradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={StyleSheet.absoluteFill} />
      <View>
        <Logo width={width * 0.5} color={ink} />
      </View>
      <AppText
        type="labelBoldSm"
        color={ink}
        allowFontScaling={false}
        style={{ fontSize: height * 0.6, lineHeight: height }}
      >
        AI
      </AppText>
    </View>
  );
}

const { primary, secondary } = COLORS_V2;

const LOOKS = {
  light: { gradient: [secondary.aiNeptune, secondary.aiBurntSienna], ink: primary.white },
  dark: { gradient: [primary.neptune, primary.burntSienna], ink: primary.codBlack },
} satisfies Record<Themes, { gradient: [string, string]; ink: string }>;

const styles = StyleSheet.create({
  badge: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 3, overflow: 'hidden' },
});
