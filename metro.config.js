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

config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(
    context,
    GRAPHQL_CLIENT.test(context.originModulePath) ? (NEEDED_PARTS[name] ?? name) : name,
    platform,
  );

module.exports = config;
