import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { act, render, screen, waitFor } from '@testing-library/react-native/pure';
import { type ComponentType, createRef, useEffect, useRef } from 'react';
import { Platform, StyleSheet, Text } from 'react-native';
import type { TestInstance } from 'test-renderer';

import { fadeIn, fadeOut, refuseModal } from './native/modal';
import { press, whenQuiet } from './support/app';
import { drawnViews } from './support/inspectViews';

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

const onIOS = Platform.OS === 'ios' ? test : test.skip;

onIOS('a modal that closes while it still fades in is taken away once it has come', async () => {
  const { AppModal } = require('@/ui/AppModal');
  const onHidden = jest.fn();
  const endFade = fadeIn.hold();
  await render(<AppModal isOpen onHidden={onHidden} />);
  await screen.rerender(<AppModal isOpen={false} onHidden={onHidden} />);
  await act(async () => endFade());
  expect(onHidden).toHaveBeenCalledTimes(1);
});

describe('on iOS no modal is held back for ever', () => {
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
    await waitFor(() => expect(putUp).toHaveBeenCalledTimes(2));
    await act(() => outside.wait(1700));
    expect(putUp).toHaveBeenCalledTimes(2);
  });
});

test('a toast shows in the dialog that would cover it, which is so on Android', async () => {
  const { AppModal } = require('@/ui/AppModal');
  const { Toast } = require('@/ui/Toast');
  await render(<AppModal isOpen />);
  await act(async () => Toast.show({ text1: 'Not saved' }));
  expect(screen.queryByText('Not saved') !== null).toBe(Platform.OS === 'android');
});

onIOS(
  'each toast comes in a layer of its own, above the dialogs and modal screens that have opened meanwhile',
  async () => {
    const { ToastHost } = require('@/ui/Toast/ToastHost');
    const { Toast } = require('@/ui/Toast');
    const layerOf = (text: string) => {
      let view = screen.getByText(text).parent;
      while (view && view.type !== 'RNSFullWindowOverlay') view = view.parent;
      return view;
    };
    await render(<ToastHost />);
    await act(async () => Toast.show({ text1: 'Saved' }));
    const first = layerOf('Saved');
    expect(first === null).toBe(false);
    await act(async () => {
      Toast.hide();
      Toast.show({ text1: 'Not sent' });
    });
    expect(layerOf('Not sent') === first).toBe(false);
  },
);

test('a discarded run or session is left only once its question has gone', async () => {
  const { DiscardWorkout } = require('@/running/saving/DiscardWorkout');
  const leave = jest.fn();
  await render(<DiscardWorkout activityType="STRENGTH" disabled={false} onDiscard={leave} />);
  await press({ text: 'Discard' });
  const endFade = fadeOut.hold();
  await press({ text: 'Discard workout' });
  expect(leave).not.toHaveBeenCalled();
  await act(async () => endFade());
  await waitFor(() => expect(leave).toHaveBeenCalledTimes(1));
});

const onAndroid = Platform.OS === 'android' ? test : test.skip;

onAndroid('while a sheet is open, a screen reader finds nothing beneath it', async () => {
  const { AppBottomSheetModal } = require('@/ui/AppBottomSheetModal');
  const { RootHosts } = require('@/app/RootHosts');
  const { withSheets } = require('@/app/withSheets');
  const sheet = createRef<BottomSheetModal>();
  const Screen = withSheets(({ hasSheet }: { hasSheet: boolean }) => (
    <>
      <Text role="heading">screen</Text>
      {hasSheet && (
        <AppBottomSheetModal ref={sheet} aria-label="Sheet">
          <Text role="heading">sheet</Text>
        </AppBottomSheetModal>
      )}
    </>
  ));
  const app = (hasSheet: boolean) => (
    <RootHosts>
      <Screen hasSheet={hasSheet} />
    </RootHosts>
  );
  // Android knows no modal views, which the query itself would heed.
  const isHidden = (view: typeof screen.root): boolean =>
    !!view && (view.props.importantForAccessibility === 'no-hide-descendants' || isHidden(view.parent));
  const readable = () => {
    const texts = screen.queryAllByRole('heading', { includeHiddenElements: true });
    return texts.filter((text) => !isHidden(text)).map(({ children }) => children[0]);
  };
  await render(app(true));
  expect(readable()).toEqual(['screen']);
  await act(async () => sheet.current!.present());
  await waitFor(() => expect(readable()).toEqual(['sheet']));
  await screen.rerender(app(false));
  await waitFor(() => expect(readable()).toEqual(['screen']));
});

describe('from a modal screen', () => {
  const [HOME, MODAL, CARD] = ['SecureRoot', 'PlanMilestone', 'AccountStack'] as const;
  const Blank = () => null;
  const card = { screen: Blank, options: { presentation: 'card' } };

  async function open(screen: ComponentType, { others = [] as string[], presentation = 'containedModal' } = {}) {
    const { NavigationContainer } = require('@react-navigation/native');
    const { createStack } = require('@/app/createStack');
    const { RootHosts } = require('@/app/RootHosts');
    const { SafeAreaInsetsContext } = require('react-native-safe-area-context');
    const modal = { screen, options: { presentation, header: () => <Text>header</Text> } };
    const Stack = createStack(HOME, { [HOME]: card, [MODAL]: modal, [CARD]: card });
    await render(
      <RootHosts>
        <SafeAreaInsetsContext value={{ top: 59, bottom: 34, left: 0, right: 0 }}>
          <NavigationContainer initialState={{ routes: [HOME, MODAL, ...others].map((name) => ({ name })) }}>
            <Stack />
          </NavigationContainer>
        </SafeAreaInsetsContext>
      </RootHosts>,
    );
  }

  test('a card opens above it', async () => {
    await open(Blank, { others: [CARD] });
    const kinds = drawnViews().flatMap(({ props }) => props.stackPresentation ?? []);
    expect(kinds).toEqual(['push', 'containedModal', Platform.OS === 'ios' ? 'fullScreenModal' : 'push']);
  });

  test('a card opens above it too when the modal screen is in a stack beneath', async () => {
    const { createNavigationContainerRef, NavigationContainer } = require('@react-navigation/native');
    const { createStack } = require('@/app/createStack');
    const Inner = createStack(HOME, {
      [HOME]: card,
      [MODAL]: { screen: Blank, options: () => ({ presentation: 'modal' }) },
    });
    const Outer = createStack('TrainTab', { TrainTab: Inner, [CARD]: card });
    const container = createNavigationContainerRef();
    await render(
      <NavigationContainer ref={container}>
        <Outer />
      </NavigationContainer>,
    );
    await act(async () => container.navigate(MODAL));
    await act(async () => container.navigate(CARD));
    const kinds = drawnViews().flatMap(({ props }) => props.stackPresentation ?? []);
    expect(kinds.at(-1)).toBe(Platform.OS === 'ios' ? 'fullScreenModal' : 'push');
  });

  test('a sheet opens above it', async () => {
    const { AppBottomSheetModal } = require('@/ui/AppBottomSheetModal');
    function Opener() {
      const sheet = useRef<BottomSheetModal>(null);
      useEffect(() => sheet.current?.present(), []);
      return (
        <AppBottomSheetModal ref={sheet} aria-label="Sheet">
          <Text>sheet</Text>
        </AppBottomSheetModal>
      );
    }
    await open(Opener);
    const around = (view: TestInstance): TestInstance[] => (view.parent ? [view, ...around(view.parent)] : [view]);
    const sheet = around(await screen.findByText('sheet'));
    // Android draws its screens below all sheets.
    const place = sheet.find(({ props }) => props.stackPresentation)?.props.stackPresentation;
    expect(place).toBe(Platform.OS === 'ios' ? 'containedModal' : undefined);

    // Its shade covers the screen's header, too.
    const header = around(screen.getByText('header', { includeHiddenElements: true }));
    const [above, below] = [sheet, header].map((views, _, [one, other]) => {
      const beside = views.findIndex((view) => one!.includes(view) && other!.includes(view)) - 1;
      return StyleSheet.flatten(views[beside]!.props.style)?.zIndex ?? 0;
    });
    expect(above).toBeGreaterThan(below);
  });

  test.each(['modal', 'fullScreenModal'])('the notch is there or not: %s', async (presentation) => {
    const { useSafeAreaInsets } = require('react-native-safe-area-context');
    const Top = () => <Text>{useSafeAreaInsets().top}</Text>;
    await open(Top, { presentation });
    // On iOS most modal screens are cards that begin below it.
    expect(screen.queryByText('0') !== null).toBe(Platform.OS === 'ios' && presentation === 'modal');
  });
});
