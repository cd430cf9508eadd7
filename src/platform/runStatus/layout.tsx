import { HStack, Image, ProgressView, Spacer, Text, VStack } from '@expo/ui/swift-ui';
import { font, foregroundStyle, lineLimit, monospacedDigit, padding, tint } from '@expo/ui/swift-ui/modifiers';
import type { LiveActivityLayout } from 'expo-widgets';

import type { LiveCard } from './card';

/**
 * The build turns this function into a text, which iOS runs outside the app. It can use its argument, and the views and
 * modifiers above under their own names; nothing else.
 */
export function runLayout(card: LiveCard): LiveActivityLayout {
  'widget';
  const { labels, step } = card;
  const quiet = [font({ size: 13 }), foregroundStyle({ type: 'hierarchical', style: 'secondary' }), lineLimit(1)];
  const strong = [font({ size: 15, weight: 'semibold' }), monospacedDigit(), lineLimit(1)];
  const icon = <Image systemName={card.autoPaused ? 'pause.fill' : 'figure.run'} />;

  const figure = (label: string, value: string) => (
    <VStack alignment="leading" spacing={0}>
      <Text modifiers={[font({ size: 24, weight: 'bold' }), monospacedDigit(), lineLimit(1)]}>{value}</Text>
      <Text modifiers={quiet}>{label}</Text>
    </VStack>
  );
  const figures = (
    <HStack>
      {figure(labels.distance, card.distance)}
      <Spacer />
      {figure(labels.time, card.movingTime)}
      <Spacer />
      {figure(labels.average, card.avgPace)}
    </HStack>
  );
  const lap = (
    <VStack alignment="leading" spacing={4}>
      <HStack>
        <Text modifiers={strong}>{step ? step.description : labels.lap}</Text>
        <Spacer />
        <Text modifiers={quiet}>{[card.lapDistance, card.lapMovingTime, card.lapPace].join(' · ')}</Text>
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
    compactTrailing: <Text modifiers={strong}>{card.movingTime}</Text>,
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
