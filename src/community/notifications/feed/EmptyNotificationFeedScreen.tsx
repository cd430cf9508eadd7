import { StyleSheet, View } from 'react-native';

import { strings } from '@/text';
import { AppEmptyState } from '@/ui/AppEmptyState';
import { CircleView } from '@/ui/CircleView';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

export function EmptyNotificationFeedScreen() {
  const { emptyTitle, emptyMessage } = strings.notificationCentre;
  return <AppEmptyState picture={<RestingBell />} title={emptyTitle} message={emptyMessage} />;
}

function RestingBell() {
  const { codBlack, neptune } = useThemeColors();
  return (
    <View aria-hidden style={styles.picture}>
      <CircleView size={WIDTH} color={hexWithOpacity(neptune, 0.2)}>
        <Icon name="bell" size={SPACING.s88} color={codBlack} />
      </CircleView>
      <View style={styles.tick}>
        <CircleView size={SPACING.s40} color={neptune}>
          <Icon name="check" size={SPACING.s24} color={COLORS_V2.primary.white} />
        </CircleView>
      </View>
    </View>
  );
}

const WIDTH = 150;

const styles = StyleSheet.create({
  picture: { width: WIDTH, height: 160 },
  tick: { position: 'absolute', right: SPACING.s8, bottom: SPACING.s8 },
});
