import type { ComponentProps } from 'react';

import { AppLoadingCircle } from '@/ui/AppLoadingCircle';
import { Center } from '@/ui/Center';
import { hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

type FullScreenVideoSkeletonProps = Pick<
  ComponentProps<typeof AppLoadingCircle>,
  'size' | 'lineWidth' | 'loadingTime' | 'gapPercentage'
>;

/** Fills a video's place until it has loaded. */
export function FullScreenVideoSkeleton({ size = SPACING.s80, ...ring }: FullScreenVideoSkeletonProps) {
  const colors = useThemeColors();
  return (
    <Center style={{ paddingBottom: SPACING.s52, backgroundColor: hexWithOpacity(colors.shuttleGrey.text, 0.2) }}>
      <AppLoadingCircle size={size} {...ring} />
    </Center>
  );
}
