import { clock } from '@/platform/clock';

let region: HTMLElement | undefined;

/** Browsers read out what changes in a live region that was there before. */
export function announce(text: string): void {
  if (!region) {
    region = document.body.appendChild(document.createElement('div'));
    region.ariaLive = 'polite';
    region.style.cssText = 'position: fixed; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
  }
  region.textContent = '';
  clock.setTimeout(() => (region!.textContent = text), 100);
}
