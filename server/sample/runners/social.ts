import { setProfile } from '../../account/profiles.ts';
import { createShoe } from '../../activity/shoes.ts';
import type { Runner } from '../people.ts';
import { avatarKey } from '../pictures.ts';
import { startPlan } from '../plans.ts';

export const social: Runner = {
  shows: 'signed up with Google, has a picture and old shoes, is blocked in the support chat',
  method: 'GOOGLE',
  story(person) {
    const { now, on } = person;
    setProfile(now, { picture: avatarKey(5), blockedOnIntercom: true });
    startPlan(person, { weeksAgo: 1, km: 10 });
    const shoe = { brand: 'Swift', color: 'Red' };
    createShoe(on(-400), {
      ...shoe,
      model: 'Road 2',
      name: 'First pair',
      distance: 812_000,
      targetDistance: 700_000,
      retired: true,
    });
    createShoe(on(-60), { ...shoe, model: 'Road 4', name: 'Everyday', distance: 123_456, targetDistance: 700_400 });
    createShoe(on(-20), { ...shoe, model: 'Spike', name: 'No goal yet', distance: 41_000, active: true });
  },
};
