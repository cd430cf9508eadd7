import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { SharedVideo } from '@/platform/sharedVideo';
import { useOnChange } from '@/services/hooks/useOnChange';
import { useOnReconnect } from '@/services/hooks/useOnReconnect';
import { strings } from '@/text';
import { AlertText } from '@/ui/AlertText';
import { useIsSeen } from '@/ui/motion/useIsSeen';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';
import { VideoSkeletonItem } from '@/ui/VideoSkeletonItem';

interface AppYoutubePlayerProps {
  /** Nothing is shown without one. */
  videoId?: string | null;
  /** The id itself is still on its way. */
  loading?: boolean;
  /** Starts once the player is ready; with reduced motion it waits for the runner. */
  autoPlayVideo?: boolean;
  play?: boolean;
  mute?: boolean;
  onStateChange?: (state: string) => void;
  styles?: StyleProp<ViewStyle>;
}

const HEIGHT_BY_WIDTH = 9 / 16;

const STARTS_AND_STOPS = ['playing', 'paused', 'ended'];

/** A video of the video-sharing service, as wide as its place. It pauses once another screen or app covers it. */
export function AppYoutubePlayer({
  videoId,
  loading,
  autoPlayVideo,
  play = false,
  mute = false,
  onStateChange,
  styles: boxStyle,
}: AppYoutubePlayerProps) {
  const [width, setWidth] = useState(0);
  const [isReady, setIsReady] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  useOnReconnect(() => setHasFailed(false));
  const isSeen = useIsSeen();
  const isReduced = useReducedMotion();
  // Follows the player's own buttons too: only what is known to play can be paused.
  const [plays, setPlays] = useState(play);
  useOnChange(play, () => setPlays(play));
  const height = width * HEIGHT_BY_WIDTH;

  return (
    <View onLayout={(event) => setWidth(event.nativeEvent.layout.width)}>
      {hasFailed ? (
        <VideoError height={height} />
      ) : loading ? (
        <View style={styles.box}>
          <VideoSkeletonItem videoPlayerHeight={height} />
        </View>
      ) : (
        !!videoId && (
          <View style={[styles.box, boxStyle]}>
            <SharedVideo
              videoId={videoId}
              height={height}
              isMuted={mute}
              plays={plays && isSeen}
              onReady={() => {
                setIsReady(true);
                if (autoPlayVideo && !isReduced) setPlays(true);
              }}
              onStateChange={(state) => {
                onStateChange?.(state);
                if (STARTS_AND_STOPS.includes(state)) setPlays(state === 'playing');
              }}
              onError={() => setHasFailed(true)}
            />
            {!isReady && (
              <View style={styles.cover}>
                <VideoSkeletonItem videoPlayerHeight={height} />
              </View>
            )}
          </View>
        )
      )}
    </View>
  );
}

function VideoError({ height }: { height: number }) {
  const colors = useThemeColors();
  return (
    <View style={[styles.error, { minHeight: height, backgroundColor: hexWithOpacity(colors.shuttleGrey.text, 0.2) }]}>
      <AlertText type="bodySm" textAlign="center">
        {strings.common.videoError}
      </AlertText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderRadius: SPACING.s8, overflow: 'hidden' },
  cover: { position: 'absolute', top: 0, left: 0, right: 0 },
  error: { alignItems: 'center', justifyContent: 'center', padding: SPACING.s16, borderRadius: SPACING.s8 },
});
