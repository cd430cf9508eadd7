import { durationText, lengthText, partLength, runLength, type StepSettings } from './steps.ts';
import type { Recipe, RunKind, RunRecipe, Terrain, WeekKind } from './types.ts';

/** Coaches' words. Sample content: the hosted service brings its own. */
const KIND_NAMES: Record<RunKind, string> = {
  EASY_RUN: 'Easy Run',
  LONG_RUN: 'Long Run',
  INTERVALS: 'Intervals',
  HILLS: 'Hills',
  TEMPO: 'Tempo',
  TAPER_INTERVALS: 'Taper Intervals',
  RACE: 'Race Day',
  TIME_TRIAL: 'Time Trial',
  WALK_RUN: 'Walk Run',
};

const PLAYLIST =
  'For the way to the start, here is our <a href="https://open.spotify.com/playlist/kelvo-race">playlist</a>.';

/** Kinds that a week may hold several times have one for each weekday. */
const RUN_COMMENTS: Record<RunKind, string[]> = {
  EASY_RUN: [
    'Keep it relaxed today. If you can chat in full sentences, you are doing it right.',
    'Forget your watch and look around you. Slow is exactly right.',
    'Nothing to prove today: just keep your legs moving. Nobody ever got slower from an easy run.',
    'Relax your shoulders, take light steps, and finish fresher than you started.',
    'Try a street you have never run before. Easy days are good for exploring.',
    'Bring a friend or some music, and slow down as soon as you are out of breath.',
    'Easy days make the hard ones better. Hold back, and enjoy it.',
  ],
  LONG_RUN: [
    'This is the heart of your week. Start slower than you think you should, and finish feeling that you could go further.',
    'Bring something to drink, pick a route you love, and let the distance come to you.',
    'The first half should feel almost too easy. That is what makes the second half a good one.',
    'Try out your shoes, your clothes and your breakfast. A long run tells you what works.',
  ],
  INTERVALS: [
    'Run the fast parts evenly: the last repeat should look like the first.',
    'The first repeat always feels easy. Hold back, and be proud of the last one.',
    'Stay tall when it gets hard. Quick feet, loose hands, eyes ahead.',
    'Use the rests. Walk, breathe out slowly, and start the next repeat feeling ready for it.',
    'Fast, not frantic. If your shoulders rise to your ears, you are trying too hard.',
    'Think of one repeat at a time. The others can wait for their turn.',
    'Finish feeling that you could do one more. That is how you get faster without getting hurt.',
  ],
  HILLS: [
    'Short steps, eyes up, strong arms. Walk or jog back down to recover.',
    'Forget your pace and run up by feel. The hill makes it hard enough.',
    'Push the ground away behind you, and run on over the top.',
  ],
  TEMPO: [
    'Comfortably hard is the aim: controlled breathing, steady rhythm, no sprint at the end.',
    'You should be able to say a few words, but not to tell a story.',
    'Find your rhythm in the first minutes, then leave it alone.',
  ],
  TAPER_INTERVALS: [
    'A short wake-up call for fast legs. Stop while it still feels easy.',
    'Quick, light and soon over. Save the rest for the start line.',
  ],
  RACE: [`You have done the work. Start calm, trust your pace, and enjoy the finish. ${PLAYLIST}`],
  TIME_TRIAL: ['Your own race. Warm up well, hold back at first, then see what you can do.'],
  WALK_RUN: [
    'Run slowly enough to sing. If that feels too slow, it is just right.',
    'Start gently, and give your legs a few minutes to wake up.',
    'Every session makes the next one easier. Keep your steps short and your breathing calm.',
    'Nobody is timing you. What counts is that you went out.',
    'Look ahead instead of at your feet, and let your arms swing.',
    'Does it feel hard? Slow down a little, and it will get easier.',
    'Drink a glass of water before you go, and be proud when you are back.',
  ],
};

/** For races that don't go by an even pace. */
const RACE_WITH_WALKS =
  'Run and walk as you have practised. Take every walk, the first one too, however fresh you feel: that is what carries you to the finish.';
const RACE_ON_HILLS =
  'Start calm and forget your pace: go up slowly with short steps, let it roll on the way down, and keep something for the last climb.';
/** For one that the runner couldn't train for. */
const RACE_BY_FEEL =
  'This race is about twice as long as the longest run of yours that we know of, or more, so forget the clock. Start more slowly than feels right, walk a minute in every ten at least from the beginning, and stop if anything hurts. A shorter distance today would be a good choice, too.';

/** What to wait for, and what to stop for. */
export const CAREFUL_ADVICE =
  'See a doctor or midwife first, after a birth or an injury, and begin once they agree. Stop and ask them again if you leak, feel heaviness in your pelvis, or anything hurts.';

export const UNREADY_WELCOME =
  'You can’t be fully prepared for your race by its day, so we promise no time. You can still enjoy it: start slowly, walk early, or take a shorter race.';

export const RUN_INTRODUCTIONS: Record<RunKind, string> = {
  EASY_RUN: 'Easy runs build your endurance without wearing you out. Most of your running should feel like this.',
  LONG_RUN:
    'The long run teaches body and mind to keep going. It grows a little at a time, with easier weeks in between.',
  INTERVALS:
    'Intervals are fast repeats with rest in between. They raise your top speed and make race pace feel easier.',
  HILLS: 'Hill repeats build strength and good form, with less impact than sprinting on the flat.',
  TEMPO: 'A tempo run holds a strong, steady effort. It pushes back the point at which your legs start to tire.',
  TAPER_INTERVALS: 'A few short repeats before the race keep your legs quick while you rest.',
  RACE: 'Everything in your plan leads to this day.',
  TIME_TRIAL: 'A time trial shows how far you have come, and gives your next plan a fresh starting point.',
  WALK_RUN: 'Walk-runs mix gentle running with walking, so you get fitter without overdoing it.',
};

const WEEK_COMMENTS: Record<WeekKind, string[]> = {
  BUILD: [
    'A week that builds you up. Keep the easy runs easy, so that you are fresh when it counts.',
    'Sleep is your best training partner this week. Give it an extra half hour.',
    'If you miss a day, let it go and carry on with the next run.',
    'You know the rhythm by now. Trust it, even on days when your legs feel heavy.',
    'Take it one day at a time, and eat well after the hard ones.',
  ],
  CUT_BACK: [
    'A lighter week to let your body catch up. Rest is where you get stronger.',
    'A lighter week, on purpose. Enjoy the spare hour.',
    'Your legs have earned a lighter week. Sleep more, and come back fresh.',
    'A lighter week. If something has been aching, now is the time to look after it.',
    'A lighter week, so that your hard work can sink in. This is when you get fitter.',
  ],
  TAPER: [
    'Less distance, same rhythm. Feeling restless is a good sign: you are storing energy.',
    'The work is done. From here on, rest makes you faster than training does.',
    'Shorter runs, early nights. Resist the urge to do more.',
  ],
  RACE: ['Race week. Sleep well, eat well, and try nothing new.'],
  COMEBACK: [
    'We have seen few runs of yours lately, so this week is short and easy. Don’t try to catch up on what you missed: your form will come back a little at a time. Did you run more than that? Connect your watch or add your runs by hand, and your plan takes them into account.',
  ],
  RECOVERY: [
    'Easy running only. If your legs still feel the race, walk or take the day off.',
    'Still no hurry. Run when you feel like it, and stop while you are enjoying it.',
    'Keep everything easy, and the spring will come back into your legs by itself.',
  ],
};

/** On the way to such a race; lighter weeks and those after a break have the usual words. */
const UNREADY_COMMENTS: Partial<Record<WeekKind, string[]>> = {
  BUILD: [
    'Your race asks for longer runs than you can safely build up to by then. Is there a shorter distance on the same day? It would be a fine goal, too.',
    'Don’t try to make up for missing weeks. Short runs, done often, help you most now.',
    'Practise walking: a minute in every ten at least, from the start. It takes you further than running until you have to stop.',
  ],
  TAPER: [
    'From here on, rest helps you more than running does. Think again about a shorter distance: many races let you change until the last days.',
    'Short and easy this week. What your legs haven’t learned by now, they won’t learn in these days.',
  ],
  RACE: [
    'Race week. Your race is about twice as long as the longest run of yours that we know of, or more, so don’t go by the clock: start slowly and walk early, or take a shorter race. Nobody thinks less of you for it.',
  ],
};

/** For whoever hasn't told how far they run. */
export const ASSUMED_WEEK =
  'We don’t know yet how far you run, so this week is our guess for the level that you chose. Run no further than feels right: the next weeks follow you. Or tell us your distances in your plan’s advanced settings.';

/** For whoever has run less than planned, or seems to have. */
export const HELD_WEEK =
  'Your longest runs were shorter than planned, so this week goes on from there. Did you run further than we know? Tell us your distances in your plan’s advanced settings.';

/** For walk-runs that wait for their runner. */
export const WEEK_AGAIN =
  'Last week’s session comes again until it feels familiar. That is no step back: take your time, and every one you do brings the next week closer.';

/** For the last week of walk-runs that end too soon. */
export const WALKING_END =
  'The last week of your plan. You don’t run half an hour in one go yet, and you don’t have to: run and walk in turn, as you have practised. You can go on from there afterwards.';

const inTurn = (texts: string[], turn: number): string => texts[turn % texts.length]!;

export const weekTitle = (index: number): string => `Week ${index}`;
/** Walk-runs grow in every week, so none of theirs is called a lighter one. */
export function weekComment(kind: WeekKind, index: number, recipes: readonly Recipe[], isReady = true): string {
  const shown = kind === 'CUT_BACK' && recipes.some((recipe) => 'walkRun' in recipe) ? 'BUILD' : kind;
  return inTurn((isReady ? undefined : UNREADY_COMMENTS[shown]) ?? WEEK_COMMENTS[shown], index);
}

/** Another one than a week ago, and than that of any other run of the week. */
export function runComment(recipe: RunRecipe, week: number, weekday: number, terrain?: Terrain): string {
  const { byFeel, walkRun, walkBreaks } = recipe;
  if (byFeel) return RACE_BY_FEEL;
  // Nobody knows how the runner has trained for a race outside their plan.
  const run = week === 0 && recipe.run === 'RACE' ? 'TIME_TRIAL' : recipe.run;
  const isRace = run === 'RACE' || run === 'TIME_TRIAL';
  const own = !isRace ? '' : (walkRun ?? walkBreaks) ? RACE_WITH_WALKS : terrain === 'HILLY' ? RACE_ON_HILLS : '';
  if (own) return run === 'RACE' ? `You have done the work. ${own} ${PLAYLIST}` : `Your own race. ${own}`;
  return inTurn(RUN_COMMENTS[run], week + weekday);
}

/** The run by its length and kind, where nothing else says them: "5km Easy Run". */
export const runName = (recipe: RunRecipe, unit: StepSettings['unit']): string =>
  `${lengthText(runLength(recipe, unit), unit)} ${KIND_NAMES[recipe.run]}`;

/** What the run holds. Its kind and length stand beside the title everywhere, so it doesn't say them again. */
export function runTitle(recipe: RunRecipe, unit: StepSettings['unit']): string {
  const { run, repeats, walkRun, tempoKm, steadyKm, marathonKm, strides, walkBreaks } = recipe;
  const part = (km: number) => lengthText(partLength(km, unit), unit);
  if (run === 'RACE') return 'The Big Day';
  if (run === 'TIME_TRIAL') return recipe.byFeel ? 'At Your Ease' : 'At Your Best';
  if (walkRun) {
    const time = durationText(walkRun.runSeconds);
    if (run !== 'WALK_RUN') return `${time} Run, ${durationText(walkRun.walkSeconds)} Walk`;
    return walkRun.repeats > 1 ? `${walkRun.repeats} × ${time}` : `${time} Without a Break`;
  }
  if (repeats) {
    const sets = repeats.sets > 1 ? `${repeats.sets} × ` : '';
    return `${sets}${repeats.repeats} × ${repeats.metres}m${run === 'HILLS' ? ' Uphill' : ''}`;
  }
  if (tempoKm) return `Strong ${part(tempoKm)}`;
  if (steadyKm) return `Quicker Last ${part(steadyKm)}`;
  if (marathonKm) return `${part(marathonKm)} at Marathon Pace`;
  if (strides) return `${strides} Strides to Finish`;
  if (walkBreaks) return walkBreaks > 1 ? `${walkBreaks} Short Walks` : 'A Short Walk';
  return run === 'LONG_RUN' ? 'Endurance Run' : 'Relaxed Run';
}

/** What a run holds besides easy running. */
function workText(recipe: RunRecipe, unit: StepSettings['unit']): string | null {
  const { repeats, tempoKm, steadyKm, marathonKm, strides, walkBreaks } = recipe;
  const part = (km: number) => lengthText(partLength(km, unit), unit);
  if (repeats) {
    const sets = repeats.sets > 1 ? `${repeats.sets} sets of ` : '';
    return `${sets}${repeats.repeats} × ${repeats.metres}m ${recipe.run === 'HILLS' ? 'uphill' : 'fast'}`;
  }
  if (tempoKm) return `${part(tempoKm)} at a strong, steady effort`;
  if (steadyKm) return `the last ${part(steadyKm)} a little quicker`;
  if (marathonKm) return `the last ${part(marathonKm)} at marathon pace`;
  if (strides) return `${strides} relaxed strides at the end`;
  if (walkBreaks) return walkBreaks > 1 ? `${walkBreaks} short walks` : 'a short walk on the way';
  return null;
}

/** One line that says what the run is, for cards and lists. */
export function runDescription(recipe: RunRecipe, unit: StepSettings['unit']): string {
  if (recipe.walkRun) {
    const { repeats, runSeconds, walkSeconds } = recipe.walkRun;
    const running = `${durationText(runSeconds)} of running`;
    if (recipe.run !== 'WALK_RUN') {
      return `${lengthText(runLength(recipe, unit), unit)} with ${running} and ${durationText(walkSeconds)} of walking in turn.`;
    }
    return repeats > 1 ? `${repeats} × ${running} with walks between.` : `${running} without a break.`;
  }
  const length = lengthText(runLength(recipe, unit), unit);
  if (recipe.byFeel) return `${length}, slowly and with walks.`;
  const work = workText(recipe, unit);
  if (!work && (recipe.run === 'RACE' || recipe.run === 'TIME_TRIAL')) return `${length} at your best.`;
  return work ? `${length} with ${work}.` : `${length} at a conversational pace.`;
}
