import { act } from '@testing-library/react-native/pure';
import { DeviceEventEmitter } from 'react-native';
import { State } from 'react-native-gesture-handler';
import type { TestInstance } from 'test-renderer';

import { until } from './app';

interface Gesture {
  type: string;
  handlerTag: number;
  config: Record<string, unknown>;
  detectorCallbacks: { jsEventHandler(event: object): void };
}

const {
  findGesture,
}: { findGesture(tag: number): Gesture } = require('react-native-gesture-handler/src/handlers/handlersRegistry');

function findPan(view: TestInstance | null): Gesture {
  if (!view) throw new Error('No pan gesture lies around this view');
  const tags: number[] = view.props.handlerTags ?? [];
  return tags.map(findGesture).find(({ type }) => type === 'PanGestureHandler') ?? findPan(view.parent);
}

/** Long enough for a spring to come near its end. */
const REST_FRAMES = 25;

/**
 * Holds a view until the nearest pan gesture begins. Its callbacks get the events that the native recogniser would
 * send; which of several recognisers would win is beyond this test.
 */
export async function grab(view: TestInstance) {
  const { handlerTag, config } = await until(() => findPan(view));
  // Under Jest the library calls them either way; a phone would run them off the UI thread.
  for (const [name, callback] of Object.entries(config.disableReanimated ? {} : config)) {
    if (typeof callback === 'function' && !('__workletHash' in callback)) throw new Error(`${name} is no worklet`);
  }
  let translationX = 0;
  let translationY = 0;

  async function send(states: { oldState?: State; state: State }) {
    const place = {
      x: 20 + translationX,
      y: 20 + translationY,
      absoluteX: 120 + translationX,
      absoluteY: 300 + translationY,
    };
    const handlerData = { ...place, translationX, translationY, velocityX: 0, velocityY: 0 };
    findGesture(handlerTag).detectorCallbacks.jsEventHandler({ handlerTag, ...states, handlerData });
    for (let frame = 0; frame < REST_FRAMES; frame++) await new Promise(outside.nextFrame);
  }

  await send({ oldState: State.UNDETERMINED, state: State.BEGAN });
  await send({ oldState: State.BEGAN, state: State.ACTIVE });
  await send({ state: State.ACTIVE });
  return {
    async moveDown(points: number) {
      translationY += points;
      await send({ state: State.ACTIVE });
    },
    async moveRight(points: number) {
      translationX += points;
      await send({ state: State.ACTIVE });
    },
    lift: () => send({ oldState: State.ACTIVE, state: State.END }),
    /** As when a call comes in. */
    cancel: () => send({ oldState: State.ACTIVE, state: State.CANCELLED }),
  };
}

/** Android's. */
export const pressBackKey = () => act(async () => void DeviceEventEmitter.emit('hardwareBackPress'));
