/** All that a phone with an Apple Watch needs, loaded together once there is one. */
export { answerWatch } from './answerWatch';
export { reportTrouble } from './reportTrouble';
export { WatchSync } from './WatchSync';
