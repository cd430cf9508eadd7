import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';

interface FrameProps {
  options: NativeStackNavigationOptions;
  route: { key: string };
  children: ReactNode;
}

/** Android and browsers draw each screen above the one that it was opened from, and sheets above them all. */
export const placeScreen = (options: NativeStackNavigationOptions, _screen: unknown) => options;

export const ScreenFrame = ({ children }: FrameProps) => children;
