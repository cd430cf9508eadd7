import { NavigationBar as SystemBar } from 'expo-navigation-bar';
import type { ComponentType } from 'react';

import type { NavigationBarProps } from './types';

/** Sets Android's bar of system buttons while it is mounted. Of several, the one mounted last holds. */
export const NavigationBar: ComponentType<NavigationBarProps> = SystemBar;
