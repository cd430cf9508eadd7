import { fireEvent } from '@testing-library/react-native/pure';
import { Platform } from 'react-native';

import { profile } from '../screens/profile.ts';
import { datePicker } from './native/dateTimePicker';
import { find, press, pressWhenEnabled, screen, whenQuiet } from './support/app';
import { showScreen } from './support/screens';

const calendar = () => screen.container.queryAll(({ type }) => type === 'RNDateTimePicker')[0];
const report = (date: Date) => fireEvent(calendar()!, 'change', { nativeEvent: { timestamp: date.getTime() } });

test('a date of birth is picked in one opening, the year first', async () => {
  const born = new Date('1990-06-17');
  datePicker.answer('open', async () => ({ action: 'dateSetAction', timestamp: born.getTime(), utcOffset: 0 }));
  await showScreen({ ...profile.dateOfBirth, world: { now: '2027-03-10T12:00:00Z' } });
  await press({ text: /^DATE/ });

  if (Platform.OS === 'ios') {
    await report(new Date('1990-03-10'));
    await report(new Date('1990-06-10'));
    await report(born);
    expect(calendar()).toBeUndefined();
  } else {
    expect(datePicker.calls('open')).toMatchObject([[{ startOnYearSelection: true, timeZoneName: 'UTC' }]]);
  }

  await find({ text: /17.*1990/ });
  await pressWhenEnabled({ testID: 'continue-button' });
  await find({ testID: 'whats-your-race-time-screen' });
  await whenQuiet();
});
