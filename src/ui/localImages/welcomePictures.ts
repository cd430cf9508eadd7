/** Apart from the others, whose addresses the welcome screen would wait for. */
export const welcomePictures = {
  SPLASH_VB_DISTANCE_BADGES: () => require('@assets/images/splash_screens/var_b/distance_badges.webp'),
  SPLASH_VB_TRAINING_PLAN: () => require('@assets/images/splash_screens/var_b/training_plan.webp'),
  SPLASH_VB_CONNECT_DEVICE: () => require('@assets/images/splash_screens/var_b/connect_device.webp'),
  SPLASH_VB_STRENGTH: () => require('@assets/images/splash_screens/var_b/strength.webp'),
  SPLASH_VC_RUNNING_COACH: () => require('@assets/images/splash_screens/var_c/running_coach.webp'),
  SPLASH_VC_PERSONALISED_PLAN: () => require('@assets/images/splash_screens/var_c/personalised_plan.webp'),
  SPLASH_VC_LIVE_COACHING: () => require('@assets/images/splash_screens/var_c/live_coaching.webp'),
  SPLASH_VC_STRENGTH_INJURY: () => require('@assets/images/splash_screens/var_c/strength_injury.webp'),
  WELCOME_2: () => require('@assets/images/welcome_2.webp'),
  WELCOME_3: () => require('@assets/images/welcome_3.webp'),
  WELCOME_4: () => require('@assets/images/welcome_4.webp'),
  WELCOME_5: () => require('@assets/images/welcome_5.webp'),
};
