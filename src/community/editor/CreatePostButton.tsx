import type { BottomSheetBackdropProps, BottomSheetModal } from '@gorhom/bottom-sheet';
import { useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import { system } from '@/platform/system';
import { ROUTE_COMMUNITY_SPACE } from '@/services/routes';
import { community } from '@/text/table/community';
import { AppBottomSheetModal, SheetBackdrop } from '@/ui/AppBottomSheetModal';
import { AppButton } from '@/ui/AppButton';
import { BottomSheetPickerHeader } from '@/ui/BottomSheetPickerHeader';
import { Icon } from '@/ui/Icon';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { HIT_SLOP, makeStyles, SPACING, useThemeColors } from '@/ui/theme';
import { useBottomInset } from '@/ui/useBottomInset';

import { useCreatePostControllerSelector } from '../CreatePostControllerProvider';
import { PostInput } from './PostInput';

const texts = community.createPost;

interface CreatePostButtonProps {
  defaultSpaceId?: string;
  /** The new post is on the feed. */
  onPosted: () => void;
}

/** Floats over a feed and opens the editor for a new post. */
export function CreatePostButton({ defaultSpaceId, onPosted }: CreatePostButtonProps) {
  const styles = useStyles();
  const { codBlack } = useThemeColors();
  const bottom = useBottomInset();
  const sheet = useRef<BottomSheetModal>(null);
  const isInSpace = useRoute().name === ROUTE_COMMUNITY_SPACE;
  const isLocked = useCreatePostControllerSelector((controller) => controller.disablePostModalSwipeDown);
  const setScreenType = useCreatePostControllerSelector((controller) => controller.setCommunityFeedScreenType);

  // Android's back key would leave the screen, and with it the sheet.
  useEffect(() => (isLocked ? system.onBackKey(() => {}) : undefined), [isLocked]);

  const finish = () => {
    sheet.current?.close();
    onPosted();
  };

  const open = () => {
    setScreenType(isInSpace ? 'space' : 'feed');
    sheet.current?.present();
  };

  return (
    <View style={[styles.place, { bottom: bottom + SPACING.s8 }]}>
      <SkiaShadow type="chatBubble" canvasRadius={SPACING.s12}>
        <AppButton
          type="action"
          size="small"
          iconLeft={<PlusInBox />}
          hitSlop={HIT_SLOP.s12}
          onPress={open}
          style={styles.button}
          textStyle={styles.label}
        >
          {texts.postButton}
        </AppButton>
      </SkiaShadow>
      <AppBottomSheetModal
        ref={sheet}
        aria-label={texts.title}
        snapPoints={SNAP_POINTS}
        enableDynamicSizing={false}
        enablePanDownToClose={!isLocked}
        keyboardBehavior="extend"
        backdropComponent={PostBackdrop}
        handleComponent={null}
      >
        <PostInput
          defaultSpaceId={defaultSpaceId}
          onComplete={finish}
          header={
            <BottomSheetPickerHeader
              bottomSheetRef={sheet}
              title={texts.title}
              titleTextProps={{ type: 'titleSm' }}
              cancelButtonText={texts.cancel}
              cancelButtonProps={{ textStyle: [styles.cancel, { color: codBlack }] }}
              style={styles.header}
            />
          }
        />
      </AppBottomSheetModal>
    </View>
  );
}

/** A touch beside the sheet is as careless as a swipe. */
function PostBackdrop(props: BottomSheetBackdropProps) {
  const isLocked = useCreatePostControllerSelector((controller) => controller.disablePostModalSwipeDown);
  return <SheetBackdrop {...props} pressBehavior={isLocked ? 'none' : 'close'} />;
}

/** The button gives it its colour. */
function PlusInBox({ color }: { color?: string }) {
  const styles = useStyles();
  return (
    <View style={[styles.box, { borderColor: color }]}>
      <Icon name="plus" size={SPACING.s8} color={color} />
    </View>
  );
}

const SNAP_POINTS = ['90%'];

const useStyles = makeStyles(() => ({
  place: { position: 'absolute', right: SPACING.s16 },
  button: { width: SPACING.s80, paddingHorizontal: 0 },
  label: { textTransform: 'uppercase' },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SPACING.s16,
    height: SPACING.s16,
    borderWidth: 2,
    borderRadius: SPACING.s4,
  },
  header: { marginVertical: SPACING.s12 },
  cancel: { fontSize: 16, lineHeight: 20 },
}));
