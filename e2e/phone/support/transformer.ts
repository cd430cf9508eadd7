import babelJest from 'babel-jest';

type Translator = Required<Awaited<ReturnType<typeof babelJest.createTransformer>>>;
interface Settings {
  caller: { name: string; platform: string };
}

/** Babel's own, but a change to Jest's settings doesn't make it translate thousands of files anew. */
function translatorFor(settings: Settings): Translator {
  const babel = babelJest.createTransformer(settings) as Translator;
  const getCacheKey: Translator['getCacheKey'] = (source, file, options) =>
    babel.getCacheKey(source, file, { ...options, configString: JSON.stringify(settings) });
  return { ...babel, getCacheKey };
}

/** The systems share what Babel writes, except for the few files in which it fills in the system's name. */
export default {
  createTransformer({ caller }: Settings): Translator {
    const own = translatorFor({ caller });
    const shared = translatorFor({ caller: { ...caller, platform: 'ios' } });
    const choose = (source: string) => (source.includes('EXPO_OS') ? own : shared);
    return {
      ...own,
      getCacheKey: (source, file, options) => choose(source).getCacheKey(source, file, options),
      process: (source, file, options) => choose(source).process(source, file, options),
    };
  },
};
