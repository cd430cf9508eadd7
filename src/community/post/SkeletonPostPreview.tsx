import { View } from 'react-native';

import { Skeleton } from '@/ui/Skeleton';
import { SkiaShadow } from '@/ui/SkiaShadow';
import { makeStyles, SPACING } from '@/ui/theme';

import { SkeletonContentHeader, SkeletonContentReactionControls } from '../content/skeletons';
import { POST_PREVIEW_PADDING } from '../images/ContentImage';

const ROOM_AROUND = { top: SPACING.s8, right: 0, bottom: 0, left: 0 };

/** A post's card while the feed loads. */
export function SkeletonPostPreview({ shouldShowSpaceDetails }: { shouldShowSpaceDetails?: boolean }) {
  const styles = useStyles();
  return (
    <SkiaShadow type="card" canvasRadius={SPACING.s8} canvasPadding={ROOM_AROUND}>
      <View style={styles.card}>
        <SkeletonContentHeader shouldShowProfilePicture shouldShowSpaceDetails={shouldShowSpaceDetails} />
        <View style={styles.text}>
          <Skeleton width="60%" height={SPACING.s20} borderRadius={SPACING.s4} style={styles.title} />
          <Skeleton height={SPACING.s12} borderRadius={SPACING.s4} />
          <Skeleton height={SPACING.s12} borderRadius={SPACING.s4} />
          <Skeleton width="40%" height={SPACING.s12} borderRadius={SPACING.s4} />
        </View>
        <View style={styles.divider} />
        <SkeletonContentReactionControls shouldShowComments />
      </View>
    </SkiaShadow>
  );
}

const useStyles = makeStyles((colors) => ({
  card: { padding: POST_PREVIEW_PADDING, borderRadius: SPACING.s8, backgroundColor: colors.white },
  text: { gap: SPACING.s4, marginTop: SPACING.s12 },
  title: { marginBottom: SPACING.s8 },
  divider: { marginVertical: SPACING.s16, borderBottomWidth: 1, borderBottomColor: colors.porcelain.border },
}));
