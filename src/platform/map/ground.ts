import type { LayerSpecification, StyleSpecification, VectorSourceSpecification } from 'maplibre-gl';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { clock } from '../clock';
import { network } from '../network';
import { withPatience } from '../patience';
import { withReconnect } from '../reconnect';

/** What we take from the map service's style. The look is our own. */
export interface Ground {
  source: VectorSourceSpecification;
  lettering?: { glyphs: string; font: string[] };
}

const STYLE_LIMIT_MS = 5000;
/** Tiles that can't be had keep a map from ever saying that it is drawn. */
const DRAWING_LIMIT_MS = 8000;

const known = new Map<string, Ground>();

function fontOf(layers: LayerSpecification[]): string[] | undefined {
  const fonts = layers.flatMap((layer) => {
    const font = layer.type === 'symbol' && layer.layout?.['text-font'];
    // An expression is a list too, but never of one text.
    return Array.isArray(font) && font.length === 1 ? [font as string[]] : [];
  });
  return fonts.find(([name]) => name?.includes('Regular')) ?? fonts[0];
}

export function groundOf({ sources, glyphs, layers }: StyleSpecification): Ground | undefined {
  const source = Object.values(sources).find(({ type }) => type === 'vector') as Ground['source'] | undefined;
  const font = fontOf(layers);
  return source && { source, lettering: glyphs && font ? { glyphs, font } : undefined };
}

async function fetchGround(styleUrl: string): Promise<Ground | undefined> {
  try {
    const style = await withReconnect(() =>
      withPatience(STYLE_LIMIT_MS, async (signal) => (await fetch(styleUrl, { signal })).json()),
    );
    const ground = groundOf(style);
    if (ground) known.set(styleUrl, ground);
    return ground;
  } catch {
    // The route is what matters.
    return undefined;
  }
}

/**
 * A map starts on a plain ground and gets its tiles when the style has arrived. `onDrawn` is for the library's word
 * that it has nothing left to draw, which counts as loaded only from then on.
 */
export function useGround(styleUrl: string, onLoaded: (() => void) | undefined) {
  const [ground, setGround] = useState(() => known.get(styleUrl));
  const isAwaited = useRef(!ground);
  const isDrawn = useRef(false);
  const isReported = useRef(false);

  function report() {
    if (isReported.current) return;
    isReported.current = true;
    onLoaded?.();
  }
  const reportLater = useEffectEvent(report);
  const hasFailed = useEffectEvent(() => !ground && !isAwaited.current);

  useEffect(() => {
    let isGone = false;
    const timer = clock.setTimeout(reportLater, DRAWING_LIMIT_MS);
    const ask = async () => {
      const arrived = await fetchGround(styleUrl);
      if (isGone) return;
      isAwaited.current = false;
      if (arrived) setGround(arrived);
      else if (isDrawn.current) reportLater();
    };
    if (isAwaited.current) void ask();
    // A run's map stays for hours, and may have been opened without a signal.
    const stopListening = network.onChange((state) => {
      if (state === 'online' && hasFailed()) void ask();
    });
    return () => {
      isGone = true;
      clock.clearTimeout(timer);
      stopListening();
    };
  }, [styleUrl]);

  function onDrawn() {
    isDrawn.current = true;
    if (!isAwaited.current) report();
  }

  return { ground, onDrawn };
}
