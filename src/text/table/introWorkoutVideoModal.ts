export const introWorkoutVideoModal = {
  subtitle:
    'It’s great to have you onboard! Below is a welcome video with some tips and tricks for getting the most out of your plan with us.',
};
