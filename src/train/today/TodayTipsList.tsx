/*
 * Shows the day's tips as a snapping row of picture cards, each of which opens its article in the
 * support chat.
 */
import { View } from 'react-native';

import { supportChat } from '@/platform/supportChat';
import type { PlanData } from '@/running/plan/data/usePlan';
import { strings } from '@/text';
import { AppImage } from '@/ui/AppImage';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { makeStyles, SPACING } from '@/ui/theme';

import { SnappingRow } from './sections';

/** Its id is that of a help-centre article. */
type Tip = NonNullable<PlanData['getTodayTips']>[number];

export const TIPS_COMPONENT_WIDTH = 248;
/**
 * Also the snapping interval, so the cards need no margin between them. The added s16 matches the
 * s8 that SHADOW_ROOM keeps on the left and on the right.
 */
const CARD_WIDTH = TIPS_COMPONENT_WIDTH + SPACING.s16;

/**
 * The position serves as key, so two tips with the same id would not clash.
 */
export function TodayTipsList({ tips }: { tips: readonly Tip[] }) {
  return (
    <SnappingRow interval={CARD_WIDTH} inset={SPACING.s8} label={strings.todayScreen.tipsTitle}>
      {tips.map((tip, index) => (
        <TodayTipsCard key={index} {...tip} />
      ))}
    </SnappingRow>
  );
}

/**
 * Without an image address the picture's grey area remains at full height, which keeps the titles
 * of neighbouring cards in line.
 */
function TodayTipsCard({ id, title, imageUrl }: Tip) {
  const styles = useStyles();
  return (
    <AppTouchable onPress={() => supportChat.openArticle(id)} style={styles.card}>
      <SkiaShadow type="card" canvasRadius={SPACING.s16} canvasPadding={SHADOW_ROOM}>
        <View style={styles.picture}>{!!imageUrl && <AppImage source={{ uri: imageUrl }} style={styles.fill} />}</View>
      </SkiaShadow>
      <AppText type="titleXs" style={styles.title}>
        {title}
      </AppText>
    </AppTouchable>
  );
}

/**
 * Declared below the card that uses it, which works because the card reads it on rendering, after
 * the module has loaded.
 */
const SHADOW_ROOM = { top: SPACING.s16, bottom: SPACING.s16, left: SPACING.s8, right: SPACING.s8 };

const useStyles = makeStyles((colors) => ({
  card: { width: CARD_WIDTH },
  picture: {
    height: TIPS_COMPONENT_WIDTH,
    overflow: 'hidden',
    borderRadius: SPACING.s16,
    backgroundColor: colors.shuttleGrey.text,
  },
  fill: { flex: 1 },
  title: { paddingHorizontal: SPACING.s8 },
}));
