import { Vibration } from 'react-native';

const ON_AND_OFF_MS = [0, 600, 400];

export function vibrate(): () => void {
  Vibration.vibrate(ON_AND_OFF_MS, true);
  return () => Vibration.cancel();
}
