import { createShoe } from '../../activity/shoes.ts';
import { connect } from '../../service/connections.ts';
import { ACTIVITY_KINDS } from '../activityKinds.ts';
import type { Runner } from '../people.ts';
import { startPlan } from '../plans.ts';

/** The longest would make every world megabytes larger. */
const ON_WISH_ONLY = ['fourHours', 'toTheBus', 'dueNorth'];

export const varied: Runner = {
  shows: 'an activity of every kind',
  story(person) {
    const { on } = person;
    const shoe = { brand: 'Swift', color: 'Blue', targetDistance: 700_000 };
    createShoe(on(-90), { ...shoe, model: 'Road 3', name: 'Old faithful', distance: 590_000, active: true });
    createShoe(on(-30), { ...shoe, model: 'Trail 1', name: 'Mud shoe' });
    connect(on(-30), 'strava', ['read', 'activity:write']);
    startPlan(person, { weeksAgo: 2 });
    for (const [kind, add] of Object.entries(ACTIVITY_KINDS)) if (!ON_WISH_ONLY.includes(kind)) add(person);
  },
};
