import type { ComponentType } from 'react';

import type { NavigationBarProps } from './types';

/** Browsers have no such bar. */
export const NavigationBar: ComponentType<NavigationBarProps> = () => null;
