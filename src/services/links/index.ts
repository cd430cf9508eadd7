export * from './attributionLinks';
export { openLink, withoutQuery } from './openLink';
export * from './otherApps';
export * from './ownLinks';
export * from './pathWords';
export * from './prefixes';
