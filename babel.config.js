module.exports = (api) => {
  const isTest = api.env('test');
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  // Phones run animations on a thread of their own, from a copy of their code; in a browser it would only be weight.
  const forWeb = isWeb && !isTest;
  return {
    presets: [['babel-preset-expo', forWeb ? { worklets: false, reanimated: false } : {}]],
    plugins: [
      ...(forWeb ? [['react-native-worklets/plugin', { omitNativeOnlyData: true }]] : []),
      // Jest runs modules loaded on demand as ordinary ones.
      ...(isTest ? ['@babel/plugin-transform-dynamic-import'] : []),
    ],
  };
};
