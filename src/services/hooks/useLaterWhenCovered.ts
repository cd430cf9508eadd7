import { useIsFocused } from '@react-navigation/native';
import { useDeferredValue } from 'react';

/** For data that several open screens show: the one in front paints a change first, and those behind it follow. */
export function useLaterWhenCovered<Value>(value: Value): Value {
  const later = useDeferredValue(value);
  return useIsFocused() ? value : later;
}
