export const weekOverviewCard = {
  noInternet: 'No internet connection',
  /** Of a week that can't be opened again. */
  recorded: 'What you recorded stays done',
  title: (workout: string, duration: string) => `${workout} • ${duration}`,
};
