import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';

/** Android and browsers draw each screen above the one that it was opened from, and sheets above them all. */
export const placeScreen = (options: NativeStackNavigationOptions, _screen: unknown) => options;

export const SheetsAbove = ({ children }: { options: NativeStackNavigationOptions; children: ReactNode }) => children;
