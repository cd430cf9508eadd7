/*
 * Draws a QR code centred in a square, shadowed box and lays a logo over its middle. Code and logo
 * are sized as shares of the box, so they scale together.
 */
import { StyleSheet, View } from 'react-native';

import { QRCode } from '@/platform/documents';
import { spoken } from '@/text/spoken';
import { AppImage } from '@/ui/AppImage';
import { AppLocalImage, getLocalImage } from '@/ui/localImages';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { COLORS_V2, SPACING } from '@/ui/theme';

interface AppQRCodeProps {
  /** Without one the box stays empty. */
  url: string;
  /** Side of the box. */
  size: number;
  backgroundColor?: string;
}

/**
 * For a box of 200 the code is 170 wide, which leaves a margin of 15 on each side.
 */
const CODE_SHARE = 0.85;
/**
 * For a box of 200 the logo is 44 wide and hides about 7% of the code's area. A larger share hides
 * more of what a camera has to read.
 */
const LOGO_SHARE = 0.22;
const { white } = COLORS_V2.primary;

/** A link for another phone's camera, with the app's logo in the middle. */
export function AppQRCode({ url, size, backgroundColor = white }: AppQRCodeProps) {
  // Code and logo appear together: while there is no logo image, the code isn't drawn either.
  const logo = getLocalImage(AppLocalImage.QR_CODE_LOGO);
  const logoSide = LOGO_SHARE * size;
  return (
    <SkiaShadow type="card" canvasRadius={SPACING.s16}>
      <View role="img" aria-label={spoken.qrCode} style={[styles.box, { width: size, height: size, backgroundColor }]}>
        {!!url && !!logo && (
          <>
            <QRCode text={url} size={CODE_SHARE * size} backgroundColor={backgroundColor} />
            <AppImage source={logo} style={[styles.logo, { width: logoSide, height: logoSide, backgroundColor }]} />
          </>
        )}
      </View>
    </SkiaShadow>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', borderRadius: SPACING.s12 },
  logo: { position: 'absolute' },
});
