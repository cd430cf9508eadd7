export const reportRaceProblem = {
  title: 'Report Problem',
  cancel: 'Cancel',
  submit: 'Submit',
  inputHeader: 'What is wrong?',
  inputPlaceholder: 'Tell us what is wrong with the data',
  inputInfo: 'When you submit a problem, Kelvo will address this as soon as possible.',
  error: {
    title: 'An Error Occurred',
    message: 'Something went wrong when reporting this problem. Please try again.',
    cancel: 'OK',
  },
};
