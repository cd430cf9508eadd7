import type { NavigationProp, ParamListBase } from '@react-navigation/native';

import { PlanChangedError } from '@/api';
import { isRecorderBusy } from '@/services/recordingStatus';
import { strings } from '@/text';
import { NOTIFICATION_SOUND, triggerFeedback } from '@/ui/feedback';
import { Toast, type ToastRequest } from '@/ui/Toast';

const TOAST_MS = 1500;
const READING_MS = 4000;

let lastText = '';

/** Ticks follow each other faster than toasts end, so each takes the last one's place. Other news is read to its end. */
export function showTickToast(request: ToastRequest): void {
  Toast.remove(lastText);
  lastText = request.text1;
  Toast.show({ visibilityTime: TOAST_MS, ...request });
}

/** How completing a workout or a week feels, wherever it happens. */
export function celebrate(praise: string): void {
  void triggerFeedback({ sound: NOTIFICATION_SOUND });
  showTickToast({ type: 'success', text1: praise });
}

/** What becomes of a change of a workout that failed: where trying again can't help, nobody is asked to. */
export const failureToast = (error: unknown): ToastRequest =>
  error instanceof PlanChangedError
    ? { type: 'error', text1: strings.feedback.planChanged, visibilityTime: READING_MS }
    : { type: 'error', text1: strings.common.error };

export const tellOfFailure = (error?: unknown): void => showTickToast(failureToast(error));

type Screen = Pick<NavigationProp<ParamListBase>, 'isFocused' | 'addListener'>;

/** On a slow line the runner may be out on a run by the time of the answer. What it leads to comes after that. */
export function onceRunIsOver(screen: Screen | undefined, open: () => void): void {
  if (!screen || screen.isFocused() || !isRecorderBusy()) return open();
  const stop = screen.addListener('focus', () => {
    stop();
    open();
  });
}
