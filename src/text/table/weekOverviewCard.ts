export const weekOverviewCard = {
  noInternet: 'No internet connection',
  title: (workout: string, duration: string) => `${workout} • ${duration}`,
};
