import { useState } from 'react';
import { View } from 'react-native';

import { getBooleanFromMkkvStorage, PERFORMANCE_TAB_SCROLL_SHOWN, setBooleanToMkkvStorage } from '@/services/store';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { hexWithOpacity, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

/** Lies over the plot until it has been pressed once on this phone. */
export function ScrollHint() {
  const styles = useStyles();
  const { codBlack } = useThemeColors();
  const [isShown, setIsShown] = useState(() => !getBooleanFromMkkvStorage(PERFORMANCE_TAB_SCROLL_SHOWN));
  if (!isShown) return null;

  const dismiss = () => {
    setIsShown(false);
    setBooleanToMkkvStorage(PERFORMANCE_TAB_SCROLL_SHOWN, true);
  };

  return (
    <View style={styles.cover}>
      <AppTouchable onPress={dismiss} style={styles.hint}>
        <View style={styles.note}>
          <Icon name="swap" size={SPACING.s32} color={codBlack} />
          <AppText type="bodySmBold" textAlign="center">
            {strings.activitiesSummaryChart.scrollToSee}
          </AppText>
        </View>
      </AppTouchable>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  cover: { position: 'absolute', top: 0, bottom: 0, left: -SPACING.s8, right: -SPACING.s8 },
  hint: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SPACING.s12,
    backgroundColor: hexWithOpacity(colors.background, 0.2),
  },
  // The bars are nearly as dark as the text.
  note: {
    alignItems: 'center',
    padding: SPACING.s12,
    borderRadius: SPACING.s12,
    backgroundColor: hexWithOpacity(colors.background, 0.9),
  },
}));
