import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Coach } from '@/api/enums';
import { supportChat } from '@/platform/supportChat';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppImage } from '@/ui/AppImage';
import { AppText, FONT_WEIGHTS } from '@/ui/AppText';
import { AppTouchable, type AppTouchableProps } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { SPACING, useThemeColors } from '@/ui/theme';

import { getCoachInfo } from '../directory';
import { ChatBubbleSkeleton } from './ChatBubbleSkeleton';
import { CommentText } from './CommentText';
import { useIsLongerThan } from './useIsLongerThan';

interface ChatBubbleProps {
  /** Until there is one, a placeholder stands in the bubble's place. */
  text?: string | null;
  /** The head coach unless given. */
  coach?: Coach | null;
  /** Cuts a text longer than `previewLines` until the bubble is pressed. */
  preview?: boolean;
  previewLines?: number;
  /** Starts with the whole text. */
  overrideShowFull?: boolean;
  /** Makes links of addresses and HTML links in the text. */
  parseText?: boolean;
  hideImage?: boolean;
  hideBubbleTitle?: boolean;
  /** Id of a help-centre article, offered under the whole text. */
  weeklyArticle?: string | null;
  customBackgroundColor?: string;
  customTextColor?: string;
  /** A press leads to the coach's own page instead. */
  onPressMeetCoach?: () => void;
}

/** A coach's words, as a chat message. */
export function ChatBubble({ hideImage, ...bubble }: ChatBubbleProps) {
  const { image } = getCoachInfo(bubble.coach);
  return (
    <View style={styles.row}>
      {!hideImage && (
        <SkiaShadow type="chatBubble" canvasRadius={SPACING.s16}>
          <View style={styles.photo}>{image && <AppImage source={image} style={styles.photo} />}</View>
        </SkiaShadow>
      )}
      <View style={styles.bubbleColumn}>
        {bubble.text ? <Bubble {...bubble} text={bubble.text} /> : <ChatBubbleSkeleton />}
      </View>
    </View>
  );
}

function Bubble({
  text,
  coach,
  preview = false,
  previewLines = 1,
  overrideShowFull = false,
  parseText = false,
  hideBubbleTitle,
  weeklyArticle,
  customBackgroundColor,
  customTextColor,
  onPressMeetCoach,
}: Omit<ChatBubbleProps, 'text' | 'hideImage'> & { text: string }) {
  const colors = useThemeColors();
  const [isExpanded, setIsExpanded] = useState(overrideShowFull);
  const textColor = customTextColor ?? colors.codBlack;
  const titleColor = onPressMeetCoach ? colors.burntSienna : textColor;
  const [words, isLong] = useIsLongerThan(preview ? previewLines : undefined, text);
  const canExpand = preview && isLong;
  const isCut = canExpand && !isExpanded;
  const offersArticle = isExpanded || (preview && !isLong);

  return (
    <SkiaShadow type="chatBubble" canvasRadius={SPACING.s12}>
      <View style={[styles.bubble, { backgroundColor: customBackgroundColor ?? colors.chatBubbleBackground }]}>
        <Message
          // Links inside have to be reached one by one.
          accessible={!parseText}
          aria-expanded={onPressMeetCoach ? undefined : isExpanded}
          onPress={onPressMeetCoach ?? (canExpand ? () => setIsExpanded(!isExpanded) : undefined)}
          trackingEvent={{ name: 'Show Full Chat Bubble Pressed', properties: { coach: coach ?? Coach.Zuvo } }}
        >
          {!hideBubbleTitle && (
            <View style={styles.title}>
              <AppText type="bodySm" color={titleColor} style={styles.titleText}>
                {strings.common.chatBubbleTitle(getCoachInfo(coach).shortName)}
              </AppText>
              {onPressMeetCoach && <Icon name="chevronRight" size={SPACING.s16} color={titleColor} />}
            </View>
          )}
          <View ref={words} style={styles.words}>
            <CommentText
              type="bodySm"
              hasLinks={parseText}
              color={textColor}
              numberOfLines={isCut ? previewLines : undefined}
              style={styles.text}
            >
              {`"${text}"`}
            </CommentText>
            {isCut && previewLines === 1 && (
              <AppText type="bodySm" color={colors.shuttleGrey.text} textTransform="lowercase" style={styles.seeMore}>
                {strings.common.seeMore}
              </AppText>
            )}
          </View>
        </Message>
        {weeklyArticle && offersArticle && (
          <AppButton
            type="text"
            size="small"
            iconLeft={<Icon name="book" size={SPACING.s20} />}
            iconFill={textColor}
            textStyle={{ color: textColor }}
            onPress={() => supportChat.openArticle(weeklyArticle)}
            trackingEvent={{ name: 'View Weekly Article Pressed' }}
            containerStyle={styles.article}
          >
            {strings.trainWeekDetailScreen.viewArticle}
          </AppButton>
        )}
      </View>
    </SkiaShadow>
  );
}

/** A button only where a press does something. */
function Message({ children, ...touchable }: AppTouchableProps) {
  if (!touchable.onPress) return <View style={styles.message}>{children}</View>;
  return (
    <AppTouchable {...touchable} style={styles.message}>
      {children}
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  photo: { width: SPACING.s32, height: SPACING.s32, borderRadius: SPACING.s16, overflow: 'hidden' },
  bubbleColumn: { flex: 1 },
  bubble: { borderRadius: SPACING.s12 },
  message: { padding: SPACING.s12, borderRadius: SPACING.s12 },
  title: { flexDirection: 'row', alignItems: 'center', marginBottom: SPACING.s2 },
  titleText: { fontFamily: 'Inter-Medium', fontWeight: FONT_WEIGHTS.medium },
  words: { flexDirection: 'row', gap: SPACING.s4 },
  text: { flex: 1 },
  seeMore: { fontFamily: 'Inter-SemiBold', fontWeight: FONT_WEIGHTS.semiBold },
  article: { alignSelf: 'flex-start', marginLeft: SPACING.s12, marginBottom: SPACING.s12 },
});
