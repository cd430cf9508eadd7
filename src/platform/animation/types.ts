import type { StyleProp, ViewStyle } from 'react-native';

/** What `require('….lottie')` gives. */
export type AnimationSource = number | string;

export interface AnimationProps {
  source: AnimationSource;
  /** False holds the animation where it is. From its end it begins anew. */
  playing: boolean;
  loop: boolean;
  /** Milliseconds of one run, when not the file's own. */
  duration?: number;
  /** New colours by the names of the file's layers. */
  layerColors?: Record<string, string>;
  fit?: 'contain' | 'cover';
  style?: StyleProp<ViewStyle>;
  /** Its first frame can be drawn. */
  onLoad?: () => void;
  /** A run that doesn't loop has reached its end. */
  onFinish?: () => void;
}
