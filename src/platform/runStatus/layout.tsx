import { HStack, Image, Overlay, ProgressView, Spacer, Text, VStack } from '@expo/ui/swift-ui';
import {
  font,
  foregroundStyle,
  hidden,
  lineLimit,
  minimumScaleFactor,
  monospacedDigit,
  multilineTextAlignment,
  padding,
  tint,
} from '@expo/ui/swift-ui/modifiers';
import type { LiveActivityLayout } from 'expo-widgets';
import type { ReactNode } from 'react';

import type { LiveCard } from './card';

/**
 * The build turns this function into a text, which iOS runs outside the app. It can use its argument, and the views and
 * modifiers above under their own names; nothing else.
 */
export function runLayout(card: LiveCard): LiveActivityLayout {
  'widget';
  const { labels, step } = card;
  const quiet = [
    font({ size: 13 }),
    monospacedDigit(),
    foregroundStyle({ type: 'hierarchical', style: 'secondary' }),
    lineLimit(1),
  ];
  const strong = [font({ size: 15, weight: 'semibold' }), monospacedDigit(), lineLimit(1)];
  const large = [font({ size: 24, weight: 'bold' }), monospacedDigit(), lineLimit(1)];
  const icon = <Image systemName={card.autoPaused ? 'pause.fill' : 'figure.run'} />;

  // A text that counts takes all the width there is. It lies over an unseen one that has room for one digit more.
  const counting = (
    from: number | undefined,
    text: string,
    style: typeof quiet,
    side: 'leading' | 'trailing',
    before = '',
    after = '',
  ) => {
    if (!from || !card.countsUntil) return <Text modifiers={style}>{before + text + after}</Text>;
    const interval = { lower: new Date(from), upper: new Date(card.countsUntil) };
    return (
      <Overlay alignment={side}>
        <Text modifiers={[...style, hidden()]}>{before + '0' + text + after}</Text>
        <Overlay.Content>
          <Text modifiers={[...style, minimumScaleFactor(0.8), multilineTextAlignment(side)]}>
            {before}
            <Text timerInterval={interval} countsDown={false} />
            {after}
          </Text>
        </Overlay.Content>
      </Overlay>
    );
  };

  const figure = (label: string, value: ReactNode) => (
    <VStack alignment="leading" spacing={0}>
      {value}
      <Text modifiers={quiet}>{label}</Text>
    </VStack>
  );
  const figures = (
    <HStack>
      {figure(labels.distance, <Text modifiers={large}>{card.distance}</Text>)}
      <Spacer />
      {figure(labels.time, counting(card.countsFrom, card.movingTime, large, 'leading'))}
      <Spacer />
      {figure(labels.average, <Text modifiers={large}>{card.avgPace}</Text>)}
    </HStack>
  );
  const lap = (
    <VStack alignment="leading" spacing={4}>
      <HStack>
        <Text modifiers={strong}>{step ? step.description : labels.lap}</Text>
        <Spacer />
        {counting(
          card.lapCountsFrom,
          card.lapMovingTime,
          quiet,
          'trailing',
          `${card.lapDistance} · `,
          ` · ${card.lapPace}`,
        )}
      </HStack>
      {step ? <ProgressView value={card.progress} modifiers={[tint(step.color)]} /> : null}
    </VStack>
  );
  const status = <Text modifiers={quiet}>{card.autoPaused ? labels.autoPaused : card.lapSet}</Text>;

  return {
    banner: (
      <VStack alignment="leading" spacing={8} modifiers={[padding({ all: 14 })]}>
        <HStack>
          {icon}
          <Text modifiers={strong}>{card.title}</Text>
          <Spacer />
          {status}
        </HStack>
        {figures}
        {lap}
      </VStack>
    ),
    compactLeading: icon,
    compactTrailing: counting(card.countsFrom, card.movingTime, strong, 'trailing'),
    minimal: icon,
    expandedLeading: icon,
    expandedTrailing: status,
    expandedBottom: (
      <VStack alignment="leading" spacing={8}>
        {figures}
        {lap}
      </VStack>
    ),
  };
}
