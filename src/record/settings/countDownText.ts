import { strings } from '@/text';

export function countDownText(seconds: number): string {
  const texts = strings.recordActivitySettings;
  if (seconds === 0) return texts.countdownOff;
  return seconds === 1 ? texts.oneSecond : `${seconds} ${texts.seconds}`;
}
