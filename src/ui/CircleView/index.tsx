import type { ReactNode } from 'react';
import { View } from 'react-native';

interface CircleViewProps {
  size: number;
  color?: string;
  opacity?: number;
  children?: ReactNode;
}

const CENTRED = { alignItems: 'center', justifyContent: 'center' } as const;

/** A round holder for a drawing. */
export function CircleView({ size, color, opacity, children }: CircleViewProps) {
  return (
    <View
      style={[
        CENTRED,
        { width: size, height: size, borderRadius: size / 2, backgroundColor: color, opacity: opacity || 1 },
      ]}
    >
      {children}
    </View>
  );
}
