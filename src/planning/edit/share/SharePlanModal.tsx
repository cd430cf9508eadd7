/*
 * Shows the plan's picture with two ways to pass on its link: the system's share sheet and a QR
 * code. The link and the picture are worked out once from the route's parameters, and both are
 * handed to the larger QR screen, which therefore works out neither again. An empty link means
 * that there is nothing to share, and the share button then shows an error instead of opening the
 * sheet.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';

import { sharing } from '@/platform/sharing';
import { PlanIcon } from '@/running/plan/look/PlanIcon';
import { logger } from '@/services/logger';
import { navigateTo, navigationGoBackDeepLink } from '@/services/navigation';
import { type ROUTE_PLAN_EDIT_SHARE_PLAN, ROUTE_PLAN_EDIT_SHARE_PLAN_QR, type RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppQRCode } from '@/ui/AppQRCode';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { HintingScrollView } from '@/ui/HintingScrollView';
import { Icon } from '@/ui/Icon';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';
import { PICTURE_HEIGHT, TrainPlanHeaderCard } from '@/ui/TrainPlanHeaderCard';

import { getHeaderImage } from '../getHeaderImage';
import { CloseButton } from './CloseButton';
import { sharePlanLink } from './sharePlanLink';
import { sharePlanTestIDs } from './testIDs';

/** Invites a friend to the runner's plan, by a link or by its QR code. */
export function SharePlanModal({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_PLAN_EDIT_SHARE_PLAN>) {
  const colors = useThemeColors();
  // The header card expects a scroll position, but this value is never written to, so the card
  // keeps the look it has at the top even where the content scrolls.
  const unscrolled = useSharedValue(0);
  const { plan, race } = params;
  // An affiliate code wins over the order's id; with neither, this is an empty string.
  const shareLink = sharePlanLink(params);
  const headerImg = getHeaderImage(plan, race);
  const texts = strings.shareYourPlanScreen;

  const share = () => {
    if (!shareLink) {
      // An earlier message is taken down first, so that a repeated press shows the error anew.
      Toast.hide();
      return Toast.show({ type: 'error', text1: texts.error });
    }
    // A rejected share is only logged and the screen stays as it is. Without the catch it would
    // become an unhandled rejection, as nothing awaits this promise.
    sharing
      .shareLink({ url: shareLink, message: texts.shareMessage })
      .catch((error: unknown) => logger.info('Error sharing plan link: ', error));
  };

  // The close button stands outside the scroll view, so it keeps its corner when large texts make
  // the content move. The plan and the race may both be absent, hence the optional reads for the
  // badge.
  return (
    <AppScreen testID={sharePlanTestIDs.screen} edges={['bottom']}>
      <CloseButton onPress={() => navigationGoBackDeepLink(navigation)} />
      {/* It moves only where large texts leave no room. */}
      <HintingScrollView bounces={false}>
        <TrainPlanHeaderCard
          scrollY={unscrolled}
          fadeEnd={PICTURE_HEIGHT}
          planImage={headerImg}
          planIcon={
            <PlanIcon
              size="small"
              iconText={plan?.iconText}
              color={plan?.color}
              raceImage={race?.image}
              raceImageUrl={race?.imageUrl}
            />
          }
          title={texts.title}
          titleAlign="center"
        />
        <View style={styles.content}>
          <AppText type="bodyMd" textAlign="center">
            {texts.subtitle}
          </AppText>
          <AppButton testID={sharePlanTestIDs.shareButton} iconLeft={<Icon name="share" />} onPress={share}>
            {texts.shareBtn}
          </AppButton>
          <ScrollSeparator />
          <View style={styles.scan}>
            <View style={styles.scanTexts}>
              <AppText type="titleMd" role="heading">
                {texts.scanHeader}
              </AppText>
              <AppText type="bodySm" color={colors.shuttleGrey.text}>
                {texts.scanBody}
              </AppText>
            </View>
            <AppTouchable
              testID={sharePlanTestIDs.qrButton}
              aria-label={texts.scanHeader}
              onPress={() => navigateTo(navigation, ROUTE_PLAN_EDIT_SHARE_PLAN_QR, { shareLink, headerImg })}
            >
              <AppQRCode url={shareLink} size={100} />
            </AppTouchable>
          </View>
        </View>
      </HintingScrollView>
    </AppScreen>
  );
}

/**
 * The texts take the width that the small code leaves in the row, so long ones wrap instead of
 * pushing it off the edge.
 */
const styles = StyleSheet.create({
  content: { gap: SPACING.s16, paddingHorizontal: SPACING.s16 },
  scan: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s16 },
  scanTexts: { flex: 1, gap: SPACING.s4 },
});
