import { act, render, screen } from '@testing-library/react-native/pure';
import { useEffect } from 'react';
import { Platform, Text } from 'react-native';

import { fadeOut, refuseModal } from './native/modal';
import { whenQuiet } from './support/app';

test('a modal that replaces another shows at once on Android, and on iOS once the other has gone', async () => {
  const { AppModal } = require('@/ui/AppModal');
  const modals = (open: string) =>
    ['list', 'alarm'].map((name) => (
      <AppModal key={name} isOpen={name === open}>
        <Text>{name}</Text>
      </AppModal>
    ));
  await render(<>{modals('list')}</>);
  expect(screen.queryByText('list')).not.toBeNull();

  const endFade = fadeOut.hold();
  await screen.rerender(<>{modals('alarm')}</>);
  expect(screen.queryByText('alarm') !== null).toBe(Platform.OS === 'android');
  await act(async () => endFade());
  await whenQuiet();
  expect(screen.queryByText('alarm')).not.toBeNull();
});

describe('on iOS no modal is held back for ever', () => {
  const onIOS = Platform.OS === 'ios' ? test : test.skip;

  onIOS.each(['closes', 'goes with its screen'])('not by one that %s and never says so', async (how) => {
    const { AppModal } = require('@/ui/AppModal');
    const modals = (isAlarm: boolean) => (
      <>
        {(!isAlarm || how === 'closes') && <AppModal isOpen={!isAlarm} />}
        <AppModal isOpen={isAlarm}>
          <Text>alarm</Text>
        </AppModal>
      </>
    );
    await render(modals(false));
    const endFade = fadeOut.hold();
    await screen.rerender(modals(true));
    expect(screen.queryByText('alarm')).toBeNull();
    await screen.findByText('alarm', {}, { timeout: 5000 });
    await act(async () => endFade());
  });

  onIOS('one that was refused is put up anew, once', async () => {
    const { AppModal } = require('@/ui/AppModal');
    const putUp = jest.fn();
    function Content() {
      useEffect(() => void putUp(), []);
      return null;
    }
    refuseModal();
    await render(
      <AppModal isOpen>
        <Content />
      </AppModal>,
    );
    for (const count of [2, 2]) {
      await act(() => outside.wait(1700));
      expect(putUp).toHaveBeenCalledTimes(count);
    }
  });
});
