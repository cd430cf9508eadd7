import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { spoken } from '@/text/spoken';
import { AppIconButton } from '@/ui/AppIconButton';
import { AppText } from '@/ui/AppText';
import { CircleView } from '@/ui/CircleView';
import { Icon, type IconName } from '@/ui/Icon';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING, useThemeColors } from '@/ui/theme';

interface SectionProps {
  title: string;
  icon: IconName;
  /** Has no line above it. */
  isFirst?: boolean;
  deleteButton?: { onPress: () => void; eventName: string; testID?: string };
  headerTestID?: string;
  children: ReactNode;
}

const ICON_SIZE = 24;
const INNER_ICON_SIZE = 18;

/** One kind of workout on the plan's settings page, under a heading with its badge. */
export function Section({ title, icon, isFirst, deleteButton, headerTestID, children }: SectionProps) {
  const colors = useThemeColors();
  return (
    <View style={styles.section}>
      {!isFirst && <ScrollSeparator />}
      <View testID={headerTestID} style={styles.header}>
        <CircleView size={ICON_SIZE} color={colors.codBlack}>
          <Icon name={icon} size={INNER_ICON_SIZE} color={colors.white} />
        </CircleView>
        <AppText type="titleSm" role="heading" style={styles.title}>
          {title}
        </AppText>
        {deleteButton && (
          <AppIconButton
            type="transparent"
            size="small"
            accessibilityLabel={spoken.deleteNamed(title)}
            icon={<Icon name="delete" color={colors.shuttleGrey.text} />}
            iconSize={ICON_SIZE}
            onPress={deleteButton.onPress}
            trackingEvent={{ name: deleteButton.eventName }}
            testID={deleteButton.testID}
          />
        )}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: SPACING.s24 },
  header: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s8 },
  title: { flex: 1 },
});
