import { Children, type ReactNode } from 'react';
import { Platform, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { TrackingEvent } from '@/services/analytics';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppText } from '@/ui/AppText';
import { Icon } from '@/ui/Icon';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING, useThemeColors } from '@/ui/theme';

interface SectionWithTitleLayoutProps {
  headerText: string;
  /** Takes the button's place. */
  headerRightContent?: ReactNode;
  /** Without it there is no button. */
  onPressShowMore?: () => void;
  showMoreText?: string;
  iconRight?: 'chevron' | 'arrow';
  expanded?: boolean;
  trackingEvent?: TrackingEvent;
  titlePaddingBottom?: number;
  style?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

/** The frame of every section of the page: a title with something on its right, over the content. */
export function SectionWithTitleLayout({
  headerText,
  headerRightContent,
  onPressShowMore,
  showMoreText,
  iconRight = 'chevron',
  expanded,
  trackingEvent,
  titlePaddingBottom = SPACING.s8,
  style,
  headerStyle,
  testID,
  children,
}: SectionWithTitleLayoutProps) {
  const { burntSienna } = useThemeColors();
  const icon = iconRight === 'arrow' ? 'arrowRight' : expanded ? 'chevronUp' : 'chevronDown';
  return (
    <View testID={testID} style={style}>
      <View style={[styles.header, { marginBottom: titlePaddingBottom }, headerStyle]}>
        <AppText type="titleSm" role="heading" style={styles.title}>
          {headerText}
        </AppText>
        {headerRightContent ||
          (onPressShowMore && (
            <AppButton
              type="text"
              size="small"
              iconRight={<Icon name={icon} size={14} />}
              iconFill={burntSienna}
              textStyle={{ color: burntSienna, textTransform: 'uppercase' }}
              onPress={onPressShowMore}
              trackingEvent={trackingEvent}
              testID={testID && `${testID}-show-more`}
            >
              {showMoreText ?? strings.activitiesHomeScreen.showMore}
            </AppButton>
          ))}
      </View>
      {children}
    </View>
  );
}

export const TodayDivider = () => <ScrollSeparator style={styles.divider} />;

interface SnappingRowProps {
  /** From one card to the next. */
  interval: number;
  /** At both ends. */
  inset: number;
  /** For a screen reader, and for the keyboard to scroll it. */
  label: string;
  children: ReactNode;
}

/** Cards that scroll sideways and come to rest on one of them. */
export function SnappingRow({ interval, inset, label, children }: SnappingRowProps) {
  return (
    <ScrollView
      horizontal
      role="group"
      aria-label={label}
      tabIndex={0}
      showsHorizontalScrollIndicator={false}
      snapToInterval={interval}
      decelerationRate="fast"
      style={inBrowsers({ scrollSnapType: 'x mandatory', scrollPaddingLeft: inset })}
      contentContainerStyle={{ paddingHorizontal: inset }}
    >
      {Children.toArray(children).map((card, index) => (
        <View key={index} style={inBrowsers({ scrollSnapAlign: 'start' })}>
          {card}
        </View>
      ))}
    </ScrollView>
  );
}

/** They know no interval, and snap by styles that phones don't have. */
const inBrowsers = (style: object): ViewStyle | undefined => Platform.select({ web: style });

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACING.s8,
    minHeight: SPACING.s32,
    paddingHorizontal: SPACING.s16,
  },
  title: { flexShrink: 1 },
  divider: { marginHorizontal: SPACING.s16, marginVertical: SPACING.s24 },
});
