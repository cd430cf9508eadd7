import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Carousel } from '@/ui/Carousel';
import { SPACING } from '@/ui/theme';

import { PlanCard, type PlanCardProps } from './PlanCard';
import { PlanCarouselSkeletonCard } from './PlanCarouselSkeletonCard';

interface PlanCarouselProps {
  data: PlanCardProps[];
  /** The card shown first. */
  index: number;
  /** Told of each card that the runner stops at. */
  setIndex?: (index: number) => void;
  hideDots?: boolean;
}

/** Plans to choose from, side by side. */
export function PlanCarousel({ data, ...swiped }: PlanCarouselProps) {
  if (data.length === 0) return <PlanCarouselSkeletonCard />;
  if (data.length > 1) return <SwipedCards data={data} {...swiped} />;
  return (
    <View style={styles.single}>
      <PlanCard {...data[0]} />
    </View>
  );
}

function SwipedCards({ data, ...swiped }: PlanCarouselProps) {
  const { width } = useWindowDimensions();
  return (
    <Carousel width={width} {...swiped}>
      {data.map((plan, page) => (
        <View key={plan.id ?? page} style={[styles.page, page === data.length - 1 && styles.lastPage]}>
          <PlanCard {...plan} />
        </View>
      ))}
    </Carousel>
  );
}

const styles = StyleSheet.create({
  single: { flex: 1, paddingHorizontal: SPACING.s16, paddingBottom: SPACING.s24 },
  page: { flex: 1, paddingHorizontal: SPACING.s20 },
  lastPage: { paddingRight: SPACING.s28 },
});
