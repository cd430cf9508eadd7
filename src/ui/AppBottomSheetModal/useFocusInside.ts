import { type ComponentRef, useRef } from 'react';
import type { View } from 'react-native';

/** Phones keep the focus in a modal view by themselves. */
export const useFocusInside = (_onEscape?: () => void) => useRef<ComponentRef<typeof View>>(null);
