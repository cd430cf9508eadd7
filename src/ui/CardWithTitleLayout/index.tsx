import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import type { TrackingEvent } from '@/services/analytics';
import { useHasRendered } from '@/services/hooks/useHasRendered';
import { activitiesHomeScreen } from '@/text/table/activitiesHomeScreen';
import { AppButton } from '@/ui/AppButton';
import { AppHeaderInfoButton } from '@/ui/AppHeaderInfoButton';
import { AppText } from '@/ui/AppText';
import { ANIMATION_DELAY, ANIMATION_DURATION } from '@/ui/motion';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';

interface CardWithTitleLayoutProps {
  headerText: string;
  /** A note below the card. */
  footerText?: string;
  showMoreText?: string;
  onPressShowMore?: () => void;
  /** Of the show-more button. */
  trackingEvent?: TrackingEvent;
  /** A help-centre article, opened by a button beside the title. */
  intercomArticleId?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

const fromTheRight = (animationDuration: number, animationDelay: number) =>
  ({
    animationName: { from: { opacity: 0, transform: [{ translateX: SPACING.s24 }] } },
    animationDuration,
    animationDelay,
    animationFillMode: 'backwards',
  }) as const;

const BLOCK_ENTRY = fromTheRight(ANIMATION_DURATION.dur200, ANIMATION_DELAY.dly50);
const BODY_ENTRY = fromTheRight(ANIMATION_DURATION.dur400, ANIMATION_DELAY.dly100);

/** A card under a title. It fills in a moment after its screen's first frame, which so stays light. */
export function CardWithTitleLayout({
  headerText,
  footerText,
  showMoreText,
  onPressShowMore,
  trackingEvent,
  intercomArticleId,
  style,
  testID,
  children,
}: CardWithTitleLayoutProps) {
  const styles = useStyles();
  const colors = useThemeColors();
  const hasRendered = useHasRendered();
  const moves = !useReducedMotion();

  return (
    <View style={style} testID={testID}>
      {hasRendered && (
        <Animated.View style={moves && BLOCK_ENTRY}>
          <View style={styles.header}>
            <View style={styles.title}>
              <AppText type="titleSm" role="heading" style={styles.titleText}>
                {headerText}
              </AppText>
              {!!intercomArticleId && (
                <AppHeaderInfoButton
                  intercomArticleId={intercomArticleId}
                  iconSize={SPACING.s16}
                  color={colors.newGrey}
                />
              )}
            </View>
            {!!(onPressShowMore || showMoreText) && (
              <AppButton
                type="text"
                size="small"
                textStyle={styles.showMore}
                onPress={onPressShowMore}
                trackingEvent={trackingEvent}
                testID={testID && `${testID}-show-more`}
              >
                {showMoreText || activitiesHomeScreen.showMore}
              </AppButton>
            )}
          </View>
          <Animated.View style={moves && BODY_ENTRY}>
            <SkiaShadow type="card" canvasRadius={SPACING.s12}>
              <View style={styles.body}>{children}</View>
            </SkiaShadow>
          </Animated.View>
          {!!footerText && (
            <AppText type="bodyXs" color={colors.shuttleGrey.text} style={styles.footer}>
              {footerText}
            </AppText>
          )}
        </Animated.View>
      )}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: SPACING.s8,
    marginBottom: SPACING.s8,
  },
  title: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  titleText: { flexShrink: 1 },
  showMore: { color: colors.shuttleGrey.text, paddingHorizontal: SPACING.s4 },
  body: { padding: SPACING.s8, borderRadius: SPACING.s12, backgroundColor: colors.white },
  footer: { marginHorizontal: SPACING.s8 },
}));
