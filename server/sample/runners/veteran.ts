import { changeLogin } from '../../identity/logins.ts';
import { activeOrder, orders } from '../../order/orders.ts';
import { accountId, type Runner } from '../people.ts';
import { startPlan, tickWeeks } from '../plans.ts';
import { limits } from '../wishes/limits.ts';

/** Ready-made runners whose plans count as copies of the veteran's. */
const FOLLOWERS = ['tenk', 'hills', 'busy'];

export const veteran: Runner = {
  shows: 'four past plans, a shared plan with every kind of workout, no affiliate code',
  story(person) {
    const { now } = person;
    changeLogin(now, now.runner, { affiliateCode: null });
    const short = { km: 5, weeks: 6, days: ['TUESDAY' as const, 'SATURDAY' as const] };
    tickWeeks(now, startPlan(person, { ...short, weeksAgo: 50, customPlanName: 'First 5k' }), Infinity);
    tickWeeks(now, startPlan(person, { ...short, km: 10, weeks: 8, weeksAgo: 40 }), Infinity);
    tickWeeks(now, startPlan(person, { ...short, weeksAgo: 20, engineVersion: '8.2.0' }), 3);
    tickWeeks(now, startPlan(person, { ...short, km: 10, weeks: 8, weeksAgo: 4, customPlanName: 'Summer 10k' }), 2);

    const order = startPlan(person, {
      km: 10,
      weeks: 8,
      weeksAgo: 1,
      days: ['TUESDAY', 'THURSDAY', 'SUNDAY'],
      strength: {},
      mobilityDay: 'FRIDAY',
      pilatesDay: 'MONDAY',
    });
    tickWeeks(now, order, 1);
    for (const name of FOLLOWERS) {
      const copy = activeOrder({ ...now, runner: accountId(name) });
      if (copy) orders(now).change(copy.id, { copiedFrom: order.id });
    }
  },
};

export const late: Runner = {
  shows: 'a plan of an older engine, too long over to be changed',
  story(person) {
    tickWeeks(person.now, startPlan(person, { km: 5, weeks: 6, weeksAgo: 12, engineVersion: '8.2.0' }), 4);
    limits.grant(person, { timeLimit: true });
  },
};
