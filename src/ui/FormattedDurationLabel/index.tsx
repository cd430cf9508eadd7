import { View } from 'react-native';

import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { SPACING, useThemeColors } from '@/ui/theme';

/** Takes "45 min" or a range, "45 min-1 hr", which a narrow row may break after the dash. Lay it out in a row. */
export function FormattedDurationLabel({ duration }: { duration: string }) {
  const { codBlack } = useThemeColors();
  const [from, to] = duration.split('-');
  return (
    <>
      <View style={{ marginRight: SPACING.s8 }}>
        <Icon name="clock" color={codBlack} />
      </View>
      <AppText type="titleSm">{to === undefined ? from : `${from}-`}</AppText>
      {to !== undefined && <AppText type="titleSm">{to}</AppText>}
    </>
  );
}
