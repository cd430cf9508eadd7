import { View } from 'react-native';

import { Skeleton } from '@/ui/Skeleton';
import { hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

/** Keeps a video's place until it has loaded. */
export function VideoSkeletonItem({ videoPlayerHeight }: { videoPlayerHeight: number }) {
  const colors = useThemeColors();
  return (
    <View
      style={{
        height: videoPlayerHeight,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: hexWithOpacity(colors.shuttleGrey.text, 0.2),
      }}
    >
      <Skeleton width={SPACING.s68} height={SPACING.s48} />
    </View>
  );
}
