module.exports = {
  dependencies: {
    // Android hands push messages to one receiver only, which three services already share: see
    // plugins/withSharedPushMessages.ts. iOS takes its registration token from this library.
    '@react-native-firebase/messaging': { platforms: { android: null } },
    // It speaks to Apple's watches. What it ships for Android is a stub that doesn't compile.
    'react-native-watch-connectivity': { platforms: { android: null } },
  },
};
