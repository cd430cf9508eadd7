import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';

import { AppBackButton, appBackButtonTestIDs } from '.';

type Props = ComponentProps<typeof AppBackButton>;

const Root = createNativeStackNavigator();
const Inner = createNativeStackNavigator();

/** Opens the given screens in a stack inside the signed-in or signed-out root, and presses the button of the last one. */
function leave(props: Partial<Props> & { givesNavigation?: boolean }, screens: string[], root = 'SecureRoot') {
  const ref = createNavigationContainerRef();
  const { givesNavigation, ...buttonProps } = props;
  const Screen = ({ navigation }: { navigation: Props['navigation'] }) => (
    <AppBackButton {...buttonProps} navigation={givesNavigation ? navigation : undefined} />
  );
  const Stack = () => (
    <Inner.Navigator screenOptions={{ headerShown: false }}>
      {['First', 'Second', 'Third'].map((name) => (
        <Inner.Screen key={name} name={name} component={Screen as never} />
      ))}
    </Inner.Navigator>
  );
  const inner = { routes: screens.map((name) => ({ name })) };
  const under = props.closeStack ? [{ name: root }] : [];
  render(
    <NavigationContainer ref={ref} initialState={{ routes: [...under, { name: 'Stack', state: inner }] }}>
      <Root.Navigator screenOptions={{ headerShown: false }}>
        <Root.Screen name="Stack" component={Stack} />
        <Root.Screen name={root}>{() => null}</Root.Screen>
      </Root.Navigator>
    </NavigationContainer>,
  );
  const buttons = screen.getAllByTestId(appBackButtonTestIDs.button);
  act(() => void fireEvent.click(buttons.at(-1)!));
  return ref.getCurrentRoute()?.name;
}

test.each<[string, Parameters<typeof leave>[0], string[], string]>([
  ['goes back one screen', {}, ['First', 'Second', 'Third'], 'Second'],
  ['goes back to the top', { popToTop: true, givesNavigation: true }, ['First', 'Second', 'Third'], 'First'],
  ['closes its whole stack', { closeStack: true }, ['First', 'Second'], 'SecureRoot'],
  ['leads home from a stack’s only screen', {}, ['First'], 'SecureRoot'],
  [
    'leads home when told to go to the top from there',
    { popToTop: true, givesNavigation: true },
    ['First'],
    'SecureRoot',
  ],
])('%s', (_, props, screens, target) => {
  expect(leave(props, screens)).toBe(target);
});

test('runs its own action instead of leaving', () => {
  const customOnPress = jest.fn();
  expect(leave({ customOnPress, closeStack: true }, ['First', 'Second'])).toBe('Second');
  expect(customOnPress).toHaveBeenCalledTimes(1);
});
