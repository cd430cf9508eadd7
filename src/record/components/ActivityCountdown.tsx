import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { NavigationBar } from '@/platform/navigationBar';
import { strings } from '@/text';
import { AnimatedTipText } from '@/ui/AnimatedTipText';
import { ScreenStatusBar } from '@/ui/AppScreen/ScreenStatusBar';
import { AppText } from '@/ui/AppText';
import { randomPhrase } from '@/ui/feedback';
import { COLORS_V2, SPACING, Z_INDEX } from '@/ui/theme';
import { useAnnouncement } from '@/ui/useAnnouncement';

import { useWholeScreen } from './useWholeScreen';

interface ActivityCountdownProps {
  /** The seconds left. */
  countdownTime: number;
  testID?: string;
}

/** A longer count would drown out the tips. */
const SPOKEN_SECONDS = 5;

/** Covers a record screen for the seconds before the start. */
export function ActivityCountdown({ countdownTime, testID }: ActivityCountdownProps) {
  const [tips] = useState(drawTwoTips);
  const wholeScreen = useWholeScreen();
  const { bottom } = useSafeAreaInsets();
  const count = String(countdownTime || strings.recordActivity.go);
  const isSpoken = countdownTime <= SPOKEN_SECONDS;
  useAnnouncement(isSpoken ? count : undefined);
  return (
    <View testID={testID} accessibilityViewIsModal style={[wholeScreen, styles.cover, { paddingBottom: bottom }]}>
      <ScreenStatusBar barStyle="light-content" translucentStatusBar />
      <NavigationBar style="light" />
      <View style={styles.above} />
      <View aria-live={isSpoken ? 'assertive' : 'off'}>
        <AppText type="title4xl" color={COLORS_V2.primary.white} textAlign="center">
          {count}
        </AppText>
      </View>
      <View style={styles.between} />
      <AnimatedTipText texts={tips} style={styles.tips} />
    </View>
  );
}

function drawTwoTips(): string[] {
  const { general } = strings.recordActivity.tips;
  const first = randomPhrase(general)!;
  return [first, randomPhrase(general.filter((tip) => tip !== first))!];
}

const styles = StyleSheet.create({
  cover: { zIndex: Z_INDEX.modal, backgroundColor: COLORS_V2.primary.black },
  above: { flex: 2 },
  between: { flex: 1 },
  // The longest tip in large text takes five lines.
  tips: { minHeight: 176, marginHorizontal: SPACING.s24 },
});
