import { LinearGradient } from 'expo-linear-gradient';
import { type ComponentProps, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture, usePinchGesture, useSimultaneousGestures } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { CommunityImageFragment } from '@/api';
import type { CommunityContentType } from '@/api/enums';
import { spoken } from '@/text/spoken';
import { AppHeaderButton } from '@/ui/AppHeaderButton';
import { AppModal } from '@/ui/AppModal';
import { COLORS_V2, hexWithOpacity, SPACING, Themes } from '@/ui/theme';

import { ContentReactionControls } from '../reactions/ContentReactionControls';
import { ContentImage } from './ContentImage';
import { createZoom } from './zoom';

interface ExpandedContentImageModalProps {
  isOpen: boolean;
  onClose: () => void;
  image: CommunityImageFragment;
  contentReactionControls: Pick<
    ComponentProps<typeof ContentReactionControls>,
    'reactions' | 'currentReaction' | 'onComment'
  >;
  contentId: string;
  contentType: CommunityContentType;
}

const { darkOverlay, white } = COLORS_V2.primary;
const SHADE = [hexWithOpacity(darkOverlay, 0.5), hexWithOpacity(darkOverlay, 0)] as const;

/** One picture on a dark screen: two fingers enlarge it, a stroke up or down puts it away. */
export function ExpandedContentImageModal({
  isOpen,
  onClose,
  image,
  contentReactionControls,
  contentId,
  contentType,
}: ExpandedContentImageModalProps) {
  const insets = useSafeAreaInsets();
  return (
    <AppModal isOpen={isOpen} label={spoken.picture} onRequestClose={onClose} onCovered={onClose}>
      <View style={styles.screen}>
        <ZoomedPicture image={image} onClose={onClose} />
        <LinearGradient colors={SHADE} style={[styles.top, { paddingTop: insets.top + SPACING.s4 }]}>
          <AppHeaderButton type="close" iconSize={SPACING.s20} color={white} onPress={onClose} />
        </LinearGradient>
        <LinearGradient
          colors={[SHADE[1], SHADE[0]]}
          style={[styles.bottom, { paddingBottom: insets.bottom + SPACING.s4 }]}
        >
          <ContentReactionControls
            {...contentReactionControls}
            contentId={contentId}
            contentType={contentType}
            themeOverride={Themes.dark}
          />
        </LinearGradient>
      </View>
    </AppModal>
  );
}

function ZoomedPicture({ image, onClose }: Pick<ExpandedContentImageModalProps, 'image' | 'onClose'>) {
  const [zoom] = useState(createZoom);
  const pinch = usePinchGesture({
    disableReanimated: true,
    onUpdate: ({ scale }) => zoom.pinch(scale),
    onFinalize: zoom.settle,
  });
  const pan = usePanGesture({
    disableReanimated: true,
    maxPointers: 1,
    onUpdate: zoom.drag,
    onDeactivate: (stroke) => (zoom.isClosing(stroke) ? onClose() : zoom.settle()),
  });
  return (
    <GestureDetector gesture={useSimultaneousGestures(pinch, pan)}>
      <Animated.View style={[styles.area, zoom.style]}>
        <ContentImage image={image} isFullSize borderRadius={0} />
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS_V2.dark.background },
  area: { flex: 1, justifyContent: 'center' },
  top: { position: 'absolute', top: 0, left: 0, right: 0, padding: SPACING.s8, alignItems: 'flex-start' },
  bottom: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    paddingTop: SPACING.s24,
    paddingHorizontal: SPACING.s16,
  },
});
