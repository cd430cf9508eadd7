import { type ReactNode, useId } from 'react';
import { ClipPath, Defs, G, LinearGradient, Path, type PathProps, Rect, Stop } from 'react-native-svg';

import type { ChartPoint } from './chartSeries';
import { linePath, type Plot } from './plot';

type Bounds = Plot['bounds'];

interface GradientAreaProps extends Bounds {
  points: readonly ChartPoint[];
  color: string;
  lineProps?: PathProps;
}

const FADE = [
  [0, 0.6],
  [0.4, 0.4],
  [1, 0],
];

/** A line whose colour fades out towards the bottom of the chart. */
export function GradientArea({ points, color, lineProps, ...bounds }: GradientAreaProps) {
  const fade = useId();
  const [first, last] = [points[0], points.at(-1)];
  if (!first || !last) return null;

  const line = linePath(points);
  return (
    <Clipped {...bounds}>
      <Defs>
        <LinearGradient id={fade} gradientUnits="userSpaceOnUse" x1={0} y1={0} x2={0} y2={bounds.bottom}>
          {FADE.map(([offset, opacity]) => (
            <Stop key={offset} offset={offset} stopColor={color} stopOpacity={opacity} />
          ))}
        </LinearGradient>
      </Defs>
      <Path d={`${line}V${bounds.bottom}H${first.x}Z`} fill={`url(#${fade})`} />
      <Path d={line} fill="none" stroke={color} strokeWidth={1} strokeLinejoin="round" {...lineProps} />
    </Clipped>
  );
}

/** Outliers end at the edge of the plotting area. */
export function Clipped({ top, right, bottom, left, children }: Bounds & { children: ReactNode }) {
  const clip = useId();
  return (
    <>
      <Defs>
        <ClipPath id={clip}>
          <Rect x={left} y={top} width={Math.max(0, right - left)} height={Math.max(0, bottom - top)} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${clip})`}>{children}</G>
    </>
  );
}
