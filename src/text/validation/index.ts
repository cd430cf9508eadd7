import { MOST_CHARACTERS } from '@/api/limits';

import { parseDecimal } from '../numbers';
import { common } from '../table/common';
import { editPlanName } from '../table/editPlanName';
import { editShoe } from '../table/editShoe';
import { shareWorkoutScreen } from '../table/shareWorkoutScreen';
import { whatsYourName } from '../table/whatsYourName';
import { whenRaceDay } from '../table/whenRaceDay';
import { atMost, matches, rule } from './rule';

export type { Rule } from './rule';

const ENTER_PASSWORD = 'Please enter your password';

/** A new password; symbols are welcome but not asked for. */
export const passwordSchema = rule(
  [matches(/^(?=.*[A-Z])(?=.*[a-z])(?=.*\d).{8,}$/s, common.passwordHelp)],
  ENTER_PASSWORD,
);

/** An existing password, which may be older than today's requirements. */
export const enterPasswordSchema = rule([], ENTER_PASSWORD);

const EMAIL = /^[\w.!#$%&'*+/=?^`{|}~-]+@(?:[a-z\d](?:[a-z\d-]{0,61}[a-z\d])?\.)+[a-z\d-]{2,63}$/i;

export const isEmail = matches(EMAIL, common.invalidEmail);

export const emailSchema = rule([isEmail], common.required);

/**
 * Letters of every script, with their accents and the unseen signs that part or join them in Persian or Sinhala. Keyboards
 * type ’ for an apostrophe. 伟 and 훈 are whole names.
 */
const NAME = /^([\p{L}\p{M}\u200C\u200D\s.'’-]{2,}|[一-鿿가-힣])$/u;

export const firstNameSchema = rule(
  [matches(NAME, whatsYourName.nameErrorCharacters), matches(/^\S+\s*$/, whatsYourName.nameErrorNoSpaces)],
  common.required,
);

export const planNameSchema = rule(
  [atMost(MOST_CHARACTERS.planName, editPlanName.nameLengthErrorMessage)],
  common.required,
);
export const raceNameSchema = rule([atMost(30, whenRaceDay.nameLengthErrorMessage)]);

export const shoeBrandSchema = rule([atMost(30, editShoe.errors.brand)]);
export const shoeModelSchema = rule([atMost(30, editShoe.errors.model)]);
export const shoeColorSchema = rule([atMost(30, editShoe.errors.color)]);
export const shoeNameSchema = rule([atMost(30, editShoe.errors.name)]);
export const shoeCurrentDistanceSchema = rule([
  (text) => {
    const distance = parseDecimal(text);
    return distance >= 0 && distance <= 10_000 ? undefined : editShoe.errors.currentDistance;
  },
]);

export const shareWorkoutTitleSchema = rule([atMost(30, shareWorkoutScreen.editTitleModal.titleLongErrorMsg)]);
