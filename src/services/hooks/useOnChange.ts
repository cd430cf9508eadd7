import { useEffect, useEffectEvent, useRef } from 'react';

/** Acts when a value goes from one known state to another: not when it first becomes known. */
export function useOnChange<T>(value: T | undefined, act: (before: T) => unknown): void {
  const last = useRef(value);
  const onChange = useEffectEvent(act);
  useEffect(() => {
    if (value === undefined) return;
    if (last.current !== undefined && last.current !== value) onChange(last.current);
    last.current = value;
  }, [value]);
}
