/*
 * Shows the code over a faded picture, with two ways out: the close button leaves the whole group
 * of sharing screens through the parent navigator, and a tap below the picture goes back one
 * screen.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import type { ROUTE_PLAN_EDIT_SHARE_PLAN_QR, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppImage } from '@/ui/AppImage';
import { AppQRCode } from '@/ui/AppQRCode';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

import { CloseButton } from './CloseButton';
import { sharePlanTestIDs } from './testIDs';

/** The plan's link, large enough for a friend's camera. */
export function SharePlanQR({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_PLAN_EDIT_SHARE_PLAN_QR>) {
  const colors = useThemeColors();
  const { shareLink, headerImg } = params;
  // The order of the elements matters: the code comes last and so is drawn over both the picture
  // and the touchable. The gradient runs from a transparent background colour to the full one, so
  // the picture melts into the screen.
  return (
    <AppScreen testID={sharePlanTestIDs.qrScreen} edges={['bottom']}>
      <CloseButton onPress={() => navigation.getParent()?.goBack()} />
      <View style={styles.top}>
        {!!headerImg && <AppImage source={headerImg} style={StyleSheet.absoluteFill} />}
        <LinearGradient colors={[hexWithOpacity(colors.background, 0), colors.background]} style={styles.fade} />
      </View>
      <AppTouchable testID={sharePlanTestIDs.tapToReturn} onPress={() => navigation.goBack()} style={styles.rest}>
        <AppText type="bodyMd" color={colors.shuttleGrey.text} textAlign="center">
          {strings.shareYourPlanScreen.returnTapMessage}
        </AppText>
      </AppTouchable>
      <View style={styles.code}>
        <AppQRCode url={shareLink} size={280} />
      </View>
    </AppScreen>
  );
}

/**
 * The fade covers the lower 352 of the picture's 440, leaving the top 88 clear. The code, 280 in
 * size, reaches below the picture onto the touchable, and pointerEvents 'none' lets taps on it
 * through.
 */
const styles = StyleSheet.create({
  top: { height: 440 },
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 352 },
  // Less the room of its shadow.
  code: { position: 'absolute', top: 198 - SPACING.s8, left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' },
  rest: { flex: 1, justifyContent: 'center', padding: SPACING.s16, paddingTop: SPACING.s48 },
});
