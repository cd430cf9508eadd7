import { openingName } from '../words';

export const helpSelectGoalScreen = {
  title: 'How to choose a running goal?',
  ravikComment: (name?: string | null) =>
    `${name ? `${openingName(name)}, w` : 'W'}e all run better when we have something to aim for. A goal gives your training a purpose and gets you out of the door on the days when the sofa looks tempting. And at the end of your plan, there’s something to celebrate!`,
  bulletTitle: 'To pick your goal, you should make sure it’s SMART. That means it should be:',
  bulletList: [
    'Specific (e.g. I want to run a 10k)',
    'Measurable (e.g. I want to run it in under 60 minutes)',
    'Achievable (e.g. I can run a 5k in 30 minutes today)',
    'Relevant (e.g. I want to get fitter and feel healthier)',
    'Time-based (e.g. my race is in 12 weeks)',
  ],
  subtitle: 'Below you’ll find five popular goals, together with the plans that we recommend for each of them.',
  getFitTitle: 'Get fit and get into running',
  getFitBody:
    'Have you never run before? Then go back and choose “Run a first 5k”: you start with a minute or two of running at a time, and walk in between. If you run now and then without much structure, our Get Fit and 5K Improvement plans build up your fitness step by step, so that running becomes a habit you enjoy.',
  enduranceTitle: 'Build your endurance',
  enduranceBody:
    'Do you want to run further than ever before? With our half-marathon, marathon and ultramarathon plans your long runs grow safely from week to week, until the distance that seems impossible today is within your reach.',
  speedTitle: 'Build your speed and fitness',
  speedBody:
    'If you can already cover the distance and now want to do it faster, set your sights on a new 5k or 10k time. Intervals, hills and tempo runs will make you quicker and leave you fitter for everything else.',
  raceTitle: 'Train for a race',
  raceBody:
    'Nothing motivates like a date in the calendar. If you’ve booked a race, we’ll make sure that you’re in the best shape on the day. Still looking for one? Find your next race on <a>Let’s Do This</a>, or join one of our <a>free monthly events</a>.',
  somethingElseTitle: 'Something else',
  somethingElseBody:
    'Is your goal not on this list? Get in touch with our team, and we’ll help you to find the plan that suits you.',
  contactUsBtn: 'Contact us',
  seePlansBtn: 'See recommended plans',
};
