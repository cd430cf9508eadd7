import type { ComponentRef, RefObject } from 'react';
import type { View } from 'react-native';

/** Phones scroll a row only as they are told. */
export function useOwnScroll(_view: RefObject<ComponentRef<typeof View> | null>, _scrollOffset: object): void {}
