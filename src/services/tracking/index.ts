export { receiveAttributionLinks, setAttributionUser } from './attributionStart';
export { initTracking } from './initTracking';
export * from './milestones';
