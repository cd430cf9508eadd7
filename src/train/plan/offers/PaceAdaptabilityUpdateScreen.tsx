import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { useRemovePaceAdaptabilityOfferMutation } from '@/api';
import { AdaptabilityStatus } from '@/api/enums';
import { supportChat } from '@/platform/supportChat';
import { OrderStatusScreen } from '@/running/order';
import { EstimatedTimeUpdateCard } from '@/running/plan/raceTimes/EstimatedTimeUpdateCard';
import { useRaceTimeUpdate, useTimeComparison } from '@/running/plan/raceTimes/useRaceTimeUpdate';
import { TrackingEventType } from '@/services/analytics';
import type { ROUTE_PACE_ADAPTABILITY_UPDATE, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { KELVO_AI_HELP_ARTICLE_ID } from '@/text/constants/articles';
import { AppButton } from '@/ui/AppButton';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { HintingScrollView } from '@/ui/HintingScrollView';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

import { KelvoAIIcon } from './KelvoAIIcon';
import { OfferButtons } from './OfferButtons';
import { rejectOffer } from './rejectOffer';
import { STATUS_LOOKS } from './statusLooks';
import { useBottomEdge } from './useBottomEdge';

/** Shows what the server's new paces would change, for the runner to take or to leave. */
export function PaceAdaptabilityUpdateScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_PACE_ADAPTABILITY_UPDATE>) {
  const colors = useThemeColors();
  const bottomEdge = useBottomEdge();
  // A late answer must not close what the runner has opened since.
  const close = () => void (navigation.isFocused() && navigation.goBack());
  const { update, isUpdating, orderWait } = useRaceTimeUpdate(params, close);
  const [removeOffer, { loading: isRemoving }] = useRemovePaceAdaptabilityOfferMutation();

  const { offer, orderId, previousTimeSecs = 0, trainingStatus, raceTerrain } = params;
  const secs = offer.secs ?? 0;
  const { title, body, updateWarning, whatIsChanging, buttons } = strings.paceAdaptability;
  const comparison = useTimeComparison(params, raceTerrain);

  const reject = () =>
    rejectOffer(
      orderId,
      (id) => {
        const removeAdaptabilityUpdateOffer = {
          __typename: 'Order' as const,
          id,
          adaptabilityStatus: AdaptabilityStatus.Determining,
          adaptabilityUpdateOffer: null,
        };
        return removeOffer({ optimisticResponse: { removeAdaptabilityUpdateOffer } });
      },
      close,
    );
  const answered = (name: string) => ({
    name: `Adaptability Update Offer ${name}`,
    type: TrackingEventType.EVENT_INTERCOM,
    properties: { actuatedShift: secs, trainingStatus },
  });

  return (
    <OrderStatusScreen {...orderWait}>
      <AppScreen edges={bottomEdge}>
        <LinearGradient
          colors={[hexWithOpacity(COLORS_V2.secondary.fiveKMuted, 0.6), hexWithOpacity(colors.background, 0)]}
          style={styles.band}
        />
        <SafeAreaView edges={['top']} style={styles.fill}>
          <HintingScrollView bounces={false} contentContainerStyle={styles.content}>
            <KelvoAIIcon width={75} height={SPACING.s20} />
            <AppText type="titleLg" role="heading" textAlign="center">
              {title[trainingStatus]}
            </AppText>
            <AppText type="bodyMd" textAlign="center">
              {body[trainingStatus]}
            </AppText>
            <View style={styles.times}>
              <EstimatedTimeUpdateCard {...comparison} positiveChange={!!STATUS_LOOKS[trainingStatus]?.isPositive} />
            </View>
            <AppText type="bodyXs" color={colors.shuttleGrey.text} textAlign="center">
              {updateWarning}
            </AppText>
            <AppButton
              type="text"
              size="small"
              iconLeft={<Icon name="info" size={SPACING.s16} />}
              iconFill={colors.burntSienna}
              textStyle={{ color: colors.burntSienna }}
              onPress={() => void supportChat.openArticle(KELVO_AI_HELP_ARTICLE_ID)}
              trackingEvent={{
                name: 'What’s Changing Pressed',
                type: TrackingEventType.EVENT,
                properties: { trainingStatus },
              }}
            >
              {whatIsChanging}
            </AppButton>
          </HintingScrollView>
        </SafeAreaView>
        <OfferButtons
          accept={
            secs > 0 && previousTimeSecs > 0
              ? { text: buttons.update, onPress: update, trackingEvent: answered('Accepted') }
              : undefined
          }
          reject={{ text: buttons.notNow, onPress: reject, trackingEvent: answered('Rejected') }}
          isAccepting={isUpdating}
          isRejecting={isRemoving}
        />
      </AppScreen>
    </OrderStatusScreen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  band: { position: 'absolute', top: 0, left: '-10%', width: '120%', height: 166 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: SPACING.s16, padding: SPACING.s16 },
  // The card brings eight more points for its shadow.
  times: { alignSelf: 'stretch', marginHorizontal: -SPACING.s8 },
});
