import type { Bench } from './bench.ts';

/** The card at the top of the plan's overview, and the link that opens it. */
export const PLAN = {
  selector: '[data-testid="train-plan-overview-screen"] [role="button"]',
  text: 'Plan Introduction',
};
export const PLAN_LINK = '/planOverview';

/** A runner who has just begun the longest plan that there is: a marathon in 26 weeks, six days a week. */
export const longPlanWorld = ({ createWorld }: Bench, now?: string) =>
  createWorld({
    now,
    accounts: {
      ana: {
        plan: {
          weeks: 26,
          km: 42.2,
          ability: 'ADVANCED',
          days: ['MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'SATURDAY', 'SUNDAY'],
        },
      },
    },
  });

/** Her phone, at rest on the plan's overview. */
export async function openLongPlan(bench: Bench) {
  const phone = await bench.openPhone(await longPlanWorld(bench), { as: 'ana' });
  await phone.launch(PLAN, PLAN_LINK);
  await phone.settle();
  return phone;
}
