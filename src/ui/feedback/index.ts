export { randomPhrase } from './randomPhrase';
export { type AppHaptic, triggerFeedback } from './triggerFeedback';
