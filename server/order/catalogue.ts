/*
 * Builds the running plans a runner can choose from, both a fixed list and plans generated for any
 * distance and length. Rows of LIST pass through planOf, which fills in names, icons, colours and
 * texts, and CATALOGUE then lays each row's own options over that result. Generated plans are not
 * kept anywhere: generatedPlanId packs distance and weeks into an id, and planById reads both back
 * out of it and builds the plan anew. Distances are matched by exact number throughout, so the
 * rounding done before an id is made decides which name and colour a plan gets.
 */
import type { Ability, Goal } from '../../src/api/enums.ts';
import { CAREFUL_ADVICE, CAREFUL_PLANS, KM_PER_MILE, shortestStart } from '../plan/index.ts';

export interface CataloguePlan {
  id: string;
  /**
   * In weeks.
   */
  planLength: number;
  /** Kilometres as the app compares them: 21.1, not 21.0975. */
  raceDistance: number;
  /**
   * Empty for a plan without a race distance.
   */
  raceDistName: string;
  hasRace: boolean;
  /**
   * Set only from the options of a catalogue row. A generated plan has none, which is why a
   * finished rebuild copies it into the answers before the plan id changes.
   */
  terrain?: 'Hilly';
  shortPlanName: string;
  /**
   * The distance name, or the short plan name where there is no distance.
   */
  veryShortPlanName: string;
  description: string;
  salesline: string;
  dontStopNowText: string;
  iconText: string;
  color: string;
  imageId: string;
  introVideoYoutubeId: string | null;
  /**
   * Abilities the plan is not meant for, so an empty list would exclude nobody.
   */
  excludedAbilities: Ability[];
  enabledInApp: boolean;
}

interface Distance {
  km: number;
  name: string;
  icon: string;
  color: string;
  goal: Goal;
}

/**
 * The km values are keys compared with ===, so they must equal the numbers used in LIST. With
 * 21.0975 here and 21.1 there, the half marathon would lose its name and colour and be called
 * "21.1km".
 */
const DISTANCES: Distance[] = [
  { km: 5, name: '5km', icon: '5K', color: '#5C92FF', goal: 'FIVE_K' },
  { km: 10, name: '10km', icon: '10K', color: '#F4D35E', goal: 'TEN_K' },
  { km: 16.09, name: '10 Mile', icon: '10M', color: '#F4D35E', goal: 'TEN_MILE' },
  { km: 21.1, name: 'Half Marathon', icon: 'HM', color: '#52B788', goal: 'HALF' },
  { km: 42.2, name: 'Marathon', icon: 'M', color: '#EE2E31', goal: 'FULL' },
];

const NOT_FOR_BEGINNERS: Ability[] = ['NEW_TO_RUNNING', 'RETURNING_TO_RUNNING', 'BEGINNER'];
const NOT_FOR_STARTERS: Ability[] = ['NEW_TO_RUNNING', 'RETURNING_TO_RUNNING'];
/**
 * Holds the abilities to exclude, not those to admit. BEGINNER is absent, so beginners can take
 * the starter plans too.
 */
const ONLY_FOR_STARTERS: Ability[] = ['INTERMEDIATE', 'ADVANCED', 'ELITE', 'ELITE_PLUS'];

/**
 * Zero km means a plan without a race. The goals must stay in sixth place, because plansForGoal
 * reads them by index, and their order ranks the plan: the earlier a goal stands, the higher the
 * plan comes for it.
 */
type Entry = [
  id: string,
  weeks: number,
  km: number,
  name: string,
  pitch: string,
  goals: Goal[],
  options?: { icon?: string; color?: string; excluded?: Ability[]; terrain?: 'Hilly' },
];

/**
 * Row order breaks ties, as sorting is stable. For HALF all three plans list the goal first, so
 * the twelve-week one leads only because it stands first here. For GET_FIT the position decides:
 * New to Running and Get Fit (second place) come before 5K Improvement and Winter Maintenance
 * (fourth).
 */
const LIST: Entry[] = [
  [
    'NEW_TO_RUNNING',
    9,
    0,
    'New to Running',
    'From the sofa to 30 minutes without a break',
    ['COUCH_TO_FIVE_K', 'GET_FIT'],
    { icon: 'NTR', color: '#F4D35E', excluded: ONLY_FOR_STARTERS },
  ],
  [
    'RETURNING_TO_RUNNING',
    8,
    0,
    'Returning to Running',
    'Back to 30 minutes, step by step',
    ['COUCH_TO_FIVE_K', 'POST_NATAL', 'INJURY_RECOVERY'],
    { icon: 'RTR', color: '#F4D35E', excluded: ONLY_FOR_STARTERS },
  ],
  [
    'EIGHT_WEEK_5K_IMPROVEMENT',
    8,
    5,
    '5K Improvement',
    'A faster 5K in eight weeks',
    ['FIVE_K', 'SPEED', 'RACE', 'GET_FIT'],
  ],
  ['TEN_WEEK_10K_IMPROVEMENT', 10, 10, '10K Improvement', 'Run your best 10K', ['TEN_K', 'RACE']],
  ['TWELVE_WEEK_TEN_MILE', 12, 16.09, '10 Mile', 'Ten strong miles', ['TEN_MILE', 'RACE']],
  ['TWELVE_WEEK_HALF', 12, 21.1, 'Half Marathon', 'Thirteen miles with confidence', ['HALF', 'RACE']],
  [
    'HILLY_HALF',
    12,
    21.1,
    'Hilly Half Marathon',
    'Strong legs for a half with climbs',
    ['HALF'],
    { excluded: NOT_FOR_BEGINNERS, terrain: 'Hilly' },
  ],
  [
    'EIGHT_WEEK_HALF',
    8,
    21.1,
    'Short Half Marathon',
    'A quicker route to 13.1 miles',
    ['HALF'],
    { excluded: NOT_FOR_BEGINNERS },
  ],
  ['SIXTEEN_WEEK_FULL', 16, 42.2, 'Marathon', 'All the way to 26.2 miles', ['FULL', 'RACE', 'ENDURANCE']],
  [
    'HILLY_FULL',
    16,
    42.2,
    'Hilly Marathon',
    'A marathon that never stays flat',
    ['FULL'],
    { excluded: NOT_FOR_BEGINNERS, terrain: 'Hilly' },
  ],
  [
    'TWELVE_WEEK_FULL',
    12,
    42.2,
    'Short Marathon',
    'A quicker route to 26.2 miles',
    ['FULL'],
    { excluded: NOT_FOR_BEGINNERS },
  ],
  [
    'PRE_MARATHON_BASELINE_PLAN',
    6,
    0,
    'Pre-Marathon Base',
    'A solid base before your marathon plan',
    ['FULL'],
    { icon: 'PM', color: '#03F87C', excluded: NOT_FOR_BEGINNERS },
  ],
  [
    'SIXTEEN_WEEK_50K',
    16,
    50,
    '50K Ultra',
    'Your first step beyond the marathon',
    ['ULTRA'],
    { excluded: NOT_FOR_BEGINNERS },
  ],
  [
    'SIXTEEN_WEEK_100K',
    16,
    100,
    '100K Ultra',
    'A hundred kilometers on foot',
    ['ULTRA'],
    { excluded: NOT_FOR_BEGINNERS },
  ],
  [
    'SIXTEEN_WEEK_110K',
    16,
    110,
    '110K Ultra',
    'Long days and quiet trails',
    ['ULTRA'],
    { excluded: NOT_FOR_BEGINNERS },
  ],
  [
    'SIXTEEN_WEEK_125K',
    16,
    125,
    '125K Ultra',
    'Through the night and out again',
    ['ULTRA'],
    { excluded: NOT_FOR_BEGINNERS },
  ],
  [
    'SIXTEEN_WEEK_220K',
    16,
    220,
    '220K Ultra',
    'Several days, one line on the map',
    ['ULTRA'],
    { excluded: NOT_FOR_BEGINNERS },
  ],
  ['SIXTEEN_WEEK_250K', 16, 250, '250K Ultra', 'The longest way round', ['ULTRA'], { excluded: NOT_FOR_BEGINNERS }],
  [
    'POST_MARATHON_RECOVERY_PLAN',
    4,
    0,
    'Post-Race Recovery',
    'Ease back after a big race',
    ['POST_RECOVERY'],
    { icon: 'PR', color: '#8FE388', excluded: NOT_FOR_STARTERS },
  ],
  [
    'WINTER_MAINTENANCE',
    8,
    0,
    'Winter Maintenance',
    'Stay fit while the days are short',
    ['MAINTENANCE', 'FUNCTIONAL_FITNESS', 'TRI', 'GET_FIT'],
    { icon: 'WM', color: '#03F87C', excluded: NOT_FOR_STARTERS },
  ],
  [
    'POST_NATAL_PLAN',
    12,
    0,
    'Postnatal',
    'Find your way back to running after giving birth',
    ['POST_NATAL'],
    { icon: 'PN', color: '#FF82A3', excluded: [...NOT_FOR_STARTERS, 'ELITE', 'ELITE_PLUS'] },
  ],
  [
    'POST_INJURY_PLAN',
    12,
    0,
    'Post-Injury',
    'Walk, then run, then build up again',
    ['INJURY_RECOVERY'],
    { icon: 'PI', color: '#8FE388', excluded: NOT_FOR_STARTERS },
  ],
  [
    'NEW_YEAR_FIT_PLAN',
    8,
    0,
    'Get Fit',
    'Make running a habit, from one run a week',
    ['MAINTENANCE', 'GET_FIT', 'FUNCTIONAL_FITNESS'],
    { color: '#03F87C' },
  ],
];

/**
 * Undefined for zero, ultras and any other distance outside the table.
 */
const distanceOf = (km: number) => DISTANCES.find((distance) => distance.km === km);

/** A distance that was chosen in miles is an odd number of kilometres, and is named as it was chosen. */
function otherDistance(km: number): Pick<Distance, 'name' | 'icon'> {
  // Miles are rounded to one decimal, then converted back below to see whether they really give
  // this distance: 24.14km becomes 15 miles.
  const miles = Number((km / KM_PER_MILE).toFixed(1));
  const isInMiles = km !== Number(km.toFixed(1)) && Math.abs(miles * KM_PER_MILE - km) < 0.01;
  // A value with at most one decimal stays in kilometres, so 50 gives "50km" and "50K". 24.14 has
  // two decimals and lies within 0.01 of 15 miles, so it gives "15 Mile" and "15M".
  return isInMiles
    ? { name: `${miles} Mile`, icon: `${Math.round(miles)}M` }
    : { name: `${km}km`, icon: `${Math.round(km)}K` };
}

/** Distances close to a usual race count as that race, whose length the app compares exactly. */
function usualDistance(km: number): number {
  // One mile is not in DISTANCES, and the two-decimal rounding below would turn 1.609 into 1.61.
  if (Math.abs(km - 1.6) < 0.05) return 1.6;
  // 42.195 lies 0.005 from 42.2 and becomes 42.2, so distanceOf finds it later. Without a match
  // two decimals remain, enough for otherDistance to recognise miles.
  return DISTANCES.find((distance) => Math.abs(distance.km - km) < 0.06)?.km ?? Number(km.toFixed(2));
}

/**
 * Shared by catalogue rows and generated plans. The km must already be rounded, or the exact
 * lookup misses.
 */
function planOf(id: string, weeks: number, km: number, name: string, pitch: string): CataloguePlan {
  const distance = distanceOf(km);
  const isUltra = km >= 50;
  // The zero check keeps plans without a race from being named "0km"; their empty name makes
  // veryShortPlanName fall back to the plan's name.
  const { name: distanceName, icon } = distance ?? (km > 0 ? otherDistance(km) : { name: '', icon: 'FIT' });
  // The image number follows from distance and weeks alone, so a plan keeps its picture, and it
  // lies between 1 and 34. For 5km in 8 weeks: 35 + 8 = 43, the remainder by 34 is 9, plus 1 gives
  // PLAN_IMAGE_10.
  return {
    id,
    planLength: weeks,
    raceDistance: km,
    raceDistName: distanceName,
    hasRace: km > 0,
    shortPlanName: name,
    veryShortPlanName: distanceName || name,
    description:
      'Your answers shape your runs, paces and rest days, and your training grows only as fast as your legs can keep up.',
    salesline: pitch,
    dontStopNowText: `${pitch}: a good next step.`,
    iconText: icon,
    color: distance?.color ?? (isUltra ? '#8FE388' : '#5C92FF'),
    imageId: `PLAN_IMAGE_${1 + ((Math.round(km * 7) + weeks) % 34)}`,
    introVideoYoutubeId: 'kv-plan-100',
    excludedAbilities: NOT_FOR_STARTERS,
    enabledInApp: true,
  };
}

/** These plans don't ask what one runs today, so they say what they count on. */
function baseText(km: number, weeks: number): string {
  const baseKm = shortestStart(km, weeks);
  // The leading space joins the sentence to the description before it. Up to 5km nothing is said;
  // a base of 16km would read "16km (10mi)".
  return baseKm > 5 ? ` Start it once you can run ${baseKm}km (${Math.round(baseKm / 1.609)}mi) in one go.` : '';
}

/**
 * The empty slot skips the goals, which are not part of a CataloguePlan.
 */
export const CATALOGUE: CataloguePlan[] = LIST.map(([id, weeks, km, name, pitch, , options = {}]) => {
  const plan = planOf(id, weeks, km, name, pitch);
  // The spread has to come first, so that the row's options win over the defaults of planOf. Plans
  // listed in CAREFUL_PLANS get the advice in place of the base distance, never both.
  return {
    ...plan,
    description: `${plan.description}${CAREFUL_PLANS.includes(id) ? ` ${CAREFUL_ADVICE}` : baseText(km, weeks)}`,
    terrain: options.terrain,
    iconText: options.icon ?? plan.iconText,
    color: options.color ?? plan.color,
    excludedAbilities: options.excluded ?? plan.excludedAbilities,
  };
});

/** A generated plan's id names its length and distance, so that one id never means two plans. */
export const generatedPlanId = (km: number, weeks: number) => `V2_${usualDistance(km)}_${weeks}`;

export function planById(id: string): CataloguePlan | undefined {
  // "V2_21.1_12" yields "21.1" and "12". Any other form yields nothing, and km stays undefined.
  const [, km, weeks] = /^V2_([\d.]+)_(\d+)$/.exec(id) ?? [];
  // Undefined comes back only from here, for an id that no row has. The object is the shared one
  // from CATALOGUE, so changing it would change it for every runner.
  if (!km) return CATALOGUE.find((plan) => plan.id === id);
  const { name } = distanceOf(Number(km)) ?? otherDistance(Number(km));
  // Every id of the generated form gets a plan, whether or not one was ordered. Its texts and
  // colours come from planOf alone, without row options or a base distance.
  return planOf(id, Number(weeks), Number(km), name, 'Planned around your own week');
}

/** Best first: the goal's usual plan comes before its variants. */
export const plansForGoal = (goal: Goal): CataloguePlan[] =>
  LIST.filter(([, , , , , goals]) => goals.includes(goal))
    .sort((a, b) => a[5].indexOf(goal) - b[5].indexOf(goal))
    .map(([id]) => planById(id)!);
