import { StyleSheet, View } from 'react-native';

import { useNotificationsSelector } from '@/community/NotificationsProvider';
import { TrackingEventType } from '@/services/analytics';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { CircleView } from '@/ui/CircleView';
import { Icon } from '@/ui/Icon';
import { getLocalImage } from '@/ui/localImages';
import { OverlappingImageCollection } from '@/ui/OverlappingImageCollection';
import { PremiumGradient } from '@/ui/PremiumGradient';
import { COLORS_V2, SPACING } from '@/ui/theme';

const { white, neptune } = COLORS_V2.primary;

/** The way into the chat, with the number of answers that wait there. */
export function CustomerSupportCard({ onPress }: { onPress: () => void }) {
  const unread = useNotificationsSelector((value) => value.intercomCount) ?? 0;
  const { chatButtonTitle, chatButtonPremiumSupport } = strings.supportScreen;
  return (
    <AppTouchable
      onPress={onPress}
      trackingEvent={{ name: 'Chat With Us Pressed', type: TrackingEventType.EVENT }}
      style={styles.card}
    >
      <PremiumGradient />
      <OverlappingImageCollection
        images={[getLocalImage('RAVIK_PROFILE'), getLocalImage('MIRTO_PROFILE')]}
        size="xLarge"
        borderOverride={white}
      />
      <View style={styles.texts}>
        <AppText type="titleSm" color={white}>
          {chatButtonTitle}
        </AppText>
        <AppText type="bodyXs" color={white}>
          {chatButtonPremiumSupport}
        </AppText>
      </View>
      {unread > 0 ? (
        <CircleView size={SPACING.s24} color={COLORS_V2.secondary.red}>
          <AppText type="labelBoldSm" color={white} maxFontSizeMultiplier={1}>
            {unread}
          </AppText>
        </CircleView>
      ) : (
        // Browsers would draw it under the gradient.
        <View>
          <Icon name="chevronRight" size={SPACING.s20} color={white} />
        </View>
      )}
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s12,
    padding: SPACING.s16,
    borderWidth: 2,
    borderRadius: SPACING.s16,
    borderColor: neptune,
    overflow: 'hidden',
  },
  texts: { flex: 1, gap: SPACING.s2 },
});
