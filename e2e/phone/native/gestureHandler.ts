import 'react-native-gesture-handler/jestSetup';

jest.doMock('react-native-gesture-handler/src/handlers/gestures/installUIRuntimeBindings', () => ({
  installUIRuntimeBindings() {},
}));
