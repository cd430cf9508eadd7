export const weeklyMileage = {
  title: "What's your current weekly mileage?",
  subtitle:
    "Choose the weekly mileage that you've typically ran over the past 4 weeks and would feel comfortable running this week",
  currentWeeklyMileage: 'Current Weekly Mileage',
  submit: 'Update',
  tooLow: 'Please move to a lower ability level to enable this weekly mileage',
  tooHigh: 'Please move to a higher ability level to enable this weekly mileage',
};
