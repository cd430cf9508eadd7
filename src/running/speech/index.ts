export * from './output';
export * from './settings';
