import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';

import { useRemoveRaceTimeOfferMutation } from '@/api';
import { clock } from '@/platform/clock';
import { OrderStatusScreen } from '@/running/order';
import { PB_ICON_MAP } from '@/running/personalBests/badges';
import { ESTIMATED_RACE_TIME_PB_MAP, PB_LABEL_MAP } from '@/running/personalBests/tables';
import { raceTimeText, useRaceTimeUpdate } from '@/running/plan/raceTimes/useRaceTimeUpdate';
import type { ROUTE_UPDATE_RACE_TIME, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { formatAppDateString, LocalisedDateStyle } from '@/text/dates';
import { AppHeaderButton } from '@/ui/AppHeaderButton';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { HintingScrollView } from '@/ui/HintingScrollView';
import { SPACING, useThemeColors } from '@/ui/theme';

import { OfferButtons } from './OfferButtons';
import { rejectOffer } from './rejectOffer';
import { useBottomEdge } from './useBottomEdge';

/** Offers to build the plan on a personal best that is faster than the plan expected. */
export function UpdateRaceTimeScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_UPDATE_RACE_TIME>) {
  const colors = useThemeColors();
  const bottomEdge = useBottomEdge();
  // A late answer must not close what the runner has opened since.
  const close = () => void (navigation.isFocused() && navigation.goBack());
  const { update, isUpdating, orderWait } = useRaceTimeUpdate(params, close);
  const [removeOffer, { loading: isRemoving }] = useRemoveRaceTimeOfferMutation();

  const { offer, orderId, previousTimeSecs } = params;
  const distance = ESTIMATED_RACE_TIME_PB_MAP[offer.key];
  const label = PB_LABEL_MAP[distance];
  const time = raceTimeText(offer.secs);
  const { fastest, title, body, buttons } = strings.updateRaceTime;

  const reject = () =>
    rejectOffer(
      orderId,
      (id) => {
        const removeRaceTimeUpdateOffer = { __typename: 'Order' as const, id, raceTimeUpdateOffer: null };
        return removeOffer({ optimisticResponse: { removeRaceTimeUpdateOffer } });
      },
      close,
    );

  return (
    <OrderStatusScreen {...orderWait}>
      <AppScreen edges={['top', ...bottomEdge]}>
        <View style={styles.top}>
          <AppHeaderButton type="close" onPress={close} />
        </View>
        <HintingScrollView bounces={false} contentContainerStyle={styles.content}>
          {PB_ICON_MAP(distance, 'xlarge')}
          <AppText type="bodyXs">{formatAppDateString(clock.now(), LocalisedDateStyle.DAY_MONTH_YEAR)}</AppText>
          <AppText type="titleLg">{fastest(label)}</AppText>
          <AppText type="titleXl" textAlign="center">
            {previousTimeSecs ? `${raceTimeText(previousTimeSecs)} -> ${time}` : time}
          </AppText>
          <AppText type="titleMd" role="heading" textAlign="center" style={styles.question}>
            {title}
          </AppText>
          <AppText type="bodyMd" color={colors.shuttleGrey.text} textAlign="center">
            {body(label)}
          </AppText>
        </HintingScrollView>
        <OfferButtons
          accept={(offer.secs ?? 0) > 0 ? { text: buttons.update, onPress: update } : undefined}
          reject={{ text: buttons.notNow, onPress: reject }}
          isAccepting={isUpdating || isRemoving}
          isRejecting={isUpdating || isRemoving}
        />
      </AppScreen>
    </OrderStatusScreen>
  );
}

const styles = StyleSheet.create({
  top: { position: 'absolute', zIndex: 1, top: SPACING.s8, right: SPACING.s12 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: SPACING.s8, padding: SPACING.s16 },
  question: { marginTop: SPACING.s16 },
});
