import { type LayoutRectangle, StyleSheet, View } from 'react-native';

import { strings } from '@/text';
import { SPACING } from '@/ui/theme';

import { RecordBanner, RecordBannerType } from './RecordBanner';
import { recordActivityScreenTestIDs } from './testIDs';

interface RecordActivityInlineBannersProps {
  isPaused: boolean;
  isAutoPaused: boolean;
  isWaitingForStart: boolean;
  isGpsEnabled: boolean;
  /** Without it each banner is taller, so that its top can lie under the header's rounded edge. */
  disableOverlap?: boolean;
  setInlineBannersLayout?: (layout: LayoutRectangle) => void;
}

/** The strips under the header that tell the state of the recording. */
export function RecordActivityInlineBanners({
  isPaused,
  isAutoPaused,
  isWaitingForStart,
  isGpsEnabled,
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
      {!isGpsEnabled && <RecordBanner {...look} type={RecordBannerType.BLUE} text={texts.locationNotEnabled} />}
    </View>
  );
}

const styles = StyleSheet.create({ overlapped: { paddingTop: SPACING.s24, marginBottom: SPACING.s8 } });
