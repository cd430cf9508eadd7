export { getSound } from './getSound';
export { randomPhrase } from './randomPhrase';
export { ALARM_SOUND, NOTIFICATION_SOUND } from './sounds';
export { startAlarm } from './startAlarm';
export { triggerFeedback } from './triggerFeedback';
