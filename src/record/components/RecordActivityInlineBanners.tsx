import { type LayoutRectangle, StyleSheet, View } from 'react-native';

import { strings } from '@/text';
import { SPACING } from '@/ui/theme';

import type { LocationLoss } from '../location/lossWatch';
import { RecordBanner, RecordBannerType } from './RecordBanner';
import { recordActivityScreenTestIDs } from './testIDs';

interface RecordActivityInlineBannersProps {
  isPaused: boolean;
  isAutoPaused: boolean;
  isWaitingForStart: boolean;
  /** Why an outdoor run has none. */
  locationLoss?: LocationLoss | null;
  onPressLocation?: () => void;
  /** Without it each banner is taller, so that its top can lie under the header's rounded edge. */
  disableOverlap?: boolean;
  setInlineBannersLayout?: (layout: LayoutRectangle) => void;
}

const LOSS_TEXTS = {
  off: 'locationNotEnabled',
  refused: 'locationNotAllowed',
  rough: 'locationNotPrecise',
  weak: 'poorGpsBanner',
} as const;

/** The strips under the header that tell the state of the recording. */
export function RecordActivityInlineBanners({
  isPaused,
  isAutoPaused,
  isWaitingForStart,
  locationLoss,
  onPressLocation,
  disableOverlap,
  setInlineBannersLayout,
}: RecordActivityInlineBannersProps) {
  const texts = strings.recordActivity;
  const look = { animated: true, uppercase: true, style: !disableOverlap && styles.overlapped };
  return (
    <View onLayout={setInlineBannersLayout && (({ nativeEvent }) => setInlineBannersLayout(nativeEvent.layout))}>
      {isPaused && (
        <RecordBanner
          {...look}
          type={RecordBannerType.YELLOW}
          text={isAutoPaused ? texts.autoPaused : texts.paused}
          testID={recordActivityScreenTestIDs.pauseBanner}
        />
      )}
      {isWaitingForStart && <RecordBanner {...look} type={RecordBannerType.BLUE} text={texts.motionStart} />}
      {locationLoss && (
        <RecordBanner
          {...look}
          type={RecordBannerType.BLUE}
          text={texts[LOSS_TEXTS[locationLoss]]}
          onPress={onPressLocation}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ overlapped: { paddingTop: SPACING.s24, marginBottom: SPACING.s8 } });
