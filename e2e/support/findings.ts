import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

import type Axe from 'axe-core';
import type { Page } from 'playwright-core';

import { INSETS } from '../../src/platform/simulator/insets.ts';
import { scrollToEnd } from './screen.ts';

const AXE = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

const AXE_OPTIONS: Axe.RunOptions = {
  resultTypes: ['violations'],
  elementRef: true,
  iframes: false,
  rules: {
    // The palette is given.
    'color-contrast': { enabled: false },
    // Screen readers on phones scroll by themselves, and Chromium lets a keyboard into whatever scrolls.
    'scrollable-region-focusable': { enabled: false },
    // About style sheets of the reader's own, which phones don't have. It would be a third of the work.
    'avoid-inline-spacing': { enabled: false },
    // Never serious, and another fifth.
    region: { enabled: false },
    'hidden-content': { enabled: false },
    'focus-order-semantics': { enabled: false },
  },
};

/** What would seriously hinder somebody who uses a screen reader or a keyboard. */
export async function accessibilityFindings(page: Page): Promise<string[]> {
  if (!(await page.evaluate(() => 'axe' in window))) await page.addScriptTag({ content: AXE });
  return [...(await page.evaluate(seriousViolations, AXE_OPTIONS)), ...(await page.evaluate(muteCharts))];
}

/** Runs in the page. */
async function seriousViolations(options: Axe.RunOptions): Promise<string[]> {
  const { axe } = window as unknown as { axe: typeof Axe };
  // Or it would write out every element that it looks at, with all within, which takes half of its time.
  axe.configure({ noHtml: true });
  const { violations } = await axe.run(options);
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .map(({ id, help, nodes }) => {
      const html = nodes[0]!.element!.outerHTML.replace(/ (class|style)="[^"]*"/g, '');
      return `${id} (${nodes.length}×): ${help}: ${html.slice(0, 200)}`;
    });
}

/**
 * Runs in the page. The drawing itself says nothing: a chart's figures belong to its name or value, after a colon. They
 * come together with the drawing, which may be a little later.
 */
async function muteCharts(): Promise<string[]> {
  const LONGEST_WAIT_MS = 10_000;
  const start = performance.now();
  for (;;) {
    const mute = [...document.querySelectorAll('[aria-label*=" chart"]')]
      .map((chart) => `${chart.ariaLabel} ${chart.ariaValueText ?? ''}`)
      .filter((words) => !/: .*\d/.test(words));
    if (mute.length === 0 || performance.now() - start > LONGEST_WAIT_MS) {
      return mute.map((words) => `a chart without values: ${words}`);
    }
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
}

/** A launch waits only seconds for these and then goes on without them. A busy machine is enough for that. */
const SLOW_LAUNCH = /(Reading the profile|Setting up the outside services|who is signed in) failed Timeout/;

/** What the app has logged as an error since the last call. A production build tells crash reporting, not the console. */
export async function takeReportedErrors(page: Page): Promise<string[]> {
  const errors = await page.evaluate(() =>
    window.device.calls
      .splice(0)
      .flatMap(({ facility, call, args }) =>
        facility === 'crashReports' && call === 'error' ? `reported: ${args[0]}` : [],
      ),
  );
  return errors.filter((error) => !SLOW_LAUNCH.test(error));
}

/** Texts and buttons beside the notch or under the home bar that no scrolling brings out. Leaves the screen scrolled. */
export async function insetFindings(page: Page): Promise<string[]> {
  const atTop = await page.evaluate(stuckInStrip, { edge: 'top', height: INSETS.top } as const);
  await scrollToEnd(page);
  const atBottom = await page.evaluate(stuckInStrip, { edge: 'bottom', height: INSETS.bottom } as const);
  return [
    ...atTop.map((name) => `beside the notch: ${name}`),
    ...atBottom.map((name) => `under the home bar: ${name}`),
  ];
}

/** Runs in the page. */
function stuckInStrip({ edge, height }: { edge: 'top' | 'bottom'; height: number }): string[] {
  // Lines and touch areas are a little bigger than what is seen of them.
  const SLACK = 4;
  /** Anything taller is a backdrop or a card, whose own texts are looked at. */
  const TALLEST_BUTTON = 100;
  const [from, to] = edge === 'top' ? [0, height - SLACK] : [innerHeight - height + SLACK, innerHeight];

  function scrollsOut(element: Element | null): boolean {
    if (!element) return false;
    const { scrollTop, scrollHeight, clientHeight } = element;
    const room = edge === 'top' ? scrollTop : scrollHeight - clientHeight - scrollTop;
    return (room > 1 && /auto|scroll/.test(getComputedStyle(element).overflowY)) || scrollsOut(element.parentElement);
  }

  function isStuck(element: Element, box: DOMRect): boolean {
    const [top, bottom] = [Math.max(box.top, from), Math.min(box.bottom, to)];
    if (bottom <= top || !element.checkVisibility({ opacityProperty: true, visibilityProperty: true })) return false;
    const inFront = document.elementFromPoint(box.left + box.width / 2, (top + bottom) / 2);
    return !!inFront && (element.contains(inFront) || inFront.contains(element)) && !scrollsOut(element);
  }

  const found = new Set<string>();
  for (const button of document.querySelectorAll('button, a, input, [role=button], [role=tab]')) {
    const box = button.getBoundingClientRect();
    if (box.height < TALLEST_BUTTON && isStuck(button, box)) found.add(button.ariaLabel ?? button.textContent);
  }
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  for (let text = texts.nextNode(); text; text = texts.nextNode()) {
    const range = document.createRange();
    range.selectNode(text);
    if (isStuck(text.parentElement!, range.getBoundingClientRect())) found.add(text.textContent!);
  }
  return [...found];
}
