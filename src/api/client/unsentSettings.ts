import { ApolloLink, CombinedGraphQLErrors, isReference, ServerError, type StoreObject } from '@apollo/client';
import { catchError, finalize, from, map, mergeMap, of, throwError } from 'rxjs';

import { withReconnect } from '@/platform/reconnect';
import { logger } from '@/services/logger';
import { deleteFromMkkvStorage, getObjectFromMkkvStorage, setObjectToMkkvStorage } from '@/services/store';

import type { AppCache } from '../cache';
import { UpdateRecordSettingsDocument, UpdateUomSpeedTargetDocument } from '../generated/account';
import { GetUserUomDocument } from '../generated/order';
import type { UpdateRecordSettingsInput, User } from '../generated/types';
import type { AppClient } from './AppClient';
import { isOneOf, SETTING_CHANGES, UNIT_USERS } from './lateLinks';

/** By their names in the runner's profile. */
export type UnsentSettings = UpdateRecordSettingsInput & Partial<Pick<User, 'unitOfMeasurementV2' | 'speedTarget'>>;

const read = (): UnsentSettings => getObjectFromMkkvStorage('UNSENT_SETTINGS') ?? {};
const isEmpty = (settings: object) => Object.keys(settings).length === 0;

function write(settings: UnsentSettings) {
  if (isEmpty(settings)) deleteFromMkkvStorage('UNSENT_SETTINGS');
  else setObjectToMkkvStorage('UNSENT_SETTINGS', settings);
}

/** What was chosen anew meanwhile is still to be sent. */
function forget(sent: UnsentSettings) {
  const isSent = ([name, value]: [string, unknown]) => sent[name as keyof UnsentSettings] === value;
  write(Object.fromEntries(Object.entries(read()).filter((setting) => !isSent(setting))));
}

/** The server has judged nothing: there was no signal, or only the web page of a hotel's network. */
export const isUnanswered = (error: unknown) => !ServerError.is(error) && !CombinedGraphQLErrors.is(error);

/** A profile, or the workout settings in one, with what was chosen on this phone. */
function withChoices<Values extends object>(values: Values, choices: UnsentSettings): Values {
  const chosen = Object.entries(choices).filter(([name]) => name in values);
  const { workoutSettings } = values as { workoutSettings?: object | null };
  return {
    ...values,
    ...Object.fromEntries(chosen),
    ...(workoutSettings && { workoutSettings: withChoices(workoutSettings, choices) }),
  };
}

/** In the stored profile, from which a run in progress reads them. */
function showUnsentSettings(cache: AppCache) {
  const profile = cache.lookUpStored('ROOT_QUERY')?.userProfile;
  const stored = isReference(profile) && cache.lookUpStored(profile.__ref);
  const choices = read();
  if (stored && !isEmpty(choices)) cache.complete([[profile.__ref, withChoices<StoreObject>(stored, choices)]]);
}

/** For a setting that the server can't be asked to change now. */
export function keepSettings(client: AppClient, settings: UnsentSettings) {
  write({ ...read(), ...settings });
  showUnsentSettings(client.cache as AppCache);
}

async function deliver(client: AppClient) {
  const { unitOfMeasurementV2, speedTarget, ...input } = read();
  if (!isEmpty(input)) await client.mutate({ mutation: UpdateRecordSettingsDocument, variables: { input } });
  if (unitOfMeasurementV2 ?? speedTarget) {
    // The server takes both together, and the other one may have been changed on another phone.
    const { data } = await client.query({ query: GetUserUomDocument, fetchPolicy: 'network-only' });
    const { unitOfMeasurementV2: uom, speedTarget: target } = data?.userProfile ?? {};
    if (uom && target) {
      await client.mutate({
        mutation: UpdateUomSpeedTargetDocument,
        variables: { input: { uom, speedTarget: target } },
      });
    }
    forget({ unitOfMeasurementV2, speedTarget });
  }
  // Some of them change the workouts, too.
  void client.refetch(['GetUserRecordSettings', 'GetWeekDetail', 'GetAppleWatchWorkouts']);
}

/**
 * A run needs its settings in the woods, too: they hold on the phone at once, over whatever the server says, also after
 * a restart. The server gets them as soon as it answers again.
 */
export function createUnsentSettings(client: AppClient) {
  showUnsentSettings(client.cache as AppCache);
  /** Changes on their way. */
  let changes = 0;
  /** Under way; whoever comes meanwhile waits for the same one. */
  let delivery: Promise<void> | undefined;

  async function sendNow() {
    if (!delivery && (changes > 0 || isEmpty(read()))) return;
    delivery ??= withReconnect(() => deliver(client)).finally(() => {
      delivery = undefined;
    });
    await delivery;
  }

  const send = () => sendNow().catch((error: unknown) => logger.info('Settings are still to be sent', error));

  /** Without an answer the operation would fail, too, or use the former settings. */
  async function sendBefore() {
    await sendNow().catch((error: unknown) => {
      if (isUnanswered(error)) throw error;
    });
  }

  const link = new ApolloLink((operation, forward) => {
    if (isOneOf(UNIT_USERS, operation)) return from(sendBefore()).pipe(mergeMap(() => forward(operation)));
    if (!isOneOf(SETTING_CHANGES, operation)) {
      return forward(operation).pipe(
        map((result) => {
          const choices = result.data?.userProfile ? read() : {};
          if (isEmpty(choices)) return result;
          void send();
          return { ...result, data: { ...result.data, userProfile: withChoices(result.data!.userProfile, choices) } };
        }),
      );
    }

    const { input } = operation.variables as { input: UpdateRecordSettingsInput };
    const { optimisticResponse } = operation.getContext();
    write({ ...read(), ...input });
    changes++;
    return forward(operation).pipe(
      map((result) => {
        forget(input);
        const user = result.data?.updateRecordSettings;
        return user ? { ...result, data: { updateRecordSettings: withChoices(user, read()) } } : result;
      }),
      catchError((error: unknown) => {
        if (!isUnanswered(error)) forget(input);
        else if (optimisticResponse) return of({ data: optimisticResponse });
        return throwError(() => error);
      }),
      finalize(() => changes--),
    );
  });

  return { link, send };
}
