export const checkAppleWatchConnectivityStatus = {
  notConnectedTitle: 'Checking Connectivity...',
  connectedTitle: 'Connection Successful!',
  notPairedSubtitle: 'Open the Watch app on your iPhone to pair it to your Apple Watch',
  notInstalledSubtitle: 'Open the Watch app on your iPhone to install the Kelvo watchOS app',
  notConnectedSubtitle: 'Please make sure the watchOS app is open and near your iPhone',
  connectedSubtitle: 'Kelvo is successfully connected to the watchOS app!',
  paired: {
    title: 'Paired',
    enabledSubtitle: 'Your iPhone is paired with an Apple Watch',
    disabledSubtitle: 'Open the Watch app on your iPhone to pair it to your Apple Watch',
  },
  installed: {
    title: 'Installed',
    enabledSubtitle: 'Kelvo watchOS app is installed on your Apple Watch',
    disabledSubtitle: 'Open the Watch app on your iPhone to install the Kelvo watchOS app',
    notPaired: 'Pair your iPhone with your Apple watch to install the watchOS app',
  },
  connected: {
    title: 'Connected',
    enabledSubtitle: 'Successfully connected to Apple Watch',
    disabledSubtitle: 'Please make sure the watchOS app is open and near your iPhone',
  },
};
