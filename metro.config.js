const { join } = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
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
