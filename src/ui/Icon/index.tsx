import { controls } from './drawings/controls';
import { equipment } from './drawings/equipment';
import { places } from './drawings/places';
import { signs } from './drawings/signs';
import { things } from './drawings/things';
import { training } from './drawings/training';
import type { IconDrawing } from './drawings/types';
import { Path, Svg } from './elements';

const drawings = { ...controls, ...signs, ...things, ...training, ...equipment, ...places };

export type IconName = keyof typeof drawings;

export const iconNames = Object.keys(drawings) as IconName[];

export interface IconProps {
  name: IconName;
  /** Side of the square, in points. */
  size?: number;
  color?: string;
}

/** Beside a long text, browsers would squeeze the drawing. */
const KEEPS_SIZE = { flexShrink: 0 };

/** A single-colour icon. It says nothing to screen readers: the control around it carries the name. */
export function Icon({ name, size = 24, color = '#161616' }: IconProps) {
  const { line, solid }: IconDrawing = drawings[name];
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" style={KEEPS_SIZE} aria-hidden>
      {line && <Path d={line} stroke={color} strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" />}
      {solid && <Path d={solid} fill={color} fillRule="evenodd" />}
    </Svg>
  );
}
