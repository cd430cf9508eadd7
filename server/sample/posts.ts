/*
 * Holds the conversations of the sample community as plain data, which fillCommunity turns into
 * posts, comments and reactions. POSTS is looked up by the name of a general space, and a post's
 * row there helps to set its day, so a new entry at the top moves the older ones three days back.
 * ELSEWHERE is read by position instead: its first three entries meet the ambassadors, the next
 * eight the cities and the last 16 the races, provided that every race is found. Moving an entry
 * there can put talk of a race course into a city's space.
 */
import type { PhotoName } from './pictures.ts';

/** Who says it, what, and what others answer to that. */
type Answer = readonly [who: string, text: string, ...replies: (readonly [who: string, text: string])[]];

/**
 * One entry stands for a whole thread: the post, its comments and the reactions to it. It carries
 * no date and no id, since the day and hour follow from its place in the list and the id comes
 * from createPost. The number of likes is a wish rather than a promise, as it is cut to the people
 * there are: the coach's welcome asks for 18 and gets 15, and Tilda's summit asks for 16 and gets
 * 14, because she can't like her own post.
 */
export interface SamplePost {
  /**
   * The author's short name, which has to be a key of the `people` map in fillCommunity: somebody
   * with a portrait or one of MEMBERS. The type is a plain string, so a misspelt name compiles and
   * throws only when the world is filled. The author also acts later in the thread, giving a LIKE
   * to each direct answer two hours after posting. Those who like the post are drawn from the
   * people with portraits alone, so for a post by Ana or the coach nobody has to be left out, and
   * all 15 are available.
   */
  by: string;
  /**
   * Goes to createPost exactly as written. The placeholder `{name}` is filled in for the text
   * alone, so in a title it would stay visible with its braces. A title has to make sense without
   * a text, as in "Minus eight and not a soul outside", which comes with nothing but a photo. It
   * isn't a key either: comments, pins and reactions find their post by the id that createPost
   * returns, so two posts may have the same title, which happens when there are more spaces than
   * entries in ELSEWHERE and the list starts over.
   */
  title: string;
  /**
   * When missing, the post gets an empty string as its content. The first `{name}` is replaced
   * with the name of the space, and a second one in the same text would stay as it is. The fourth
   * entry of ELSEWHERE, for example, meets the fourth of the other spaces, which is the first
   * city, and "Just joined {name}. Say hello!" becomes "Just joined London Runners. Say hello!".
   * The same step runs for POSTS, so the placeholder works there too. Answers and replies don't
   * pass through it, and their text is stored as written.
   */
  text?: string;
  /**
   * Names from the PHOTOS table rather than keys or files, so a misspelt one doesn't compile. They
   * are turned into image keys in the order given here: `bridge` becomes
   * photo-over-the-bridge-720, and photoOf later reads the height of 720 from the end of that key,
   * next to a fixed width of 1080. Ana's longest run mixes two pictures of height 720 with one of
   * 1350, so a single post can hold several shapes. When missing, the post gets an empty list.
   * Several posts may use the same photo, as they then merely share its key.
   */
  photos?: readonly PhotoName[];
  /**
   * Comments go two levels deep: an answer belongs to the post, and the pairs after its text are
   * replies to that answer, which can't have replies of their own. The first answer comes an hour
   * after the post and each further one six minutes later, while all replies follow two hours
   * after the post. Grace's question, posted at 7:00, is answered at 8:00, 8:06, 8:12 and 8:18,
   * with the replies at 9:00. Up to ten answers therefore stay ahead of the first reply. Everybody
   * named here must be known to fillCommunity, just like the author.
   */
  answers?: readonly Answer[];
  /** How many others have liked it. */
  likes?: number;
  /**
   * The coach does the pinning, whoever wrote the post, and at the very moment of posting. Missing
   * and false both mean that pinPost isn't called. It doesn't alter the date: the welcome is in
   * row 1 of Training Talk and so dates from day -1 - 3 = -4, at 7 o'clock, like any other post in
   * that place. It has nothing to do with the spaces that Ana pins, which are chosen in
   * fillCommunity. In ELSEWHERE it would pin the post in each space that the entry is used for.
   */
  pinned?: boolean;
}

/** What the runners of a space talk about, newest first. */
export const POSTS: Record<string, readonly SamplePost[]> = {
  'Training Talk': [
    {
      by: 'grace',
      title: 'How do you keep easy runs easy?',
      text: 'Every easy run of mine ends five seconds a kilometer too fast, and by Thursday my legs know about it. I have tried leaving the watch at home, running with a slower friend and breathing through my nose. The friend works best, but she has a life. What do you do when the sun is out, the path is flat and your legs simply want to go? I would love to hear from people who have trained like this for years, because my next race is in ten weeks and I want to get there in one piece this time.',
      likes: 14,
      answers: [
        [
          'kwame',
          'I tell myself that I am only warming up. For an hour.',
          ['grace', 'Stealing this.'],
          ['ana', 'Same here 😄'],
        ],
        ['elin', 'Run the first kilometer a whole minute slower than planned. The rest follows by itself.'],
        [
          'coach',
          'If you can’t tell a story in full sentences, slow down. That’s all there is to it.',
          ['grace', 'Then I need more stories, Coach!'],
        ],
        ['omar', 'Hills. I walk every single one of them on easy days.'],
      ],
    },
    {
      by: 'coach',
      title: 'Welcome! Read this before you post',
      text: 'Ask anything, help where you can, and remember that everybody here started with a first run.\n\nHow the paces in your plan are worked out: https://www.kelvo.example/help/paces/\n\nIf something hurts, see a professional first and tell us about it afterwards.',
      likes: 18,
      pinned: true,
      answers: [['lucas', 'Thank you, Coach!']],
    },
    {
      by: 'omar',
      title: 'Tempo run or intervals when time is short?',
      text: 'I have 40 minutes between two school runs. Which of the two would you keep this week?',
      likes: 5,
      answers: [
        ['yuki', 'Tempo. It needs no track and no counting.'],
        ['priya', 'Whichever you didn’t do last week.'],
      ],
    },
    {
      by: 'ana',
      title: 'My longest run so far',
      text: '24 km along the river, two gels, one heron. I never thought I’d write a number like that. Thank you all for the advice about starting slowly!',
      photos: ['bridge', 'sea', 'firstLight'],
      likes: 12,
      answers: [
        ['coach', 'That’s how it’s done, Ana. Rest well tomorrow.', ['ana', 'Feet are up already.']],
        ['grace', 'One heron! 🐦'],
        ['miles', 'See you at the start line.'],
        [
          'priya',
          'Which gels did your stomach like?',
          ['ana', 'The ones without caffeine. Half of one every half hour.'],
        ],
      ],
    },
    {
      by: 'jonah',
      title: 'Two weeks to go',
      text: 'Tapering is harder than training. I have cleaned the whole flat twice.',
      likes: 9,
      answers: [['bea', 'Mine is next. I also have a car.']],
    },
    {
      by: 'nora',
      title: 'Does anybody else love hill repeats?',
      text: 'Asking for a friend who wonders whether something is wrong with her.',
      photos: ['woods'],
      likes: 7,
      answers: [
        ['omar', 'Yes, something is.'],
        ['elin', 'The way down is the best part.'],
      ],
    },
    {
      by: 'lucas',
      title: 'Missed a week with a cold',
      text: 'Do I pick the plan up where it is now, or where I left it?',
      likes: 3,
      answers: [['coach', 'Where it is now, with the first two runs easy. One week takes nothing away from you.']],
    },
  ],
  'Share Your Run': [
    {
      by: 'tilda',
      title: 'Above the clouds before breakfast',
      text: '1,100 m up, and then the sun came out. 🏔️',
      photos: ['summit'],
      likes: 16,
      answers: [
        ['jonah', 'And I was proud of my stairs.'],
        ['ana', 'What a morning!'],
        [
          'nora',
          'Where is that?',
          ['tilda', 'The ridge behind the village. An hour if you run, three if you take pictures.'],
        ],
      ],
    },
    {
      by: 'kwame',
      title: '400s under the lights',
      text: '8 × 400 m, the last one the fastest.',
      photos: ['track'],
      likes: 11,
      answers: [['yuki', 'Those bends are yours now.']],
    },
    {
      by: 'ana',
      title: 'Sunday with the whole gang',
      text: 'Ten slow kilometers and a very long breakfast.',
      photos: ['gang'],
      likes: 10,
      answers: [
        ['grace', 'Best run of the week.'],
        ['kwame', 'Who took the last pancake?', ['ana', 'No comment.']],
        ['miles', 'I’m in next time.'],
      ],
    },
    {
      by: 'elin',
      title: 'Minus eight and not a soul outside',
      photos: ['snow'],
      likes: 8,
      answers: [['priya', 'You are the soul outside.']],
    },
    {
      by: 'priya',
      title: 'Golden hour, golden fields',
      text: 'My easy loop has never looked like this before.',
      photos: ['harvest', 'firstLight'],
      likes: 9,
    },
    {
      by: 'sam',
      title: 'City lights',
      text: 'Night shift over, 6 km home. The best way to get there.',
      photos: ['city'],
      likes: 6,
      answers: [['mila', 'Stay visible out there!']],
    },
    { by: 'bea', title: 'Ran to the sea', text: 'And took the bus back.', photos: ['sea'], likes: 7 },
  ],
  Nutrition: [
    {
      by: 'priya',
      title: 'Best snack before a long run?',
      text: 'Bananas and I are no longer friends. What else is there an hour before 20 km?',
      likes: 6,
      answers: [
        ['sam', 'White bread with honey. Boring and it works.'],
        ['nora', 'Rice cakes with jam.'],
        ['omar', 'Cold potatoes. Don’t ask.', ['priya', 'I have to ask.']],
      ],
    },
    {
      by: 'mila',
      title: 'A recipe for homemade gels',
      text: 'Two spoons of maple syrup, one of date paste, a pinch of salt and a little water. Keeps for three days in the fridge. I wrote the whole thing down at www.recipes.example.com/gels and there is a version without dates, too.',
      likes: 8,
      answers: [['elin', 'Tried it. My pockets did as well.']],
    },
    {
      by: 'yuki',
      title: 'How much do you drink on a warm day?',
      text: 'I either slosh or fade.',
      likes: 4,
      answers: [['coach', 'Small sips every ten minutes, and something with salt beyond an hour.']],
    },
    {
      by: 'ana',
      title: 'Coffee before a race, yes or no?',
      text: 'The race starts at nine, the queue for the toilets at eight.',
      likes: 8,
      answers: [
        ['kwame', 'Yes. Two hours before, then never again.'],
        ['bea', 'Only if you always do.'],
      ],
    },
  ],
  'Injury and Recovery': [
    {
      by: 'jonah',
      title: 'Back after a stress fracture',
      text: 'Twelve weeks ago I couldn’t walk to the kitchen. Today: ten times one minute, with walks between them. I cried a little at number seven.',
      likes: 17,
      answers: [
        ['grace', 'So happy for you!'],
        ['coach', 'Ten minutes that count for more than ten miles.'],
        ['tilda', 'Number seven gets us all.'],
      ],
    },
    {
      by: 'elin',
      title: 'What do you do on rest days?',
      text: 'A walk, a swim, or really nothing?',
      likes: 4,
      answers: [['lucas', 'Really nothing, and I am very good at it.']],
    },
    {
      by: 'sam',
      title: 'Calves like wood',
      text: 'New job, standing all day. What helps you?',
      likes: 3,
      answers: [
        ['mila', 'Heel drops off a stair, slowly, every evening.'],
        ['priya', 'Softer insoles for work. Changed my life.'],
      ],
    },
    {
      by: 'ana',
      title: 'The blue toenail club',
      text: 'Accepting new members after Saturday’s downhill.',
      likes: 9,
      answers: [
        ['tilda', 'Founding member.'],
        ['omar', 'Lace the upper eyelets tighter and it stops.', ['ana', 'You have just saved the next one.']],
      ],
    },
  ],
  'Shoes and Kit': [
    {
      by: 'lucas',
      title: 'New shoes, new me',
      text: 'Same pace, though.',
      likes: 10,
      answers: [['bea', 'Did you get the loud color?', ['lucas', 'There were others?']]],
    },
    {
      by: 'bea',
      title: 'Which headlamp for the winter?',
      text: 'It must not bounce, and it must last two hours. Everything else is a bonus.',
      likes: 5,
      answers: [['sam', 'Mine sits on the chest. No bouncing, and people see my face.']],
    },
    {
      by: 'kwame',
      title: 'How many kilometers do your shoes get?',
      text: 'I retire them at 700, my wife says 300, and my neighbor has had his since school.',
      likes: 6,
      answers: [['jonah', 'The app tells me, and I ignore it for another month.']],
    },
    {
      by: 'ana',
      title: 'Running in the rain',
      text: 'A cap under the hood. That’s the whole trick, and it took me three years.',
      likes: 11,
      answers: [
        ['elin', 'Five years here.'],
        ['yuki', 'Writing this down.'],
      ],
    },
  ],
  'First 5K': [
    {
      by: 'mila',
      title: 'First week done!',
      text: 'Three runs. I walked more than I ran, and I don’t care.',
      likes: 15,
      answers: [
        ['coach', 'That is exactly how it begins.'],
        ['grace', 'Well done, Mila!'],
        ['couch', 'Week one here too. High five!', ['mila', 'High five! See you in week nine.']],
      ],
    },
    {
      by: 'sam',
      title: 'Thirty minutes without a stop',
      text: 'A dog overtook me, and an old man. The old man said “bravo”.',
      photos: ['harvest'],
      likes: 13,
      answers: [['tilda', 'Bravo from me, too.']],
    },
    {
      by: 'nora',
      title: 'What do you wish you had known?',
      text: 'For me: nobody is looking. Really nobody.',
      likes: 8,
      answers: [
        ['lucas', 'That slower is allowed.'],
        ['ana', 'That the first ten minutes lie.'],
      ],
    },
    {
      by: 'ana',
      title: 'Who is running on Saturday?',
      text: 'Nine o’clock at the park gate, all paces, we wait for everybody.',
      likes: 7,
      answers: [['mila', 'Me, if you mean “all”.', ['ana', 'I do!']]],
    },
  ],
  General: [
    {
      by: 'jonah',
      title: 'What do you listen to on a long run?',
      text: 'Two hours on Sunday, and I know every song I own.',
      likes: 6,
      answers: [
        ['priya', 'Birds, mostly.'],
        ['omar', 'An audiobook that I only allow myself on runs. I haven’t missed a long run since.'],
      ],
    },
    {
      by: 'bea',
      title: 'Hello from the night shift',
      text: 'Anybody else who runs at ten in the morning and calls it an evening run?',
      likes: 9,
      answers: [['sam', 'Baker here. Good night!']],
    },
  ],
};

/** One for each space of an ambassador, a city or a race: `{name}` stands for it. */
export const ELSEWHERE: readonly SamplePost[] = [
  {
    by: 'ines',
    title: 'My week in three words',
    text: 'Slow. Slower. Cake.',
    likes: 9,
    answers: [['kwame', 'You had me at the third.']],
  },
  {
    by: 'tomas',
    title: 'Team run, and a team that grows',
    text: 'Eleven people came today. Two of them by accident.',
    photos: ['gang'],
    likes: 10,
    answers: [['bea', 'I was one of the accidents!']],
  },
  { by: 'tilda', title: 'What a view', photos: ['firstLight'], likes: 8 },
  {
    by: 'kwame',
    title: 'Who else is new here?',
    text: 'Just joined {name}. Say hello!',
    likes: 4,
    answers: [
      ['nora', 'Hello! Here since last year.'],
      ['yuki', 'Hi, new as well.'],
    ],
  },
  {
    by: 'elin',
    title: 'A slow one on Sunday?',
    text: 'Ten kilometers, talking pace, coffee afterwards.',
    likes: 6,
    answers: [['omar', 'Count me in.']],
  },
  {
    by: 'lucas',
    title: 'Lost a glove',
    text: 'Left hand, gray, much loved.',
    likes: 2,
    answers: [['sam', 'It was on the fence by the bridge this morning.']],
  },
  {
    by: 'yuki',
    title: 'Is the river path open again?',
    text: 'It was under water last week.',
    likes: 3,
    answers: [['jonah', 'Open, and very muddy.']],
  },
  {
    by: 'sam',
    title: 'Lit routes for dark evenings',
    text: 'The loop around the lake has lamps all the way. Any others?',
    photos: ['city'],
    likes: 7,
  },
  {
    by: 'priya',
    title: 'Best bakery at the end of a long run',
    text: 'I take this question very seriously.',
    likes: 11,
    answers: [
      ['mila', 'The one behind the station opens at six.'],
      ['grace', 'Follow the smell.'],
    ],
  },
  {
    by: 'bea',
    title: 'Track night is back',
    text: 'Tuesdays at seven. Bring water and a friend.',
    photos: ['track'],
    likes: 5,
  },
  {
    by: 'nora',
    title: 'Drinking fountains',
    text: 'I have made a list of those that work in winter. All three of them.',
    likes: 6,
  },
  {
    by: 'bea',
    title: 'Any tips for the hills?',
    text: 'I have heard stories about {name}.',
    likes: 3,
    answers: [['jonah', 'They are true. Start slowly.']],
  },
  {
    by: 'mila',
    title: 'My first race number',
    text: 'It is on the fridge. I look at it every morning.',
    likes: 12,
    answers: [['coach', 'Frame it afterwards.']],
  },
  {
    by: 'omar',
    title: 'Trains back from the finish',
    text: 'The last one leaves at 17:40. Don’t ask me how I know.',
    likes: 4,
  },
  {
    by: 'grace',
    title: 'Fourth time lucky?',
    text: 'Three starts, three different kinds of rain.',
    likes: 7,
    answers: [['elin', 'There is still hail.']],
  },
  {
    by: 'jonah',
    title: 'Where do you stay the night before?',
    text: 'Near the start, or somewhere quiet?',
    likes: 3,
    answers: [['priya', 'Quiet. The start will wait for you.']],
  },
  { by: 'kwame', title: 'Pacers wanted', text: 'For the two-hour group. You get a balloon.', likes: 5 },
  {
    by: 'tilda',
    title: 'I have looked at the course',
    text: 'Flat to 15, then two short climbs, then all downhill. The trees are worth it.',
    photos: ['woods'],
    likes: 8,
    answers: [['lucas', 'Thank you! That takes a load off my mind.']],
  },
  {
    by: 'elin',
    title: 'How cold is it at the start?',
    text: 'And does anybody collect the jumpers that people throw away?',
    likes: 4,
    answers: [['omar', 'Yes, for a shelter. Throw a warm one.']],
  },
  { by: 'sam', title: 'Sub-four, here I come', text: 'Or at least close to it.', likes: 6 },
  { by: 'priya', title: 'Ready when you are', text: 'Training is going well so far. How about you?', likes: 5 },
  {
    by: 'yuki',
    title: 'Looking for a race entry',
    text: 'Somebody’s bad knee could be my good day. Get well soon, though!',
    likes: 2,
  },
  {
    by: 'lucas',
    title: 'Spectators, where will you stand?',
    text: 'My family is asking. They have a cowbell.',
    likes: 7,
    answers: [['mila', 'Kilometer 32, please. With the bell.']],
  },
  {
    by: 'nora',
    title: 'Walk breaks in a marathon?',
    text: 'One minute at each water station. Has anybody done it?',
    likes: 6,
    answers: [['coach', 'Many have, and passed others at the end.']],
  },
  {
    by: 'grace',
    title: 'Long run rehearsal',
    text: 'Same breakfast, same shoes, same song. Only the medal was missing.',
    photos: ['harvest'],
    likes: 9,
  },
  { by: 'tomas', title: 'Six of us from one office', text: 'The loser makes coffee until spring.', likes: 8 },
  {
    by: 'mila',
    title: 'Is it all right to walk the last bit?',
    text: 'Asking before I need to know.',
    likes: 7,
    answers: [['grace', 'Of course it is.']],
  },
];
