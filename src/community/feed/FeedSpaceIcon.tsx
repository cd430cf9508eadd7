import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CommunitySpaceType } from '@/api/enums';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';

import { SpaceIcon } from '../content/SpaceIcon';

export const FEED_ICON_ICON_SIZE = SPACING.s24;
const FEED_ICON_IMAGE_SIZE = SPACING.s44;
export const FEED_ICON_BUTTON_SIZE = FEED_ICON_IMAGE_SIZE + SPACING.s8;
/** Of the button with its name. */
export const FEED_ICON_HEIGHT = SPACING.s90;

type FeedSpaceIconProps = {
  onPress: () => void;
  borderColor?: string;
  backgroundColor?: string;
  textContent: string;
  isActive?: boolean;
} & (
  | { type: 'image'; image: { uri?: string | null }; spaceType?: CommunitySpaceType | null }
  | { type?: undefined; icon: ReactElement }
);

/** A square button above the feed that opens a space, with its name below. */
export function FeedSpaceIcon({
  onPress,
  borderColor,
  backgroundColor,
  textContent,
  isActive,
  ...content
}: FeedSpaceIconProps) {
  const { shuttleGrey } = useThemeColors();
  return (
    <View style={styles.column}>
      <AppTouchable aria-label={textContent} onPress={onPress} hitSlop={HIT_SLOP.s8} style={styles.area}>
        <View
          style={[styles.square, { backgroundColor }, !!borderColor && { borderColor, borderWidth: isActive ? 2 : 1 }]}
        >
          {content.type === 'image' ? (
            <SpaceIcon
              iconUri={content.image.uri}
              spaceName={textContent}
              spaceType={content.spaceType}
              width={FEED_ICON_BUTTON_SIZE}
              height={FEED_ICON_BUTTON_SIZE}
            />
          ) : (
            content.icon
          )}
        </View>
        <AppText
          type="labelSemiBoldXs"
          color={shuttleGrey.text}
          textAlign="center"
          numberOfLines={2}
          allowFontScaling={false}
          style={styles.name}
        >
          {textContent}
        </AppText>
      </AppTouchable>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { height: FEED_ICON_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  area: { paddingHorizontal: SPACING.s8, borderRadius: SPACING.s16 },
  square: {
    width: FEED_ICON_BUTTON_SIZE,
    height: FEED_ICON_BUTTON_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SPACING.s12,
    overflow: 'hidden',
  },
  name: { width: FEED_ICON_BUTTON_SIZE, height: SPACING.s28, marginTop: SPACING.s4 },
});
