import { REARRANGING_WORKOUTS_ARTICLE_ID } from '../constants/articles';

export const trainWeekEditScreen = {
  headerTitle: (week: number) => `Week ${week}`,
  title: 'Rearrange Workouts',
  subtitle: 'Drag workouts to change days. We recommend spacing out your workouts where possible.',
  rest: 'Rest',
  intercomArticle: REARRANGING_WORKOUTS_ARTICLE_ID,
  infoText: '',
  resetBtn: 'Reset',
  saveBtn: 'Save',
  saveAlert: {
    title: 'Wait a sec!',
    message: 'You have unsaved changes, are you sure you want to leave?',
    confirmBtn: 'Yes',
    secondaryBtn: 'No, take me back',
  },
  success: 'Success',
  error: 'Something went wrong',
};
