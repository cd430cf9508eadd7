import { recordFeedback as words } from '../table/recordFeedback';

/** "5:07" where a unit of pace follows, also as the first of two: "5:00-5:30/km". */
const PACE = /\d{1,3}(:\d\d){1,2}(?=[\d:\s–-]{0,20}\/(km|mi)\b)/gi;
const UNIT = /\s?\/(km|mi)\b/gi;

/** Words the paces in a text so that a screen reader doesn't take them for times of day. */
export const wordPaces = (text: string): string =>
  text
    .replace(PACE, (pace) => {
      const [seconds = 0, minutes = 0, hours = 0] = pace.split(':').map(Number).reverse();
      return words.speakHoursMinsSecs(hours, minutes, seconds);
    })
    .replace(UNIT, (_, unit: string) => ` ${unit.toLowerCase() === 'km' ? words.speakPerKm : words.speakPerMile}`);
