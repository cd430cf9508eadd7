import { createContext, type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withSpring } from 'react-native-reanimated';

import { SPRING_CONFIG } from '@/ui/motion';
import { Z_INDEX } from '@/ui/theme';

import { cardStyles } from '../cards/CardFace';
import { getAbsolutePosition, ROW_OFFSET } from './geometry';
import { OWN_LAYER } from './ownLayer';
import type { DragValues } from './useDrag';

interface TouchedCard {
  identifier: string;
  face: ReactNode;
}

/** A card hands its face over when it is touched, so that the copy stands ready by the time it is lifted. */
export const PrepareLift = createContext((_: TouchedCard) => {});

const LIFTED_SCALE = 1.1;

/**
 * What follows the finger is a copy above all rows. Raising the card itself would do on the web, but phones restack
 * views by taking them out and putting them in again, which ends the gesture.
 */
export function LiftedCard({ drag, children }: { drag: DragValues; children: ReactNode }) {
  const { draggableX, draggableY, activeIdentifier, carried } = drag;
  const [card, setCard] = useState<TouchedCard>();
  const identifier = card?.identifier;

  const movement = useAnimatedStyle(() => {
    const { x, y } = getAbsolutePosition({ coords: { x: draggableX.get(), y: draggableY.get() } });
    return { opacity: carried.get() === identifier ? 1 : 0, transform: [{ translateX: x }, { translateY: y }] };
  });
  const growth = useAnimatedStyle(() => ({
    transform: [{ scale: withSpring(activeIdentifier.get() ? LIFTED_SCALE : 1, SPRING_CONFIG) }],
  }));

  return (
    <>
      <PrepareLift value={setCard}>{children}</PrepareLift>
      <Animated.View aria-hidden testID="lifted-card" style={[cardStyles.container, styles.copy, OWN_LAYER, movement]}>
        <Animated.View style={[cardStyles.fill, OWN_LAYER, growth]}>{card?.face}</Animated.View>
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  copy: { left: ROW_OFFSET.x, top: ROW_OFFSET.y, zIndex: Z_INDEX.modal, pointerEvents: 'none' },
});
