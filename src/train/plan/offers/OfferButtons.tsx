import { StyleSheet, View } from 'react-native';

import type { TrackingEvent } from '@/services/analytics';
import { AppButton } from '@/ui/AppButton';
import { SPACING } from '@/ui/theme';

interface OfferButton {
  text: string;
  onPress: () => void;
  trackingEvent?: TrackingEvent;
}

interface OfferButtonsProps {
  /** Missing for an offer that can't be taken, because its time isn't known. */
  accept?: OfferButton;
  reject: OfferButton;
  isAccepting: boolean;
  isRejecting: boolean;
}

/** Takes an offer or turns it down; either waits for the other. */
export function OfferButtons({ accept, reject, isAccepting, isRejecting }: OfferButtonsProps) {
  return (
    <View style={styles.buttons}>
      {accept && (
        <AppButton
          loading={isAccepting}
          disabled={isRejecting && !isAccepting}
          onPress={accept.onPress}
          trackingEvent={accept.trackingEvent}
        >
          {accept.text}
        </AppButton>
      )}
      <AppButton
        type="text"
        loading={isRejecting}
        disabled={isAccepting && !isRejecting}
        onPress={reject.onPress}
        trackingEvent={reject.trackingEvent}
      >
        {reject.text}
      </AppButton>
    </View>
  );
}

const styles = StyleSheet.create({ buttons: { gap: SPACING.s8, padding: SPACING.s16 } });
