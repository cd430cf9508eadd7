import { useIsFocused } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { cast, type CastMediaStatus } from '@/platform/cast';
import { clock } from '@/platform/clock';
import { sharing } from '@/platform/sharing';
import { VideoStream, type VideoStreamControls } from '@/platform/videoStream';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { useOnReconnect } from '@/services/hooks/useOnReconnect';
import { logger } from '@/services/logger';
import { navigateTo, navigationGoBackDeepLink } from '@/services/navigation';
import { ROUTE_MOBILITY_PILATES_RESULT, type ROUTE_MOBILITY_PILATES_VIDEO, type RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { convertMsToDigitDisplay } from '@/text/units';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppButton } from '@/ui/AppButton';
import { AppErrorScreen } from '@/ui/AppErrorScreen';
import { AppIconButton } from '@/ui/AppIconButton';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { Icon, type IconName } from '@/ui/Icon';
import { LongPressButton } from '@/ui/LongPressButton';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';
import { VideoSkeletonItem } from '@/ui/VideoSkeletonItem';

import { LeavingQuestion } from '../session/LeavingQuestion';
import { openSession } from '../session/openSession';
import { CastModal } from './CastModal';
import { createPlayhead, type Playhead, usePlayhead } from './playhead';
import { SeekBar } from './SeekBar';
import { useCastSituation, useReceiver } from './useReceiver';

const texts = strings.videoScreen;
const ICON = 22;
const ASPECT_RATIO = 16 / 9;
/** "12:34/20:00" stands between four buttons on a small phone. */
const MAX_SCALE = 1.1;
/** The phone's picture may be this far from the television's before it jumps there. */
const MAX_DRIFT_SECONDS = 2;

/** A mobility or pilates class: its video, here or on a television, until the runner has done it. */
export function VideoScreen({
  navigation,
  route: {
    params: { workoutType, day },
  },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_MOBILITY_PILATES_VIDEO>) {
  const { background } = useThemeColors();
  const { width } = useWindowDimensions();
  // Somebody may start the television again while the runner saves.
  const isFocused = useIsFocused();
  const canCast = useFeatureFlags().evaluate({ flag: FeatureFlag.CHROMECAST });

  const [session] = useState(() => openSession<{ seconds: number }>(day.id));
  const { startTime } = session;
  const [playhead] = useState(() => createPlayhead(session.place?.seconds));
  const video = useRef<VideoStreamControls>(null);
  const [isPaused, setIsPaused] = useState(true);
  const [isStarted, setIsStarted] = useState(!!session.place);
  useEffect(
    () => (isStarted ? session.keep(() => ({ seconds: playhead.get() })) : undefined),
    [session, isStarted, playhead],
  );
  const [isMuted, setIsMuted] = useState(false);
  /** In seconds, once the video has loaded. */
  const [duration, setDuration] = useState<number>();
  const [hasFailed, setHasFailed] = useState(!day.videoPath);
  const [isCastOpen, setIsCastOpen] = useState(false);
  const videoPath = day.videoPath ?? '';
  // A class that was begun is loaded again.
  useOnReconnect(() => setHasFailed(!day.videoPath));

  const moveTo = (seconds: number) => {
    playhead.set(seconds);
    video.current?.seek(seconds);
  };

  /** Whoever did it: the runner here or on the full screen, the television, or the system. */
  const showPlays = (plays: boolean) => {
    setIsPaused(!plays);
    if (plays) setIsStarted(true);
  };

  const load = (length: number) => {
    if (duration === undefined && playhead.get()) moveTo(Math.min(playhead.get(), length - 1));
    setDuration(length);
  };

  const finish = () => {
    setIsPaused(true);
    setIsStarted(true);
    setIsCastOpen(false);
    video.current?.exitFullScreen();
    if (isCasting) cast.pause();
    navigateTo(navigation, ROUTE_MOBILITY_PILATES_RESULT, { workoutType, day, startTime, finishedAt: clock.now() });
  };

  const followReceiver = ({ state, position }: CastMediaStatus) => {
    if (state === 'finished') {
      playhead.set(duration ?? 0);
      return finish();
    }
    // It may fail to load: then the phone has just played on.
    if (state === 'loading') return;
    const isPlaying = state === 'playing';
    showPlays(isPlaying);
    if (isPlaying && position && Math.abs(position - playhead.get()) > MAX_DRIFT_SECONDS) moveTo(position);
  };

  const { isCasting, play: playOnReceiver } = useReceiver({
    media: { contentUrl: videoPath, contentType: 'video/m3u8', contentId: day.videoId ?? videoPath },
    position: playhead.get,
    onLoad: () => setIsCastOpen(false),
    onStatus: followReceiver,
  });
  const [wasCasting, setWasCasting] = useState(false);
  if (wasCasting !== isCasting) {
    setWasCasting(isCasting);
    setIsMuted(isCasting);
  }

  const seek = (seconds: number) => {
    moveTo(seconds);
    if (isCasting) cast.seek(seconds);
  };

  const setPlays = (plays: boolean) => {
    showPlays(plays);
    if (plays) playOnReceiver();
    else if (isCasting) cast.pause();
  };

  const toggle = () => {
    // Whoever comes back from the save screen can do it all again.
    if (isPaused && duration && playhead.get() >= duration - 1) seek(0);
    setPlays(isPaused);
  };

  const share = () => {
    if (!day.youtubeId) return;
    sharing
      .shareLink({ url: texts.shareLink(day.youtubeId), message: texts.shareMessage(workoutType) })
      .catch((error: unknown) => logger.info('Error sharing video routine: ', error));
  };

  if (hasFailed && !isStarted) {
    return (
      <AppScreen>
        <AppErrorScreen
          title={texts.errorTitle}
          message={texts.errorDescription}
          refreshText={texts.errorGoBack}
          onPressRefresh={() => navigationGoBackDeepLink(navigation)}
        />
      </AppScreen>
    );
  }

  return (
    <AppScreen edges={['top', 'bottom']} keepAwake>
      <LeavingQuestion activityType={workoutType} startTime={startTime} isDue={isStarted} />
      <View style={styles.controls}>
        <View style={styles.row}>
          <View style={styles.buttons}>
            <ControlButton
              label={spoken.fullScreen}
              icon="fullScreen"
              onPress={() => video.current?.enterFullScreen()}
              event="Fullscreen Button Pressed"
            />
            {canCast && <CastButton onPress={() => setIsCastOpen(true)} />}
          </View>
          <View style={styles.time}>
            <ElapsedTime playhead={playhead} />
            <AppText type="titleMd" color={COLORS_V2.primary.newGrey} maxFontSizeMultiplier={MAX_SCALE}>
              /{convertMsToDigitDisplay((duration ?? 0) * 1000)}
            </AppText>
          </View>
          <View style={[styles.buttons, styles.right]}>
            <ControlButton label={spoken.share} icon="share" onPress={share} event="Share button pressed" />
            <ControlButton
              label={isMuted ? spoken.unmute : spoken.mute}
              icon={isMuted ? 'speakerOff' : 'speaker'}
              isOn={isMuted}
              onPress={() => setIsMuted(!isMuted)}
              event="Mute Button Pressed"
            />
          </View>
        </View>
        <SeekBar playhead={playhead} duration={duration ?? 0} onSeek={seek} />
      </View>

      <View style={styles.picture}>
        {hasFailed ? (
          // Whoever has lost the signal on the way can still finish.
          <AppErrorScreen onPressRefresh={() => setHasFailed(false)} />
        ) : (
          <VideoStream
            ref={video}
            uri={videoPath}
            plays={!isPaused && isFocused}
            isMuted={isMuted}
            onLoaded={load}
            onProgress={(seconds) => duration !== undefined && playhead.set(seconds)}
            onEnd={finish}
            onPlaysChange={setPlays}
            onError={(reason) => {
              logger.error('The class could not be played', reason);
              setDuration(undefined);
              setIsPaused(true);
              setHasFailed(true);
            }}
          />
        )}
        {duration === undefined && !hasFailed && (
          <View style={[styles.placeholder, { backgroundColor: background }]}>
            <VideoSkeletonItem videoPlayerHeight={width / ASPECT_RATIO} />
          </View>
        )}
      </View>

      <View style={[styles.row, styles.footer]}>
        <AppButton
          containerStyle={styles.half}
          style={styles.narrow}
          allowsFontScaling={false}
          disabled={duration === undefined}
          iconLeft={<Icon name={isPaused ? 'play' : 'pause'} size={ICON} />}
          onPress={toggle}
        >
          {!isStarted ? texts.start : isPaused ? texts.resume : texts.pauseStop}
        </AppButton>
        <View style={styles.half}>
          <LongPressButton text={strings.activityControlButtons.holdToFinish} onFinish={finish} style={styles.narrow} />
        </View>
      </View>

      {canCast && <CastDialog isOpen={isCastOpen} setIsOpen={setIsCastOpen} duration={duration ?? 0} />}
    </AppScreen>
  );
}

const ElapsedTime = ({ playhead }: { playhead: Playhead }) => (
  <AppText type="titleXl" maxFontSizeMultiplier={MAX_SCALE}>
    {convertMsToDigitDisplay(usePlayhead(playhead) * 1000)}
  </AppText>
);

interface ControlButtonProps {
  /** For screen readers. */
  label: string;
  icon: IconName;
  isOn?: boolean;
  onPress: () => void;
  event: string;
}

const ControlButton = ({ label, icon, isOn = false, onPress, event }: ControlButtonProps) => (
  <AppIconButton
    type={isOn ? 'success' : 'shuttle'}
    accessibilityLabel={label}
    icon={<Icon name={icon} />}
    size="small"
    iconSize={ICON}
    onPress={onPress}
    trackingEvent={{ name: event }}
  />
);

const CastButton = ({ onPress }: { onPress: () => void }) => (
  <ControlButton
    label={spoken.cast}
    icon="cast"
    isOn={useCastSituation().state === 'connected'}
    onPress={onPress}
    event="Cast Button Pressed"
  />
);

interface CastDialogProps {
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
  duration: number;
}

function CastDialog({ isOpen, setIsOpen, duration }: CastDialogProps) {
  const { state, device } = useCastSituation();
  const title = (state === 'connected' && device?.friendlyName) || texts.cast;
  return (
    <AppAlertModalV2 isOpen={isOpen} onClose={() => setIsOpen(false)} title={title}>
      <CastModal duration={duration} setShowCast={setIsOpen} />
    </AppAlertModalV2>
  );
}

const styles = StyleSheet.create({
  controls: { paddingHorizontal: SPACING.s16, paddingTop: SPACING.s8 },
  row: { flexDirection: 'row', alignItems: 'center' },
  buttons: { flexDirection: 'row', gap: SPACING.s8, flex: 1 },
  right: { justifyContent: 'flex-end' },
  time: { flexDirection: 'row', alignItems: 'baseline' },
  picture: { flex: 1 },
  placeholder: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  footer: { gap: SPACING.s8, padding: SPACING.s16, paddingBottom: SPACING.s8 },
  half: { flex: 1 },
  // Leaves their words room for one line on a small phone.
  narrow: { paddingHorizontal: SPACING.s4 },
});
