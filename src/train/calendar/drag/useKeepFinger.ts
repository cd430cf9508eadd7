import type { ComponentRef, RefObject } from 'react';
import type { View } from 'react-native';

/** On phones a gesture that has begun keeps the finger from the list by itself. */
export function useKeepFinger(_view: RefObject<ComponentRef<typeof View> | null>, _isHeld: { get(): boolean }): void {}
