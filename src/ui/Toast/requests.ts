import { clock, type TimerId } from '@/platform/clock';
import { createListeners } from '@/platform/listeners';

import type { ToastType } from './ToastMessage';

export interface ToastRequest {
  /** "success" unless given. */
  type?: ToastType;
  text1: string;
  /** Milliseconds. */
  visibilityTime?: number;
  /** False keeps the toast until `hide`. */
  autoHide?: boolean;
  position?: 'top' | 'bottom';
  bottomOffset?: number;
  onPress?: () => void;
}

export interface ShownToast extends ToastRequest {
  id: number;
}

const DEFAULT_TIME_MS = 4000;

let waiting: ShownToast[] = [];
let timer: TimerId | null = null;
let lastId = 0;
const listeners = createListeners();

function showFirst() {
  clock.clearTimeout(timer);
  const [first] = waiting;
  if (first && first.autoHide !== false) timer = clock.setTimeout(hide, first.visibilityTime ?? DEFAULT_TIME_MS);
  listeners.tell();
}

/** Takes away the one with this text, shown or waiting. */
function remove(text: string) {
  const [shown] = waiting;
  waiting = waiting.filter(({ text1 }) => text1 !== text);
  if (waiting[0] !== shown) showFirst();
}

function hide() {
  if (waiting[0]) remove(waiting[0].text1);
}

/** A short message over whatever screen is open. Toasts wait for each other: hide the last to replace it at once. */
export const Toast = {
  show(request: ToastRequest): void {
    const [shown] = waiting;
    // Pressing in vain three times needn't show the same sentence for three times as long.
    const others = waiting.filter(({ text1 }) => text1 !== request.text1);
    waiting = [...others, { ...request, id: ++lastId }];
    if (waiting[0] !== shown) showFirst();
  },
  hide,
  remove,
};

export const readShownToast = (): ShownToast | undefined => waiting[0];

export const onShownToast = listeners.add;
