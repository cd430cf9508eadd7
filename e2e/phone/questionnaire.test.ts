import { Platform } from 'react-native';

import { today } from '../screens/today.ts';
import { navigationBar } from './native/expoNavigationBar';
import { find, press, until } from './support/app';
import { showScreen } from './support/screens';

const onAndroid = Platform.OS === 'android' ? test : test.skip;
const buttonsTurn = (style: string) => until(() => expect(navigationBar.calls('setStyle').at(-1)).toEqual([style]));

onAndroid('the system’s buttons stay visible when the dark questionnaire opens over the light app', async () => {
  await showScreen(today.noPlan);
  await buttonsTurn('dark');
  await press({ button: 'LEARN MORE' });
  await find({ testID: 'plan-learn-more-modal-screen' });
  await buttonsTurn('light');
  await press({ button: 'Close' });
  await buttonsTurn('dark');
});
