export const planCard = {
  created: (date: string) => `Created: ${date}`,
  predictedRaceTime: 'Potential race time',
  estimatedRaceTime: 'Estimated race time',
  assumption: (assumptions: string) =>
    `We've shown the race times that you could achieve at the end of your next plan, based on where we estimate your ability is at now ${assumptions}`,
};
