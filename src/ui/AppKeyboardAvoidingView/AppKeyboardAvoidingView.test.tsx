import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { INSETS } from '@/platform/simulator/insets';
import { calls } from '@/testing';

import { AppKeyboardAvoidingView } from '.';

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef();
const Resizing = () => <AppKeyboardAvoidingView keyboardAdjust="adjustResize" />;
const Panning = () => <AppKeyboardAvoidingView />;

test('on Android each screen has the keyboard’s mode that it asks for, also when it is come back to', () => {
  render(
    <SafeAreaInsetsContext value={INSETS}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="Post" component={Resizing} />
          <Stack.Screen name="Comment" component={Resizing} />
          <Stack.Screen name="Name" component={Panning} />
          <Stack.Screen name="Feed">{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaInsetsContext>,
  );
  const mode = () => calls('screen', 'setKeyboardMode').at(-1)?.[0];
  expect(mode()).toBe('resize');
  for (const [name, expected] of [
    ['Comment', 'resize'],
    ['Name', 'pan'],
    ['Feed', 'pan'],
  ] as const) {
    act(() => navigation.dispatch(StackActions.push(name)));
    expect([name, mode()]).toEqual([name, expected]);
    act(() => navigation.goBack());
    expect(mode()).toBe('resize');
  }
});
