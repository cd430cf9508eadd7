/** Sizes in points; a text grows with the phone's text size, at most by the last factor. */
const row = (
  fontFamily: string,
  fontSize: number,
  fontWeight: FontWeight,
  lineHeight: number,
  letterSpacing: number,
  maxFontSizeMultiplier: number,
  fontStyle?: 'italic',
) => ({
  fontFamily,
  fontSize,
  fontWeight,
  lineHeight,
  letterSpacing,
  maxFontSizeMultiplier,
  ...(fontStyle && { fontStyle }),
});

export const FONT_WEIGHTS = {
  thin: '100',
  ultraLight: '200',
  light: '300',
  regular: '400',
  medium: '500',
  semiBold: '600',
  bold: '700',
  extraBold: '800',
  heavy: '900',
} as const;
type FontWeight = (typeof FONT_WEIGHTS)[keyof typeof FONT_WEIGHTS];

/** For a text and the room kept for it, which must grow together. */
export const MAX_FONT_SIZE_MULTIPLIERS = { headerProgressText: 1.2 } as const;

export const TEXT_TYPES = {
  title4xl: row('Manrope-Bold', 80, '700', 98, -1, 1.2),
  title3xl: row('Manrope-Bold', 60, '700', 72, -1, 1.2),
  titleXxl: row('Manrope-Bold', 36, '700', 48, -0.1, 1.2),
  titleXl: row('Manrope-Bold', 32, '700', 42, -0.1, 1.2),
  titleLg: row('Manrope-Bold', 24, '700', 32, -0.1, 1.2),
  titleMd: row('Manrope-Bold', 20, '700', 28, -0.1, 1.2),
  titleSm: row('Manrope-Bold', 16, '700', 24, -0.1, 1.7),
  titleXs: row('Manrope-Bold', 14, '700', 20, -0.1, 2),
  titleXxs: row('Manrope-Bold', 12, '700', 18, -0.1, 2),
  bodyXxl: row('Inter-Regular', 32, '400', 44, -0.1, 1),
  bodyXl: row('Inter-Regular', 20, '400', 28, -0.1, 1.2),
  bodyLg: row('Inter-Regular', 18, '400', 24, -0.1, 1.3),
  bodyMd: row('Inter-Regular', 16, '400', 24, -0.1, 1.8),
  bodyMdBold: row('Inter-Bold', 16, '700', 24, -0.1, 1.8),
  bodySm: row('Inter-Regular', 14, '400', 20, -0.1, 2),
  bodyXs: row('Inter-Regular', 12, '400', 14, -0.1, 2),
  bodyXsBold: row('Inter-Bold', 12, '700', 14, -0.1, 2),
  buttonLg: row('Inter-SemiBold', 24, '600', 32, -0.1, 1.2),
  buttonMd: row('Inter-SemiBold', 18, '600', 24, -0.1, 1.2),
  buttonSm: row('Inter-SemiBold', 16, '600', 24, -0.1, 1.2),
  buttonXs: row('Inter-Bold', 12, '700', 14.5, -0.1, 1.2),
  labelLg: row('Manrope-SemiBold', 12, '600', 16, -0.1, 1.8),
  labelBoldSm: row('Manrope-ExtraBold', 11, '800', 16, -0.1, 1.8),
  labelSemiBoldSm: row('Manrope-SemiBold', 11, '600', 16, -0.1, 1.8),
  labelSm: row('Manrope-Medium', 11, '500', 16, -0.1, 1.8),
  labelXs: row('Manrope-Medium', 10, '500', 14, -0.1, 2),
  labelSemiBoldXs: row('Manrope-SemiBold', 10, '500', 14, -0.1, 2),
  labelXxs: row('Manrope-SemiBold', 8, '600', 11, -0.1, 2),
  labelXxsBold: row('Inter-Bold', 8, '800', 10, -0.1, 2),
  labelXxxsXBold: row('Inter-Bold', 4, '800', 6, -0.1, 2),
  unitLg: row('Manrope-Bold', 72, '700', 104, -1, 1.2),
  bodyMdBoldItalic: row('Inter-BoldItalic', 20, '700', 28, -0.1, 1.2, 'italic'),
  bodySmBoldItalic: row('Inter-BoldItalic', 14, '700', 17, -0.1, 1.2, 'italic'),
  bodySmBold: row('Inter-SemiBold', 14, '600', 20, -0.1, 1.2),
};

export type TextType = keyof typeof TEXT_TYPES;
