import { Platform } from 'react-native';

import { goal } from '../screens/goal.ts';
import { today } from '../screens/today.ts';
import { navigationBar } from './native/expoNavigationBar';
import { find, press, screen, until } from './support/app';
import { pressBackKey } from './support/gestures';
import { showScreen } from './support/screens';

const onAndroid = Platform.OS === 'android' ? test : test.skip;
const buttonsTurn = (style: string) => until(() => expect(navigationBar.calls('setStyle').at(-1)).toEqual([style]));

onAndroid(
  'the dark questionnaire opens over the light app with visible system buttons, and the back key leaves it',
  async () => {
    await showScreen(today.noPlan);
    await buttonsTurn('dark');
    await press({ button: 'LEARN MORE' });
    await find({ testID: 'plan-learn-more-modal-screen' });
    await buttonsTurn('light');
    await press({ button: 'Continue' });
    await find({ text: /race time/ });
    await pressBackKey();
    await find({ testID: 'plan-learn-more-modal-screen' });
    await pressBackKey();
    await find({ testID: 'train-tab' });
    await buttonsTurn('dark');
  },
);

test('a step back keeps the answers of the questions that it closes', async () => {
  const goBack = () => (Platform.OS === 'android' ? pressBackKey() : press({ button: 'Go back' }));
  await showScreen(goal.question);
  await press({ testID: 'distance' });
  await press({ testID: 'tenK' });
  await press({ button: 'Continue' });
  await press({ testID: 'Hilly' });
  await goBack();
  await find({ text: 'Choose run a distance goal' });
  await goBack();
  await press({ testID: 'distance' });
  await until(() => screen.getByRole('radio', { name: /10k/i, checked: true }));
  await press({ button: 'Continue' });
  await until(() => screen.getByRole('radio', { name: /Hilly/, checked: true }));
});
