import type { ReactNode } from 'react';
import { View } from 'react-native';

import { isAndroid } from '@/platform/device';
import { useTheme } from '@/ui/theme';

import { ROOM, type Room, SHADOWS, type SkiaShadowType } from './shadows';

export type { SkiaShadowType } from './shadows';

interface SkiaShadowProps {
  type: SkiaShadowType;
  canvasRadius?: number;
  /** Replaces the room around a "card" or "footer"; the others keep theirs. */
  canvasPadding?: Room;
  children?: ReactNode;
}

/** The app's soft shadow. Android shows none, but the content sits in the same place. */
export function SkiaShadow({ type, canvasRadius = 0, canvasPadding, children }: SkiaShadowProps) {
  const theme = useTheme();
  const room = (type === 'card' || type === 'footer' ? canvasPadding : undefined) ?? ROOM[type];
  const boxShadow = isAndroid() ? undefined : SHADOWS[theme][type];
  return (
    <View
      style={{
        paddingTop: room.top,
        paddingLeft: room.left,
        paddingRight: room.right,
        paddingBottom: room.bottom,
        // A touch beside the card is for what lies behind.
        pointerEvents: 'box-none',
      }}
    >
      <View style={{ borderRadius: canvasRadius, boxShadow }}>{children}</View>
    </View>
  );
}
