// An animated `progress` goes straight to the native view. Without one, the animation library looks for this method.
jest.doMock('lottie-react-native', () => {
  const lottie = jest.requireActual('lottie-react-native');
  lottie.default.prototype.setNativeProps = () => {};
  return lottie;
});
