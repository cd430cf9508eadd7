import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Coach } from '@/api/enums';
import { supportChat } from '@/platform/supportChat';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppImage } from '@/ui/AppImage';
import { AppText, FONT_WEIGHTS } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { SPACING, useThemeColors } from '@/ui/theme';

import { getCoachInfo } from '../directory';
import { ChatBubbleSkeleton } from './ChatBubbleSkeleton';
import { CommentText } from './CommentText';

interface ChatBubbleProps {
  /** Until there is one, a placeholder stands in the bubble's place. */
  text?: string | null;
  /** The head coach unless given. */
  coach?: Coach | null;
  /** Cuts the text to `previewLines` until the bubble is pressed. */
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
  const isCut = preview && !isExpanded;

  return (
    <SkiaShadow type="chatBubble" canvasRadius={SPACING.s12}>
      <View style={[styles.bubble, { backgroundColor: customBackgroundColor ?? colors.chatBubbleBackground }]}>
        <AppTouchable
          // Links inside have to be reached one by one.
          accessible={!parseText}
          aria-expanded={preview && !onPressMeetCoach ? isExpanded : undefined}
          disabled={!preview && !onPressMeetCoach}
          onPress={onPressMeetCoach ?? (() => setIsExpanded(!isExpanded))}
          trackingEvent={{ name: 'Show Full Chat Bubble Pressed', properties: { coach: coach ?? Coach.Zuvo } }}
          style={styles.message}
        >
          {!hideBubbleTitle && (
            <View style={styles.title}>
              <AppText type="bodySm" color={titleColor} style={styles.titleText}>
                {strings.common.chatBubbleTitle(getCoachInfo(coach).shortName)}
              </AppText>
              {onPressMeetCoach && <Icon name="chevronRight" size={SPACING.s16} color={titleColor} />}
            </View>
          )}
          <View style={styles.words}>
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
        </AppTouchable>
        {weeklyArticle && isExpanded && (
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
