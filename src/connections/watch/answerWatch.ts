import { watch, type WatchMessage, type WatchReply } from '@/platform/watch';
import { initTts, speak } from '@/running/speech';
import { logger } from '@/services/logger';

let speech: Promise<void> | undefined;

async function speakCue(text: string) {
  await (speech ??= initTts());
  speak(text, true);
}

/** What the phone does for our app on the watch while its runner is out, and what it says to that. */
export function answerWatch(message: WatchMessage): WatchReply {
  logger.info('Message received', JSON.stringify(message));
  const hasHeadphone = watch.hasHeadphones();
  logger.info('Has headphone connected', hasHeadphone);
  if (message.action === 'checkHeadsetIsConnected') return { success: hasHeadphone };
  const cue = message.action === 'playAudioCue' && hasHeadphone ? message.message : undefined;
  if (!cue) return { success: false, hasHeadphone };
  logger.info('Playing audio cue', cue);
  void speakCue(cue);
  return { success: true, hasHeadphone };
}
