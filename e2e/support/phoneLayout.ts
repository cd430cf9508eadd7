import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';

import type { Page } from 'playwright-core';
import type * as YogaLibrary from 'yoga-layout';
import type { Node } from 'yoga-layout';

/** A module and all that it imports as one address. Serving the files would keep the browser from caching the app. */
function addressOf(file: string): string {
  const code = readFileSync(file, 'utf8').replace(
    /(from|import) ['"](\.[^'"]+)['"]/g,
    (_, word: string, path: string) => `${word} '${addressOf(join(dirname(file), path))}'`,
  );
  return `data:text/javascript;base64,${Buffer.from(code).toString('base64')}`;
}

const YOGA = addressOf(createRequire(import.meta.url).resolve('yoga-layout'));

/**
 * What a phone would leave no room. Phones lay views out with Yoga, where a view with a `flex` of 1 in a parent without
 * a height has none either, while browsers fit it to its content. So what the page shows is laid out once more, with Yoga.
 */
export const phoneLayoutFindings = (page: Page): Promise<string[]> => page.evaluate(layOutLikePhones, YOGA);

/** Runs in the page. */
async function layOutLikePhones(library: string): Promise<string[]> {
  const { default: Yoga }: typeof YogaLibrary = await import(library);
  const EDGES = { left: Yoga.EDGE_LEFT, top: Yoga.EDGE_TOP, right: Yoga.EDGE_RIGHT, bottom: Yoga.EDGE_BOTTOM };

  // As React Native sets it up.
  const config = Yoga.Config.create();
  config.setErrata(Yoga.ERRATA_ALL);
  config.setPointScaleFactor(devicePixelRatio);

  // The classes that the browser's `Text` has, on its own and within another.
  const isText = (element: Element) => /\bcss-(tjs58n|ga6saq)\b/.test(element.className);
  const hasOwnSize = (element: Element) =>
    !(element instanceof HTMLElement) || /^(input|textarea|canvas|video|iframe|label)$/i.test(element.tagName);
  const laidOut: { element: HTMLElement; node: Node }[] = [];
  const sizeInBrowser = new Map(
    [...document.querySelectorAll<HTMLElement>('#root *')].map((element) => [
      element,
      { width: element.offsetWidth, height: element.offsetHeight },
    ]),
  );

  // Yoga shrinks only what asks for it; browsers shrink everything, unless a style forbids it.
  const noShrinking = document.createElement('style');
  noShrinking.textContent = ':where(*) { flex-shrink: 0 }';
  document.head.prepend(noShrinking);
  const ruler = document.body.appendChild(document.createElement('div'));
  ruler.style.cssText =
    'position: fixed; width: 1px; height: 1px; overflow: hidden; contain: strict; visibility: hidden';

  function measureText(element: HTMLElement): Parameters<Node['setMeasureFunc']>[0] {
    const holder = ruler.appendChild(document.createElement('div'));
    holder.style.cssText = 'position: absolute; width: 5000px';
    const copy = holder.appendChild(element.cloneNode(true) as HTMLElement);
    const set = (styles: Record<string, string>) =>
      Object.entries(styles).forEach(([name, value]) => copy.style.setProperty(name, value, 'important'));
    set({ position: 'absolute', inset: 'auto', margin: '0', padding: '0', border: '0', height: 'auto' });
    set({ 'min-width': '0', 'min-height': '0', 'max-width': 'none', 'max-height': 'none', width: 'max-content' });
    const oneLine = copy.getBoundingClientRect();
    return (width, widthMode, height, heightMode) => {
      const wraps = widthMode !== Yoga.MEASURE_MODE_UNDEFINED && width < oneLine.width - 0.5;
      if (wraps) set({ width: `${width}px` });
      const needed = wraps ? copy.getBoundingClientRect().height : oneLine.height;
      return {
        width: widthMode === Yoga.MEASURE_MODE_EXACTLY || wraps ? width : oneLine.width,
        height:
          heightMode === Yoga.MEASURE_MODE_EXACTLY
            ? height
            : heightMode === Yoga.MEASURE_MODE_AT_MOST
              ? Math.min(needed, height)
              : needed,
      };
    };
  }

  function build(element: HTMLElement): Node | undefined {
    const styles = element.computedStyleMap();
    const used = getComputedStyle(element);
    const read = (name: string) => String(styles.get(name) ?? '');
    if (read('display') === 'none') return undefined;
    const length = (name: string) => {
      const [, number, unit] = /^(-?[\d.e-]+)(px|%)$/.exec(read(name)) ?? [];
      return number === undefined ? undefined : unit === '%' ? (`${Number(number)}%` as const) : Number(number);
    };
    /** Such as `ALIGN_FLEX_START` for "flex-start"; undefined for what only browsers know, like "normal". */
    const constant = <Value>(kind: string, name: string) =>
      (Yoga as unknown as Record<string, Value | undefined>)[
        `${kind}_${read(name).toUpperCase().replaceAll('-', '_')}`
      ];

    const node = Yoga.Node.createWithConfig(config);
    laidOut.push({ element, node });
    node.setWidth(length('width'));
    node.setHeight(length('height'));
    node.setMinWidth(length('min-width') || undefined);
    node.setMinHeight(length('min-height') || undefined);
    // Browsers give every text a `max-width` of 100 %.
    node.setMaxWidth(isText(element) ? undefined : length('max-width'));
    node.setMaxHeight(length('max-height'));
    for (const [side, edge] of Object.entries(EDGES)) {
      node.setMargin(edge, read(`margin-${side}`) === 'auto' ? 'auto' : length(`margin-${side}`));
      node.setPadding(edge, length(`padding-${side}`));
      node.setBorder(edge, parseFloat(used.getPropertyValue(`border-${side}-width`)));
      node.setPosition(edge, length(side));
    }
    node.setPositionType(
      /absolute|fixed/.test(read('position')) ? Yoga.POSITION_TYPE_ABSOLUTE : Yoga.POSITION_TYPE_RELATIVE,
    );
    node.setFlexGrow(Number(used.flexGrow));
    node.setFlexShrink(Number(used.flexShrink));
    // A `flex` of 1 starts from 0 %, which Yoga would take for "auto" in a parent without a height.
    if (read('flex-basis') !== 'auto') node.setFlexBasis(parseFloat(read('flex-basis')) ? length('flex-basis') : 0);
    node.setFlexDirection(constant('FLEX_DIRECTION', 'flex-direction') ?? Yoga.FLEX_DIRECTION_COLUMN);
    node.setFlexWrap(read('flex-wrap') === 'wrap' ? Yoga.WRAP_WRAP : Yoga.WRAP_NO_WRAP);
    node.setAlignItems(constant('ALIGN', 'align-items') ?? Yoga.ALIGN_STRETCH);
    node.setAlignSelf(constant('ALIGN', 'align-self') ?? Yoga.ALIGN_AUTO);
    node.setAlignContent(constant('ALIGN', 'align-content') ?? Yoga.ALIGN_FLEX_START);
    node.setJustifyContent(constant('JUSTIFY', 'justify-content') ?? Yoga.JUSTIFY_FLEX_START);
    node.setOverflow(
      /auto|scroll/.test(used.overflow)
        ? Yoga.OVERFLOW_SCROLL
        : /hidden|clip/.test(used.overflow)
          ? Yoga.OVERFLOW_HIDDEN
          : Yoga.OVERFLOW_VISIBLE,
    );
    node.setGap(Yoga.GUTTER_ROW, length('row-gap'));
    node.setGap(Yoga.GUTTER_COLUMN, length('column-gap'));
    const [, across, down] = /^([\d.]+) \/ ([\d.]+)$/.exec(used.aspectRatio) ?? [];
    if (across && down) node.setAspectRatio(Number(across) / Number(down));

    if (isText(element)) {
      node.setMeasureFunc(measureText(element));
    } else if (hasOwnSize(element)) {
      const box = element.getBoundingClientRect();
      node.setMeasureFunc((width, widthMode, height, heightMode) => ({
        width: widthMode === Yoga.MEASURE_MODE_EXACTLY ? width : box.width,
        height: heightMode === Yoga.MEASURE_MODE_EXACTLY ? height : box.height,
      }));
    } else {
      childrenOf(element)
        .flatMap((child) => build(child) ?? [])
        .forEach((child, index) => node.insertChild(child, index));
    }
    return node;
  }

  /** Phones have no elements for the browser's own pictures, nor for those without a box. */
  const childrenOf = (element: Element): HTMLElement[] =>
    ([...element.children] as HTMLElement[])
      .filter((child) => !/^(img|style|script)$/i.test(child.tagName))
      .flatMap((child) => (getComputedStyle(child).display === 'contents' ? childrenOf(child) : [child]));

  const root = build(document.getElementById('root')!)!;
  root.setWidth(innerWidth);
  root.setHeight(innerHeight);
  root.calculateLayout(innerWidth, innerHeight, Yoga.DIRECTION_LTR);
  // A line more or less, or a pixel, is no loss.
  const isLost = (onPhone: number, inBrowser: number) => onPhone < inBrowser / 2 - 1;
  const findings = laidOut.flatMap(({ element, node }) => {
    const { width, height } = sizeInBrowser.get(element) ?? { width: 0, height: 0 };
    const phone = node.getComputedLayout();
    const isSeen = width > 0 && height > 0 && element.checkVisibility({ visibilityProperty: true });
    if (!isSeen || !(isLost(phone.width, width) || isLost(phone.height, height))) return [];
    const sizes = `${Math.round(phone.width)} × ${Math.round(phone.height)} instead of ${width} × ${height}`;
    return `on a phone "${element.textContent.slice(0, 40)}" would be ${sizes}`;
  });
  root.freeRecursive();
  noShrinking.remove();
  ruler.remove();
  return findings;
}
