const { join } = require('node:path');

const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The browser build holds the build-time values, and files from the cache would still hold the last ones.
config.cacheVersion = JSON.stringify(getConfig(__dirname, { skipPlugins: true }).exp.extra);
config.resolver.assetExts.push('lottie');

/** A package's index brings all of the package. These two would cost the first screen 60 KB that nothing uses. */
const NEEDED_PARTS = { graphql: 'graphql/language/index', rxjs: join(__dirname, 'tools/metro/rxjs.js') };
const GRAPHQL_CLIENT = /@apollo[\\/]client|graphql-tag|@wry|optimism|src[\\/]api/;

/** React Native's `Animated` would bring these to the browser's first screen. Lists that move are Reanimated's. */
const ANIMATED_LISTS = /^\.\/components\/Animated(Flat|Section)List$/;

config.resolver.resolveRequest = (context, name, platform) => {
  const { originModulePath: origin } = context;
  if (ANIMATED_LISTS.test(name) && origin.includes('react-native-web')) return { type: 'empty' };
  return context.resolveRequest(context, GRAPHQL_CLIENT.test(origin) ? (NEEDED_PARTS[name] ?? name) : name, platform);
};

module.exports = config;
