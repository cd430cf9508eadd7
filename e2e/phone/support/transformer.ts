import babelJest from 'babel-jest';

/** Babel's own, but a change to Jest's settings doesn't make it translate thousands of files anew. */
export default {
  createTransformer(settings: object) {
    const babel = babelJest.createTransformer(settings) as Required<
      Awaited<ReturnType<typeof babelJest.createTransformer>>
    >;
    const getCacheKey: typeof babel.getCacheKey = (source, file, options) =>
      babel.getCacheKey(source, file, { ...options, configString: JSON.stringify(settings) });
    return { ...babel, getCacheKey };
  },
};
