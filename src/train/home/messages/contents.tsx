import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { supportChat } from '@/platform/supportChat';
import { strings } from '@/text';
import type { SpecialDay } from '@/text/constants/plans';
import type { WhatsNewEntry } from '@/text/table/whatsNew';
import { AppButton } from '@/ui/AppButton';
import { AppImage } from '@/ui/AppImage';
import { AppText } from '@/ui/AppText';
import { PremiumGradient } from '@/ui/PremiumGradient';
import { COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

import { newsOf } from './dueMessage';
import { MessagePicture } from './pictures';

export const specialDayModalTestIDs = { modalView: 'special-day-modal' };
export const whatsNewModalTestIDs = { screen: 'whats-new-modal', title: 'title' };

export function SpecialDayModal({ specialDay }: { specialDay: SpecialDay }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View testID={specialDayModalTestIDs.modalView} style={[styles.greeting, { paddingBottom: bottom + SPACING.s24 }]}>
      <AppText type="titleLg" role="heading" textAlign="center">
        {strings.specialDayModal[specialDay].title}
      </AppText>
      <MessagePicture name={specialDay} side={180} />
    </View>
  );
}

export function WhatsNewModal({ version, onDismiss }: { version: string; onDismiss: () => void }) {
  const { shuttleGrey, burntSienna } = useThemeColors();
  const news = newsOf(version);
  if (!news) return null;
  const { gif, subtitle, secondSubtitle, list, intercomArticleId, learnMore } = news;
  return (
    <NewsFrame title={strings.whatsNew.title} gif={gif} subtitle={subtitle} onDismiss={onDismiss}>
      {!!secondSubtitle && <AppText color={shuttleGrey.text}>{secondSubtitle}</AppText>}
      {list.map((segments, index) => (
        <Paragraph key={index} segments={segments} />
      ))}
      {!!intercomArticleId && learnMore && (
        <AppText color={burntSienna}>
          {learnMore.press}
          <AppText
            type="bodySmBold"
            role="link"
            color={burntSienna}
            onPress={() => supportChat.openArticle(intercomArticleId)}
          >
            {learnMore.here}
          </AppText>
          {learnMore.toLearnMore}
        </AppText>
      )}
    </NewsFrame>
  );
}

interface ExperimentModalProps {
  modalContent: Pick<WhatsNewEntry, 'gif' | 'subtitle' | 'list'>;
  onDismiss: () => void;
}

/** News that an experiment brings along; the list's first line leads into the others. */
export function ExperimentModal({ modalContent: { gif, subtitle, list }, onDismiss }: ExperimentModalProps) {
  const { shuttleGrey } = useThemeColors();
  return (
    <NewsFrame title={strings.experimentModal.title} gif={gif} subtitle={subtitle} onDismiss={onDismiss}>
      {list.map((segments, index) => (
        <View key={index} style={index === 0 && styles.lead}>
          <Paragraph segments={segments} color={index === 0 ? shuttleGrey.text : undefined} />
        </View>
      ))}
    </NewsFrame>
  );
}

interface NewsFrameProps {
  title: string;
  gif?: string;
  subtitle: string;
  onDismiss: () => void;
  children: ReactNode;
}

function NewsFrame({ title, gif, subtitle, onDismiss, children }: NewsFrameProps) {
  const { bottom } = useSafeAreaInsets();
  const { codBlack } = useThemeColors();
  const { burntSienna, neptune } = COLORS_V2.primary;
  return (
    <View testID={whatsNewModalTestIDs.screen} style={[styles.news, { paddingBottom: bottom + SPACING.s16 }]}>
      <PremiumGradient
        style={styles.glow}
        customGradientConfiguration={{
          start: { x: 0, y: 1 },
          end: { x: 0, y: 0 },
          locations: [0, 0.3, 0.85, 1],
          colors: [
            hexWithOpacity(burntSienna, 0),
            hexWithOpacity(burntSienna, 0.15),
            hexWithOpacity(neptune, 0.2),
            hexWithOpacity(codBlack, 0.3),
          ],
        }}
      />
      <View style={styles.round}>
        <MessagePicture name="news" side={SPACING.s72} />
        {!!gif && <AppImage source={{ uri: gif }} style={StyleSheet.absoluteFill} />}
      </View>
      <AppText type="titleLg" role="heading" textAlign="center" testID={whatsNewModalTestIDs.title}>
        {title}
      </AppText>
      <AppText type="titleSm">{subtitle}</AppText>
      {children}
      <AppButton type="action" onPress={onDismiss} containerStyle={styles.button}>
        {strings.common.continue}
      </AppButton>
    </View>
  );
}

/** Every second segment stands out. */
function Paragraph({ segments, color }: { segments: readonly string[]; color?: string }) {
  return (
    <AppText color={color}>
      {segments.map((segment, index) =>
        index % 2 === 0 ? (
          segment
        ) : (
          <AppText key={index} type="bodyMd" color={color}>
            {segment}
          </AppText>
        ),
      )}
    </AppText>
  );
}

const styles = StyleSheet.create({
  round: { alignSelf: 'center', overflow: 'hidden', borderRadius: SPACING.s72 / 2 },
  greeting: { gap: SPACING.s24, paddingHorizontal: SPACING.s16 },
  news: { gap: SPACING.s8, paddingHorizontal: SPACING.s16, paddingTop: SPACING.s32 },
  glow: { bottom: '10%', borderTopLeftRadius: 15, borderTopRightRadius: 15 },
  lead: { marginBottom: SPACING.s16 },
  button: { marginTop: SPACING.s16 },
});
