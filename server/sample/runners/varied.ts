import { createShoe } from '../../activity/shoes.ts';
import { connect } from '../../service/connections.ts';
import { ACTIVITY_KINDS } from '../activityKinds.ts';
import type { Runner } from '../people.ts';
import { startPlan } from '../plans.ts';

export const varied: Runner = {
  shows: 'an activity of every kind',
  story(person) {
    const { on } = person;
    const shoe = { brand: 'Swift', color: 'Blue', targetDistance: 700_000 };
    createShoe(on(-90), { ...shoe, model: 'Road 3', name: 'Old faithful', distance: 590_000, active: true });
    createShoe(on(-30), { ...shoe, model: 'Trail 1', name: 'Mud shoe' });
    connect(on(-30), 'strava', ['read', 'activity:write']);
    startPlan(person, { weeksAgo: 2 });
    // The longest would make every world megabytes larger.
    for (const [kind, add] of Object.entries(ACTIVITY_KINDS)) if (kind !== 'fourHours') add(person);
  },
};
