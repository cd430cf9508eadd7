import { triggerFeedback } from '@/ui/feedback';
import type { SoundName } from '@/ui/feedback/sounds';
import { Toast } from '@/ui/Toast';

/** Tells how a change of the activity went, in place of whatever was told before. */
export function notify(text: string, sound?: SoundName): void {
  void triggerFeedback({ sound });
  Toast.hide();
  Toast.show({ type: 'success', text1: text, visibilityTime: 1500 });
}
