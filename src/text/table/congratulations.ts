import { NEXT_GOAL_VIDEO } from '../constants/links';
import { openingName } from '../words';

export const congratulations = {
  headerTitle: 'Congratulations 🎉',
  subtitle: (name: string) =>
    `${name ? `${openingName(name)}, y` : 'Y'}ou did it! We just wanted to say a huge congratulations for reaching the end of your plan.\n\nYou've shown that you can set your mind to something and go out there and achieve it! We want to thank you for choosing to train with us and for being part of our community.`,
  seeWhatElseTitle: 'See what else you can achieve',
  seeWhatElseBody:
    'Find your next plan below and we’ll even estimate the race time you could achieve, based on our estimate of your current ability.',
  nextGoalTitle: 'Choosing your next goal',
  nextGoalBody:
    'If you need any help choosing your next goal, don’t hesitate to get in touch with one of our customer support team and we’ll be happy to help!',
  nextGoalVideo: NEXT_GOAL_VIDEO,
  nextGoalContact: 'Contact Us',
  viewAllPlans: 'View All Plans',
  startPlan: 'START PLAN',
  learnMore: 'LEARN MORE',
};
