import '@shopify/flash-list/jestSetup';
