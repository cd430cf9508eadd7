import { type DerivedValue, type SharedValue, useDerivedValue, useSharedValue } from 'react-native-reanimated';

import type { DragTarget, DropzoneStatus } from '../model/dropzoneStatus';
import { findDropzone, type Zones } from './geometry';

/** The one drag of a screen. It lives on the UI thread: nothing is drawn again until the card is dropped. */
export interface DragValues {
  /** On the page; trails the finger. */
  draggableX: SharedValue<number>;
  draggableY: SharedValue<number>;
  /** Of the lifted card; empty when there is none. */
  activeIdentifier: SharedValue<string>;
  /** Of the card that is away from its slot: lifted, or on its way back. */
  carried: SharedValue<string>;
  activeDropzone: DerivedValue<string | null>;
  dropzoneStatus: DerivedValue<DropzoneStatus>;
  /** What a drop would do, for a move without a finger. */
  getStatus: (target: DragTarget) => DropzoneStatus;
  /** How far the page is scrolled. */
  contentOffset: SharedValue<number>;
}

/** `getStatus` is a worklet: the screen's own rule of what a drop would do. */
export function useDrag(
  zones: Zones,
  extraDepth: number,
  getStatus: (target: DragTarget) => DropzoneStatus,
): DragValues {
  const draggableX = useSharedValue(0);
  const draggableY = useSharedValue(0);
  const activeIdentifier = useSharedValue('');
  const carried = useSharedValue('');
  const contentOffset = useSharedValue(0);
  const activeDropzone = useDerivedValue(() =>
    findDropzone(zones, { x: draggableX.get(), y: draggableY.get() }, extraDepth),
  );
  const dropzoneStatus = useDerivedValue(() =>
    getStatus({ activeIdentifier: activeIdentifier.get(), activeDropzone: activeDropzone.get() }),
  );
  return {
    draggableX,
    draggableY,
    activeIdentifier,
    carried,
    activeDropzone,
    dropzoneStatus,
    getStatus,
    contentOffset,
  };
}

export function endDrag({ draggableX, draggableY, activeIdentifier, carried }: DragValues): void {
  activeIdentifier.set('');
  carried.set('');
  draggableX.set(0);
  draggableY.set(0);
}
