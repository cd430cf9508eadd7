import { z } from 'zod';

import { Gender, SpeedTarget, UnitOfMeasurementV2 } from '../../../src/api/enums.ts';
import { profileOf, setProfile } from '../../account/profiles.ts';
import { changeLogin } from '../../identity/logins.ts';
import { moment, timeZone } from '../../input.ts';
import { wish } from './wish.ts';

const flag = z.boolean();
const flags = <const Name extends string>(...names: Name[]) => z.partialRecord(z.enum(names), flag);

const shape = z
  .strictObject({
    name: z.string().min(1),
    email: z.email(),
    lastActive: moment,
    timeZone,
    acceptedTerms: flag,
    unitOfMeasurementV2: z.enum(UnitOfMeasurementV2).nullable(),
    speedTarget: z.enum(SpeedTarget),
    dateOfBirth: z.string().nullable(),
    gender: z.enum(Gender).nullable(),
    isKelvoLabsUser: flag,
    blockedOnIntercom: flag,
    partnerCodeRaceAttribution: z.string().nullable(),
    notificationSettings: flags('support', 'community', 'workouts', 'activities', 'whatsNew', 'emailMarketing'),
    hideShareYourRun: flag,
    autoPause: flag,
    startOnMotion: flag,
    countdownTime: z.int().min(0),
    freeRunAudioSplitDistance: z.number().min(0),
    rodAudioStartStop: flag,
    rodAudioSplits: flag,
    rodAudioPace: flag,
    workoutSettings: flags('openWarmup', 'trackIntervals', 'paceTargets', 'paceTargetsEasyRun'),
  })
  .partial();

/** Only what is named changes. */
export const profile = wish(shape, ({ now }, { name, email, ...wanted }) => {
  const former = profileOf(now);
  changeLogin(now, now.runner, { name, email });
  setProfile(now, {
    ...wanted,
    notificationSettings: { ...former.notificationSettings, ...wanted.notificationSettings },
    workoutSettings: { ...former.workoutSettings, ...wanted.workoutSettings },
  });
});
