import { useState } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGetIntroWorkoutsQuery } from '@/api';
import type { RunType } from '@/api/enums';
import { MusicButton } from '@/running/workout/music/MusicButton';
import { WorkoutMusicModal } from '@/running/workout/music/WorkoutMusicModal';
import { RUNNING_WORKOUT_MUSIC_MAP, WORKOUT_VIDEO_MAP } from '@/running/workout/runTypes';
import { strings } from '@/text';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { AppYoutubePlayer } from '@/ui/AppYoutubePlayer';
import { Icon } from '@/ui/Icon';
import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { hexWithOpacity, makeStyles, SPACING, useThemeColors } from '@/ui/theme';

interface IntroWorkoutDetailsModalProps {
  route: { params: { runType: RunType } };
}

/** What one type of run is about, in the runner's plan. */
export function IntroWorkoutDetailsModal({ route: { params } }: IntroWorkoutDetailsModalProps) {
  const { runType } = params;
  const styles = useStyles();
  const { bottom } = useSafeAreaInsets();
  const { data, loading } = useGetIntroWorkoutsQuery();
  const comments = data?.getActiveOrderV2?.plan?.workoutIntroComments;
  const videoId = WORKOUT_VIDEO_MAP(runType);

  const isAtTop = useSharedValue(true);
  const onScroll = useAnimatedScrollHandler((event) => isAtTop.set(event.contentOffset.y <= SPACING.s16));

  return (
    <AppScreen>
      <ScrollSeparator animatedHide={isAtTop} />
      <Animated.ScrollView
        onScroll={onScroll}
        scrollEventThrottle={SCROLL_EVENT_THROTTLE}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + SPACING.s48 }]}
      >
        {videoId && <AppYoutubePlayer videoId={videoId} loading={loading} autoPlayVideo />}
        <View style={styles.description}>
          <AppText type="titleMd" role="heading">
            {strings.introWorkoutDetailsModal.description}
          </AppText>
          <AppText type="bodyMd">{comments?.find((comment) => comment?.key === runType)?.value}</AppText>
        </View>
        <Playlists runType={runType} />
      </Animated.ScrollView>
    </AppScreen>
  );
}

function Playlists({ runType }: { runType: RunType }) {
  const styles = useStyles();
  const { codBlack, green } = useThemeColors();
  const [isOpen, setIsOpen] = useState(false);
  const musicUrls = RUNNING_WORKOUT_MUSIC_MAP(runType);
  if (!musicUrls) return null;
  const { playlistsTitle, playlistsBody, playlistsBtn } = strings.introWorkoutDetailsModal;
  return (
    <View style={styles.playlists}>
      <View style={styles.heading}>
        <AppText type="titleMd" role="heading" style={styles.title}>
          {playlistsTitle}
        </AppText>
        <Icon name="music" color={codBlack} />
        <Icon name="headphones" color={green} />
      </View>
      <AppText type="bodyMd">{playlistsBody}</AppText>
      <MusicButton text={playlistsBtn} onPress={() => setIsOpen(true)} />
      <WorkoutMusicModal isOpen={isOpen} onClose={() => setIsOpen(false)} musicUrls={musicUrls} />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  content: { paddingTop: SPACING.s32, paddingHorizontal: SPACING.s16, gap: SPACING.s24 },
  description: { gap: SPACING.s8 },
  playlists: {
    gap: SPACING.s16,
    paddingTop: SPACING.s24,
    borderTopWidth: 1,
    borderTopColor: hexWithOpacity(colors.newGrey, 0.5),
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s8 },
  title: { flex: 1 },
}));
