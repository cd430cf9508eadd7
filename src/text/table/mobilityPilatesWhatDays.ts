import type { MobilityPilates } from '@/api/enums';

export const mobilityPilatesWhatDays = {
  mustSelectDay: 'Please select a day to continue',
  description: (type: MobilityPilates) => `Please select the day you are available to train ${type.toLowerCase()} on`,
  title: (type: MobilityPilates) => `Which day of the week are you free to train ${type.toLowerCase()} on?`,
};
