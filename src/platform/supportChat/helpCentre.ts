import { buildConfig, type BuildConfigKey } from '../buildConfig';
import type { HelpCentreCollection } from './types';

interface Article {
  title: string;
  text: string;
}

interface Collection extends HelpCentreCollection {
  /** By the setting that holds the article's id. */
  articles: Partial<Record<BuildConfigKey, Article>>;
}

/** What the simulated help centre knows: an article for every place in the app that opens one. */
export const COLLECTIONS: readonly Collection[] = [
  {
    id: 'plan',
    title: 'Your training plan',
    summary: 'Choosing a plan, following it and changing it',
    articles: {
      FOLLOWING_A_PLAN_ARTICLE_ID: {
        title: 'How to follow a plan',
        text: 'Open the day, do what it says, and tick it off. Missing a run does no harm: skip it and carry on with the next one instead of doing two in a day.',
      },
      HOW_LONG_PLAN_ID: {
        title: 'How long should my plan be?',
        text: 'A longer plan builds up more gently. If you run regularly, 8 to 10 weeks are enough for 10 km, and 12 to 16 for a marathon. If you are just starting out, take the longest plan that fits before your race.',
      },
      WHEN_TO_START_PLAN_ID: {
        title: 'When should I start?',
        text: 'Any day will do. The first week is shorter when you start in the middle of one. If you are ill or have just raced, give yourself a week off first.',
      },
      RUNNING_SCHEDULE_ARTICLE_ID: {
        title: 'Choosing your running days',
        text: 'Keep a day between hard sessions, and put the long run where you have the most time. You can change the days whenever your week changes.',
      },
      REARRANGING_WORKOUTS_ARTICLE_ID: {
        title: 'Moving workouts within a week',
        text: 'Open the week and press Rearrange, then drag a workout to another day. Try not to put two hard sessions next to each other.',
      },
      RUNNING_ABILITY_ARTICLE_ID: {
        title: 'Which running ability is mine?',
        text: 'Choose by what you can do today, not by what you once could. If you are between two, take the lower one: the plan adapts as you get faster.',
      },
      UOM_ARTICLE_ID: {
        title: 'Kilometers or miles?',
        text: 'Distances and paces are shown in the unit that you choose. You can change it in your account, and your plan switches to it as well.',
      },
      RACE_TOP_TIPS_ARTICLE_ID: {
        title: 'Top tips for race day',
        text: 'Try nothing new, neither shoes nor breakfast. Start slower than you want to, drink early, and keep something for the last quarter.',
      },
    },
  },
  {
    id: 'paces',
    title: 'Paces and race times',
    summary: 'Where your target paces come from, and what they mean',
    articles: {
      ESTIMATED_CURRENT_RACE_TIME_ARTICLE_ID: {
        title: 'Estimating your current race time',
        text: 'Use a race from the last three months, or run 5 km as fast as you can at an even pace. Your plan works out its paces from that time.',
      },
      TARGET_RACE_TIME_ARTICLE_ID: {
        title: 'Your target race time',
        text: 'This is the time that we expect you to run at the end of your plan if you follow most of it. It changes as your training shows how you are improving.',
      },
      CONVERSATIONAL_PACE_ARTICLE_ID: {
        title: 'Conversational pace',
        text: 'You could talk in whole sentences all the way. Most of your running belongs here: it builds endurance without wearing you out.',
      },
      COMFORTABLE_PACE_ARTICLE_ID: {
        title: 'Comfortable pace',
        text: 'A little quicker than conversational: you could still talk, but would rather not. You should finish feeling that you could go on.',
      },
      KELVO_AI_HELP_ARTICLE_ID: {
        title: 'How your paces adapt',
        text: 'We compare the paces of your speed sessions with those planned. When they differ for a while, we propose new ones. Nothing changes until you accept.',
      },
      KELVO_SCORE_ARTICLE_ID: {
        title: 'Your score',
        text: 'It sums up how regularly and how much you have trained lately. It rises with each workout and falls slowly while you rest.',
      },
    },
  },
  {
    id: 'recording',
    title: 'Recording and activities',
    summary: 'Outdoors, on a treadmill, and what you see afterwards',
    articles: {
      ROD_HELP_ARTICLE_ID: {
        title: 'Recording a run outdoors',
        text: 'Allow your exact location, wait for a good signal, and press Start. You can lock the phone. The run is stored while you record it, even without a connection.',
      },
      ROT_HELP_ARTICLE_ID: {
        title: 'Recording a treadmill run',
        text: 'Connect a treadmill by Bluetooth, or set the speed yourself and follow the targets on the screen. Always use the safety key.',
      },
      ROT_DATA_CALC_HELP: {
        title: 'How treadmill data is calculated',
        text: 'A connected treadmill reports its distance and speed. Without one, we work out the distance from the speeds and times that you confirm after the run.',
      },
      HEART_RATE_INFO_ARTICLE_ID: {
        title: 'Heart rate',
        text: 'It shows how hard your body worked. On easy runs it should stay low; heat, little sleep and hills raise it at the same pace.',
      },
      CADENCE_INFO_ARTICLE_ID: {
        title: 'Cadence',
        text: 'The number of steps that you take in a minute. Most runners take between 150 and 190. Shorter, quicker steps are kinder to your knees.',
      },
      HANDLING_DUPLICATE_ACTIVITIES_ARTICLE_ID: {
        title: 'The same run twice',
        text: 'A run recorded by your phone and by a watch can arrive twice. Open the one that you don’t want to keep and delete it.',
      },
    },
  },
  {
    id: 'connections',
    title: 'Apps, watches and calendars',
    summary: 'Connecting them, and what to do when nothing arrives',
    articles: {
      APPLE_WATCH_INTERCOM_ARTICLE_ID: {
        title: 'Setting up your Apple Watch',
        text: 'Install Kelvo on the watch from the Watch app, open it once, and keep both devices near each other. Planned workouts then appear on the watch.',
      },
      GARMIN_LEARN_MORE_INTERCOM_ARTICLE_ID: {
        title: 'Connecting Garmin',
        text: 'Connect your account and allow workouts and activities. Planned workouts reach the watch the next time it syncs.',
      },
      COROS_INTEGRATION_ARTICLE_ID: {
        title: 'Connecting Coros',
        text: 'Connect your account, then sync the watch with the Coros app. Finished runs arrive here within minutes.',
      },
      SUUNTO_INTEGRATION_ARTICLE_ID: {
        title: 'Connecting Suunto',
        text: 'Connect your account. Planned workouts appear as guides on the watch after its next sync.',
      },
      FITBIT_INTEGRATION_ARTICLE_ID: {
        title: 'Connecting Fitbit',
        text: 'Connect your account. Runs that Fitbit records are added to your activities.',
      },
      STRAVA_INTEGRATION_ARTICLE_ID: {
        title: 'Connecting Strava',
        text: 'Connect your account to send the runs that you record here to Strava. Each Strava account can belong to one runner only.',
      },
      CALENDAR_SYNCING_LEARN_MORE_ARTICLE_ID: {
        title: 'Your plan in your calendar',
        text: 'Subscribe to your plan, and your workouts appear beside your other appointments. The calendar checks for changes by itself every few hours.',
      },
      CALENDAR_SYNCING_GOOGLE_LEARN_MORE_ARTICLE_ID: {
        title: 'Google Calendar',
        text: 'Connect your Google account and choose the time of day for your workouts. Changes can take a few hours to show.',
      },
      CALENDAR_SYNCING_OUTLOOK_LEARN_MORE_ARTICLE_ID: {
        title: 'Outlook Calendar',
        text: 'Connect your Microsoft account and choose the time of day for your workouts. Changes can take a few hours to show.',
      },
    },
  },
  {
    id: 'strength',
    title: 'Strength, mobility and pilates',
    summary: 'Training beside your running',
    articles: {
      STRENGTH_LEARN_MORE_ARTICLE_ID: {
        title: 'Strength training for runners',
        text: 'One or two sessions a week make you a more efficient runner and less prone to injury. Do them after an easy run or on a day without one.',
      },
      STRENGTH_GOAL_AND_FREQUENCY_ID: {
        title: 'Strength: goal and sessions per week',
        text: 'Running-specific sessions train your legs and core, all-round sessions your whole body. Start with one a week, and add another once it feels easy.',
      },
      MOBILITY_LEARN_MORE_ARTICLE_ID: {
        title: 'Mobility sessions',
        text: 'Ten to twenty minutes that keep hips, ankles and back moving freely. They suit rest days.',
      },
      PILATES_LEARN_MORE_ARTICLE_ID: {
        title: 'Pilates sessions',
        text: 'Slow, controlled exercises for the muscles that hold you upright in the last kilometers.',
      },
    },
  },
];

/** With the id by which the app opens it. */
export const articlesOf = ({ articles }: Collection) =>
  Object.entries(articles).map(([setting, article]) => ({ id: buildConfig(setting as BuildConfigKey), ...article }));

/** The tips for the day, under the ids by which the local backend offers them. */
const TIPS = [
  {
    id: '5480100',
    title: 'How to warm up in five minutes',
    text: 'Walk briskly for a minute and jog slowly for two. Then swing each leg ten times to the front and to the side, and finish with three quick strides of ten seconds.',
  },
  {
    id: '5480101',
    title: 'What to eat before a long run',
    text: 'Two to three hours before, eat something light that you know well: porridge, toast with honey or a banana. Drink a glass of water, and skip anything fatty or high in fiber.',
  },
  {
    id: '5480102',
    title: 'Why easy runs make you faster',
    text: 'Slow running builds the heart, the blood vessels and the muscles that carry you in a race, and leaves you fresh for the sessions that are meant to be hard.',
  },
  {
    id: '5480103',
    title: 'Choosing your next pair of shoes',
    text: 'Comfort in the first minute is the best guide. Leave a thumb’s width in front of your toes, try shoes on in the afternoon, and replace a pair after 500 to 800 km.',
  },
  {
    id: '5480104',
    title: 'Run your repeats evenly',
    text: 'The last one should be as fast as the first. If you slow down halfway, begin the next session a little slower: even repeats train more than one brilliant start.',
  },
  {
    id: '5480105',
    title: 'How much to drink on a run',
    text: 'Under an hour you need nothing but a glass of water before. On longer runs take a few sips every twenty minutes, more often in the heat, and something with salt beyond two hours.',
  },
  {
    id: '5480106',
    title: 'Loose shoulders, quick feet',
    text: 'Let your arms hang and shake them out now and then. Look ahead instead of down, and take short, light steps that land below your hips.',
  },
  {
    id: '5480107',
    title: 'How to run uphill',
    text: 'Shorten your steps, lean in from the ankles and use your arms. Keep the effort the same, not the pace: on steep hills, walking is often just as fast.',
  },
  {
    id: '5480108',
    title: 'Why rest makes you fitter',
    text: 'Training only makes you tired: muscles, tendons and bones grow stronger in the days between runs. A walk is fine, a secret workout isn’t.',
  },
  {
    id: '5480109',
    title: 'Sleep is training, too',
    text: 'Nothing repairs you as well as seven to nine hours. After a short night run easily or not at all, and move the fast session by a day.',
  },
  {
    id: '5480110',
    title: 'Why runners lift',
    text: 'Strong hips, calves and core keep your stride steady when you get tired, and spare your knees. Two short sessions a week are enough; choose weights that leave two good repetitions in reserve.',
  },
  {
    id: '5480111',
    title: 'Sore or injured?',
    text: 'Soreness is dull, on both sides, and gone after two or three days. Pain that is sharp, sits in one spot or changes the way you run means: stop, rest, and see somebody about it if it stays.',
  },
  {
    id: '5480112',
    title: 'When to run again after an illness',
    text: 'With fever, a cough or aching limbs, don’t run at all. Wait until you have felt well for two days, then begin with a short, easy run. Ask a doctor if your chest hurts or your heart races.',
  },
  {
    id: '5480113',
    title: 'The first runs after a break',
    text: 'Run slowly, and less than you think you could: your lungs come back sooner than your legs do. What you missed needn’t be made up for.',
  },
  {
    id: '5480114',
    title: 'The last days before a race',
    text: 'Nothing that you do now makes you faster, but a lot can make you tired. Run little, sleep well, eat what you know, and stay off your feet the day before.',
  },
  {
    id: '5480115',
    title: 'What belongs in your race bag',
    text: 'Number and pins, the shoes and socks that you have trained in, something to eat that you know, water, an old jumper for the wait, and dry clothes for afterwards. Pack it the evening before.',
  },
  {
    id: '5480116',
    title: 'Start slower than you want to',
    text: 'Everybody feels wonderful in the first kilometer. Let them go: who holds back until halfway overtakes most of them in the end.',
  },
  {
    id: '5480117',
    title: 'The week after a race',
    text: 'Eat, sleep and walk. Run again once stairs don’t hurt, slowly and for half an hour at most. After a marathon give yourself two weeks or more.',
  },
];

export const ARTICLES = [...COLLECTIONS.flatMap(articlesOf), ...TIPS];
