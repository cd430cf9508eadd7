module.exports = (api) => {
  const isTest = api.env('test');
  return {
    presets: [['babel-preset-expo', {}]],
    // Jest runs modules loaded on demand as ordinary ones.
    plugins: isTest ? ['@babel/plugin-transform-dynamic-import'] : [],
  };
};
