import { Platform } from 'react-native';

import { COLORS_V2, makeStyles, SPACING } from '@/ui/theme';

const { primary, secondary } = COLORS_V2;

/** On a phone a field of several lines grows with its text by itself. */
const GROWS = Platform.select({ web: { fieldSizing: 'content' } as object });

export const useStyles = makeStyles((colors) => ({
  container: {
    borderWidth: 1,
    borderColor: colors.porcelain.border,
    backgroundColor: colors.white,
    borderRadius: SPACING.s8,
  },
  compactContainer: { borderRadius: SPACING.s12 },
  ghost: { borderWidth: 0, backgroundColor: primary.transparent },
  invalidContainer: { borderColor: primary.burntSienna },
  row: { flexDirection: 'row', alignItems: 'center' },
  column: { flex: 1 },
  title: { marginLeft: SPACING.s16, marginTop: SPACING.s16 },
  compactTitle: { marginTop: SPACING.s12 },
  field: {
    flex: 1,
    minWidth: 0,
    padding: SPACING.s16,
    color: colors.codBlack,
    // The border shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  severalLines: { ...GROWS },
  compactField: { paddingTop: SPACING.s4, paddingBottom: SPACING.s12 },
  invalidField: { color: secondary.red },
  aboveInlineButton: { paddingBottom: 0 },
  unit: { marginRight: SPACING.s16 },
  inlineButton: { alignSelf: 'flex-end', marginRight: SPACING.s16 },
  hint: { marginTop: SPACING.s2, marginHorizontal: SPACING.s16 },
}));
