export const planLearnMoreModal = {
  bullets: [
    ['A week-by-week plan', ' that fits around your schedule'],
    ['Tailored to you', ' and your running ability'],
    ['Customized workouts', ' with their distance, repetitions, pace and rest'],
    ['Coach comments and pace targets', ' for every single run'],
    ['Weekly tips', ' to help you become a better runner'],
    ['Holistic advice', ' on nutrition, running form and common injuries'],
    ['A motivating community', ' of runners who train alongside you'],
    ['Syncs with your devices', ' so that you can follow your workouts live'],
    ['Race advice', ' and target paces for your big day'],
  ],
};
