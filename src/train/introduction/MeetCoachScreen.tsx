import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { CoachScreenParams } from '@/running/coaches';
import { strings } from '@/text';
import { AppImage } from '@/ui/AppImage';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { AppYoutubePlayer } from '@/ui/AppYoutubePlayer';
import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING } from '@/ui/theme';

import { ProfileButtons } from './ProfileButtons';

interface MeetCoachScreenProps {
  route: { params: CoachScreenParams };
}

/** A coach's own page. */
export function MeetCoachScreen({ route: { params: coach } }: MeetCoachScreenProps) {
  const { bottom } = useSafeAreaInsets();
  const isAtTop = useSharedValue(true);
  const onScroll = useAnimatedScrollHandler((event) => isAtTop.set(event.contentOffset.y <= SPACING.s16));
  const { bodyTitle1, bodyTitle2 } = strings.meetCoachScreen;
  return (
    <AppScreen statusBarOverride="light-content">
      <ScrollSeparator animatedHide={isAtTop} />
      <Animated.ScrollView
        onScroll={onScroll}
        scrollEventThrottle={SCROLL_EVENT_THROTTLE}
        contentContainerStyle={{ paddingBottom: bottom }}
      >
        <View style={styles.photoArea}>
          {coach.imageSquare && <AppImage source={coach.imageSquare} style={styles.photo} />}
        </View>
        <View style={styles.content}>
          <View style={styles.nameRow}>
            <AppText type="titleLg" role="heading" style={styles.name}>
              {coach.name}
            </AppText>
            <ProfileButtons coach={coach} />
          </View>
          <AppText type="titleMd">{coach.subtitle}</AppText>
          <Story title={bodyTitle1} text={coach.background} />
          {coach.videoId && <AppYoutubePlayer videoId={coach.videoId} autoPlayVideo />}
          <Story title={bodyTitle2} text={coach.about} />
        </View>
      </Animated.ScrollView>
    </AppScreen>
  );
}

const Story = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.story}>
    <AppText type="titleSm" role="heading">
      {title}
    </AppText>
    <AppText type="bodyMd">{text}</AppText>
  </View>
);

const PHOTO_SIDE = 375;

const styles = StyleSheet.create({
  photoArea: { height: PHOTO_SIDE, alignItems: 'center', overflow: 'hidden' },
  photo: { width: PHOTO_SIDE, height: PHOTO_SIDE },
  content: { padding: SPACING.s16, gap: SPACING.s16 },
  nameRow: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
  story: { gap: SPACING.s4 },
});
