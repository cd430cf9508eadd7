const { join } = require('node:path');

const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The browser build holds the build-time values, and files from the cache would still hold the last ones.
config.cacheVersion = JSON.stringify(getConfig(__dirname, { skipPlugins: true }).exp.extra);
config.resolver.assetExts.push('lottie');
// The bundler serves whatever else it finds in here, and the local backend keeps its accounts and private key there.
config.resolver.blockList = [config.resolver.blockList, /[\\/]server[\\/]\.data[\\/]/].flat();

/** A package's index brings all of the package. These would cost the first screen 70 KB that nothing uses. */
const NEEDED_PARTS = {
  graphql: 'graphql/language/index',
  rxjs: join(__dirname, 'tools/metro/rxjs.js'),
  '@apollo/client/react': join(__dirname, 'tools/metro/apolloReact.js'),
  '@apollo/client/incremental': join(__dirname, 'node_modules/@apollo/client/incremental/handlers/notImplemented.js'),
};
/** The client imports them for other ways of writing requests and for streams; the app has none. */
const UNUSED = ['graphql-tag', 'tslib'];
const GRAPHQL_CLIENT = /@apollo[\\/]client|@wry|optimism|rxjs[\\/]dist[\\/]esm[\\/]/;
const OWN_CODE = join(__dirname, 'src');

/** What libraries bring to the browser's first screen and the app never uses, by who asks for it. */
const BROWSER_PARTS = [
  {
    asks: /@react-navigation[\\/]native-stack|[\\/]src[\\/]ui[\\/]/,
    name: '@react-navigation/elements',
    gets: 'elements.js',
  },
  { asks: /@react-navigation[\\/]bottom-tabs/, name: '@react-navigation/elements', gets: 'tabElements.js' },
  { asks: /@react-navigation/, name: './StaticNavigation.js', gets: 'staticNavigation.js' },
  { asks: /expo-image/, name: '../utils/blurhash/useBlurhash', gets: 'blurhash.js' },
  { asks: /expo-image/, name: '../utils/thumbhash/thumbhash' },
  // For wrapped hooks. Only those that suspend need it.
  { asks: /wrapHook/, name: '@apollo/client/react/internal' },
  // For the navigators' own headers and tab bars. The app draws all of them itself.
  { asks: /@react-navigation/, name: 'color' },
];

/** React Native's `Animated` would bring these to the browser's first screen. Lists that move are Reanimated's. */
const ANIMATED_LISTS = /^\.\/components\/Animated(Flat|Section)List$/;

config.resolver.resolveRequest = (context, name, platform) => {
  const { originModulePath: origin } = context;
  if (ANIMATED_LISTS.test(name) && origin.includes('react-native-web')) return { type: 'empty' };
  const part = platform === 'web' && BROWSER_PARTS.find(({ asks, name: asked }) => asked === name && asks.test(origin));
  if (part)
    return part.gets ? { type: 'sourceFile', filePath: join(__dirname, 'tools/metro', part.gets) } : { type: 'empty' };
  // Its classes need no helpers then.
  if (name.startsWith('rxjs/')) {
    const unstable_conditionNames = [...context.unstable_conditionNames, 'es2015'];
    return context.resolveRequest({ ...context, unstable_conditionNames }, name, platform);
  }
  if (!GRAPHQL_CLIENT.test(origin) && !origin.startsWith(OWN_CODE))
    return context.resolveRequest(context, name, platform);
  if (UNUSED.includes(name)) return { type: 'empty' };
  return context.resolveRequest(context, NEEDED_PARTS[name] ?? name, platform);
};

module.exports = config;
