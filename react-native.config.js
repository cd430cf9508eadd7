module.exports = {
  dependencies: {
    // Android hands push messages to one receiver only, which three services already share: see
    // plugins/withSharedPushMessages.ts. iOS takes its registration token from this library.
    '@react-native-firebase/messaging': { platforms: { android: null } },
  },
};
