import { storage } from '@/platform/storage';

import { attempt } from '../guarded';
import { logger } from '../logger';
import type {
  BooleanForms,
  BooleanKey,
  NumberForms,
  NumberKey,
  ObjectForms,
  ObjectKey,
  StoreKey,
  TextForms,
  TextKey,
} from './forms';
import { OBJECT_SHAPES, TEXT_CHOICES } from './shapes';

/**
 * The one store of all small device-local state. Prefer the typed accessors below.
 *
 * A full phone refuses a write, which must not stop what the value goes with: the setters of texts, numbers and flags
 * only log it. Whoever has to know, above all a run's own record, uses `MkkvStorage.set` or `setObjectToMkkvStorage`,
 * which throw.
 */
export const MkkvStorage = storage;

export function getStringFromMkkvStorage<K extends TextKey>(key: K): TextForms[K] | undefined {
  const text = MkkvStorage.getString(key);
  const choices = TEXT_CHOICES[key];
  const isUnknown = text !== undefined && choices && !Object.hasOwn(choices, text);
  return isUnknown ? undefined : (text as TextForms[K] | undefined);
}

export const getNumberFromMkkvStorage = <K extends NumberKey>(key: K): NumberForms[K] | undefined =>
  MkkvStorage.getNumber(key);

export const getBooleanFromMkkvStorage = <K extends BooleanKey>(key: K): BooleanForms[K] | undefined =>
  MkkvStorage.getBoolean(key);

/** A damaged text, or one of another shape, reads as no value: every caller has a default, none could do more. */
export function getObjectFromMkkvStorage<K extends ObjectKey>(key: K): ObjectForms[K] | undefined {
  const text = MkkvStorage.getString(key);
  if (!text) return undefined;
  try {
    const value: unknown = JSON.parse(text);
    if (OBJECT_SHAPES[key](value)) return value as ObjectForms[K];
    logger.error(`Stored ${key} has another shape`);
  } catch (error) {
    logger.error(`Stored ${key} is not readable`, error);
  }
  return undefined;
}

function refuse(operation: string, key: string, value: unknown, reason: string) {
  logger.debug(operation, { key, value });
  logger.error(reason);
}

const setSmallValue = (key: StoreKey, value: string | number | boolean) =>
  attempt(`Storing ${key}`, () => MkkvStorage.set(key, value));

export function setStringToMkkvStorage<K extends TextKey>(key: K, value: TextForms[K]): void {
  if (typeof value === 'string') setSmallValue(key, value);
  else refuse('setStringToMkkvStorage', key, value, 'Value is not a string');
}

export function setNumberToMkkvStorage<K extends NumberKey>(key: K, value: NumberForms[K]): void {
  if (typeof value === 'number') setSmallValue(key, value);
  else refuse('setNumberToMkkvStorage', key, value, 'Value is not a number');
}

export function setBooleanToMkkvStorage<K extends BooleanKey>(key: K, value: BooleanForms[K]): void {
  if (typeof value === 'boolean') setSmallValue(key, value);
  else refuse('setBooleanToMkkvStorage', key, value, 'Value is not a boolean');
}

export function setObjectToMkkvStorage<K extends ObjectKey>(key: K, value: ObjectForms[K]): void {
  if (value) MkkvStorage.set(key, JSON.stringify(value));
  else refuse('setObjectToMkkvStorage', key, value, 'Value is undefined');
}

export const deleteFromMkkvStorage = (key: StoreKey): void => MkkvStorage.delete(key);
