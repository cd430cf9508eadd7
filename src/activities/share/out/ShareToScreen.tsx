import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { photos } from '@/platform/photos';
import { useAnalytics } from '@/services/analytics';
import { openLink } from '@/services/links';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import { appRequestSaveToDevicePermissions } from '@/services/permissions';
import {
  findRecord,
  ROUTE_ACTIVITY_SUMMARY,
  ROUTE_COMMUNITY_CREATE_POST,
  type ROUTE_SHARE_TO_SCREEN,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';
import { AppButton } from '@/ui/AppButton';
import { AppErrorScreen } from '@/ui/AppErrorScreen';
import { AppHeader } from '@/ui/AppHeader';
import { AppImage } from '@/ui/AppImage';
import { AppScreen } from '@/ui/AppScreen';
import { Icon } from '@/ui/Icon';
import { LoadingDots } from '@/ui/LoadingDots';
import { SPACING, useThemeColors } from '@/ui/theme';
import { Toast, type ToastType } from '@/ui/Toast';

import { useOwnFiles } from '../useOwnFiles';
import {
  AVAILABLE_CARD_DIMENSIONS,
  type CardDimensions,
  DEFAULT_CARD_DIMENSIONS,
  type ShareToRouteParams,
} from '../vocabulary';
import { CaptureStage } from './CaptureStage';
import { SHARE_WAYS, shareCard, type ShareMethod } from './shareCard';
import { ShareWorkoutCardDimensionsTouchables } from './ShareWorkoutCardDimensionsTouchables';
import { ShareWorkoutShareButtons } from './ShareWorkoutShareButtons';
import { useCardCapture } from './useCardCapture';

export const shareToScreenTestIDs = {
  doneButton: 'done-button',
  saveToDevice: 'save-to-device',
  shareToCommunity: 'share-to-community',
  confirmModal: 'confirm-save-to-device-modal',
  loadingDots: 'loading-dots',
  image: 'share-image',
};

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_SHARE_TO_SCREEN>;

const texts = strings.shareToScreen;
const TOAST_MS = 3000;

function showToast(type: ToastType, text1: string) {
  Toast.hide();
  Toast.show({ type, text1, visibilityTime: TOAST_MS });
}

/** Where the finished card goes: the phone's photos, other apps, the community. */
export function ShareToScreen({ navigation, route: { params } }: Props) {
  const [share] = useState(() => findRecord(params.shareKey));
  if (!share) return <AppErrorScreen onPressRefresh={() => navigation.goBack()} />;
  return <ShareOut share={share} navigation={navigation} />;
}

function ShareOut({ share, navigation }: { share: ShareToRouteParams } & Pick<Props, 'navigation'>) {
  const { background, white } = useThemeColors();
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const { track } = useAnalytics();
  const files = useOwnFiles();
  const capture = useCardCapture(share, files.keep);
  const [cardDimensions, setCardDimensions] = useState(DEFAULT_CARD_DIMENSIONS);
  const [isBusy, setIsBusy] = useState(false);
  // The runner may choose another while one is being saved.
  const [savedDimensions, setSavedDimensions] = useState<CardDimensions>();
  const [wasSaved, setWasSaved] = useState(false);
  const [isBlocked, setIsBlocked] = useState(false);
  const [isConfirming, setIsConfirming] = useState(false);

  const isCapturing = capture.phase !== 'ready';
  const place = AVAILABLE_CARD_DIMENSIONS.findIndex((dimensions) => dimensions === cardDimensions);
  const image = isCapturing ? undefined : capture.cardImages[place];

  const leave = () => {
    const { activityId } = share.shareData;
    if (activityId) navigateTo(navigation, ROUTE_ACTIVITY_SUMMARY, { activityId }, { merge: true });
    else navigation.goBack();
  };

  async function save(path: string): Promise<boolean> {
    if (!(await appRequestSaveToDevicePermissions(() => setIsBlocked(true)))) return false;
    try {
      await photos.save(path);
    } catch (error) {
      logger.info('Failed to save image to device', error);
      showToast('error', texts.saveImageErrorToast);
      return false;
    }
    showToast('success', texts.saveImageSuccessToast);
    return true;
  }

  async function onPressSaveToDevice(): Promise<boolean> {
    if (!image) return false;
    setIsBusy(true);
    const isSaved = await save(image);
    setIsBusy(false);
    if (isSaved) {
      setSavedDimensions(cardDimensions);
      setWasSaved(true);
    }
    return isSaved;
  }

  const onPressShareSocial = (method: ShareMethod) => () => {
    if (!image) return;
    const { log, shareLocation } = SHARE_WAYS[method];
    setIsBusy(true);
    files.handOver(image);
    shareCard(image, method)
      .then(
        (isShared) => {
          if (!isShared) return;
          logger.info(log);
          track('User shared run', { shareLocation });
        },
        (error: unknown) => logger.info('The run was not shared', error),
      )
      .finally(() => setIsBusy(false));
  };

  const onPressShareToCommunity = () => {
    if (!image) return;
    files.handOver(image);
    navigateTo(navigation, ROUTE_COMMUNITY_CREATE_POST, { shareImage: { tempFileRef: image } });
  };

  const [across, down] = cardDimensions;

  return (
    <AppScreen>
      <CaptureStage {...share} capture={capture} />
      <View style={[styles.fill, { backgroundColor: background }]}>
        <AppHeader
          headerLeft="back"
          headerTitle={strings.shareWorkoutScreen.shareWorkoutTitle}
          customHeaderRight={
            <AppButton
              type="text"
              size="small"
              testID={shareToScreenTestIDs.doneButton}
              disabled={isCapturing}
              trackingEvent={{ name: 'Share Workout Next Pressed' }}
              onPress={() => (wasSaved ? leave() : setIsConfirming(true))}
            >
              {strings.common.done}
            </AppButton>
          }
        />
        <ScrollView scrollEnabled={!isCapturing} contentContainerStyle={{ paddingBottom: bottom + SPACING.s16 }}>
          <View style={[styles.preview, { width, height: width }]}>
            {isCapturing && <LoadingDots testID={shareToScreenTestIDs.loadingDots} />}
            {image && (
              <AppImage
                testID={shareToScreenTestIDs.image}
                alt={strings.shareWorkoutScreen.shareWorkoutTitle}
                source={{ uri: image }}
                contentFit="contain"
                style={{ height: width, width: Math.min(width, (width * across) / down) }}
              />
            )}
            {!isCapturing && !image && <AppErrorScreen title={strings.common.error} onPressRefresh={capture.retry} />}
          </View>
          <ShareWorkoutCardDimensionsTouchables
            cardDimensions={cardDimensions}
            onPressDimensionsTouchable={(dimensions) => {
              setCardDimensions(dimensions);
              setSavedDimensions(undefined);
            }}
          />
          <AppButton
            testID={shareToScreenTestIDs.saveToDevice}
            iconLeft={<Icon name="download" color={white} />}
            loading={isBusy}
            disabled={!image || savedDimensions === cardDimensions}
            onPress={() => void onPressSaveToDevice()}
            containerStyle={styles.save}
          >
            {texts.saveToDevice}
          </AppButton>
          <ShareWorkoutShareButtons
            onPressShareSocial={onPressShareSocial}
            onPressShareToCommunity={onPressShareToCommunity}
            onPressSendToKelvo={() => void openLink(strings.accountOverview.links.submitRun)}
            disabled={isCapturing}
          />
        </ScrollView>
      </View>
      <AppAlertModalV2
        isOpen={isBlocked}
        onClose={() => setIsBlocked(false)}
        type={AppAlertType.INFO}
        showIcon
        title={texts.permissionsBlockedTitle}
        message={texts.galleryPermissionsBlockedMessage()}
      />
      <AppAlertModalV2
        testID={shareToScreenTestIDs.confirmModal}
        isOpen={isConfirming}
        onClose={() => setIsConfirming(false)}
        type={AppAlertType.INFO}
        showIcon
        title={texts.confirmationModalTitle}
        message={texts.confirmationModalMessage}
        confirmBtn={{
          text: texts.saveToDevice,
          loading: isBusy,
          onPress: () => onPressSaveToDevice().finally(() => setIsConfirming(false)),
          next: leave,
        }}
        secondaryBtn={{ text: texts.continueWithoutSaving, next: leave }}
      />
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  preview: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  save: { margin: SPACING.s16 },
});
