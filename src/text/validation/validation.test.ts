/*
 * Runs the rule of a form field on one text per case and compares the message it gives, where
 * undefined means that the text passes. A rule stops at its first failing check, so each expected
 * message also shows which check was reached. The sign-up rule is imported from its own module,
 * apart from the others.
 */
import {
  emailSchema,
  firstNameSchema,
  passwordSchema,
  planNameSchema,
  raceNameSchema,
  type Rule,
  shareWorkoutTitleSchema,
  shoeCurrentDistanceSchema,
} from '.';
import { emailSignUpSchema } from './signUpEmail';

/**
 * The messages are written out instead of imported from the text tables, so a change of wording
 * fails these cases.
 */
const CHARACTERS = 'Please enter your name';
const SPACES = 'Please remove spaces from first name';
const PASSWORD = 'Password must contain at least 8 characters, 1 uppercase, 1 lowercase and 1 number';
const DISTANCE = 'Current distance must be between 0 and 10000';

test.each<[string, Rule, string, string | undefined]>([
  ['José', firstNameSchema, 'José', undefined],
  ['decomposed accents', firstNameSchema, 'Zoe\u0308', undefined],
  ['Łukasz', firstNameSchema, 'Łukasz', undefined],
  ['a Chinese name', firstNameSchema, '小明', undefined],
  ['a Persian double name', firstNameSchema, 'امیر\u200cعلی', undefined],
  ["the keyboard's apostrophe", firstNameSchema, 'D’Arcy', undefined],
  ['a space after the name', firstNameSchema, 'Anne ', undefined],
  ['a space before the name', firstNameSchema, ' Anne', SPACES],
  ['two names', firstNameSchema, 'Anne Marie', SPACES],
  ['a Korean name of one letter', firstNameSchema, '훈', undefined],
  ['one letter', firstNameSchema, 'A', CHARACTERS],
  ['digits', firstNameSchema, 'R2D2', CHARACTERS],
  ['no name', firstNameSchema, '', 'Required'],

  ['a two-part ending', emailSignUpSchema, 'Ann.O+run@mail.CO.UK', undefined],
  ['an internationalised ending', emailSignUpSchema, 'ann@example.xn--p1ai', undefined],
  ['a mistyped ending', emailSignUpSchema, 'ann@example.con', 'Invalid email'],
  ['a mistyped ending where it may pass', emailSchema, 'ann@example.con', undefined],
  ['no ending', emailSchema, 'ann@example', 'Invalid email'],
  ['two addresses', emailSchema, 'ann@example.com, bob@example.com', 'Invalid email'],

  ['a password without symbols', passwordSchema, 'Running5', undefined],
  ['a password with spaces and symbols', passwordSchema, 'my Running 5!', undefined],
  ['a password without a capital', passwordSchema, 'running55', PASSWORD],
  ['a password without a digit', passwordSchema, 'RunningFast', PASSWORD],
  ['a short password', passwordSchema, 'Runnin5', PASSWORD],
  ['no password', passwordSchema, '', 'Please enter your password'],

  ['a long plan name', planNameSchema, 'x'.repeat(31), 'Plan name must be 30 characters or less'],
  ['the longest plan name', planNameSchema, 'x'.repeat(30), undefined],
  ['no race name', raceNameSchema, '', undefined],
  ['a long share title', shareWorkoutTitleSchema, 'x'.repeat(31), 'Title must be 30 characters or less'],

  ['a decimal comma', shoeCurrentDistanceSchema, '12,5', undefined],
  ['the longest distance', shoeCurrentDistanceSchema, '10000', undefined],
  ['a longer distance', shoeCurrentDistanceSchema, '10000.5', DISTANCE],
  ['a negative distance', shoeCurrentDistanceSchema, '-1', DISTANCE],
  ['no number', shoeCurrentDistanceSchema, '12 km', DISTANCE],
])('%s', (_case, rule, value, message) => {
  // An empty text never reaches the checks: the rule returns its message for empty fields at once,
  // which is 'Required' for a first name and undefined for a race name.
  expect(rule(value)).toBe(message);
});
