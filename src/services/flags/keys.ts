import { serviceUrl } from '../addresses';

/** Keys of the experiments service. Some differ from their names: the service keeps the first spelling. */
export const FeatureFlag = {
  RUNNING_MODEL_V2: 'running_model_v2',
  MOBILITY_PILATES: 'mobility_pilates',
  APPLE_HEALTH_PERMISSIONS: 'apple_health_permissions',
  MANUAL_ACTIVITIES: 'manual_activities',
  CALENDAR_SYNC_V2: 'calendar_sync_v2',
  REPORT_PROBLEM_BUTTON: 'report_problem_button',
  KELVO_LABS: 'kelvo_labs',
  TODAY_SCREEN: 'today_screen',
  WORKOUT_DESCRIPTIONS: 'workout_descriptions',
  MANUAL_ACTIVITIES_V2: 'manual_activities_v2',
  OUTLOOK_CALENDAR_SYNC_V2: 'outlook_calendar_sync_v2',
  PACE_ADAPTABILITY: 'pace_adaptivity_engine',
  PACE_ADAPTABILITY_V2: 'pace_adaptivity_engine_v2',
  UPDATED_APP_HEADERS: 'updated_app_headers',
  MERGE_DUPLICATE_ACTIVITIES: 'merge_duplicate_activities',
  INSTANT_WORKOUTS: 'instant_workouts',
  SETS_AND_REPS_REFACTOR: 'sets_and_reps_refactor',
  ROLLING_TERRAIN: 'rolling_terrain',
  COMMUNITY_IMAGE_GESTURE_MODAL: 'community_image_gesture_modal',
  ELEVATION_GAIN_LAP_CHART: 'elevation_gain_lap_chart',
  GEOLOCATION_V2: 'geolocation_v2',
  REARRANGE_WEEK_V2: 'rearrange_week_v2',
  REFRESH_TOKEN_EXPIRED: 'refresh_token_expired',
  RUN_TYPE_CLASSIFICATION: 'run_type_classification',
  COMMUNITY_ALLOW_MULTIPLE_PHOTOS: 'allow_multiple_photos',
  TRAINING_CALENDAR: 'training_calendar',
  VIEW_COMMUNITY_USER_DETAILS: 'view_community_user_details',
  HEALTH_CONNECT_SYNC: 'health_connect_sync',
  CHROMECAST: 'chromecast',
  BASE_UOM: 'base_uom',
  STRENGTH_V2: 'strength_v2',
} as const;
export type FeatureFlag = (typeof FeatureFlag)[keyof typeof FeatureFlag];

export const ExperimentFlag = {
  DOPAMINE: 'more_dopamine',
  ADDITION_OF_MILES: 'addition_of_miles',
  GARMIN_USER_EDUCATION: 'garmin_user_education',
  COMMUNITY_FEED_SORT_METHOD_DROPDOWN_LOCATION: 'community_feed_sort_method_dropdown_location',
  CHANGE_COLOUR_OF_TEXT_IN_ONBOARDING: 'change_colour_of_text_in_onboarding',
  SPLASH_SCREEN: 'splash_screen',
  ONBOARDING_ANDROID_NOTIFICATIONS: 'onboarding_android_notifications',
  CALENDAR_SYNC_SCREEN: 'calendar_sync_screen',
} as const;
export type ExperimentFlag = (typeof ExperimentFlag)[keyof typeof ExperimentFlag];

export const ExperimentActivationParameter = {
  IS_ENABLED: 'isEnabled',
  IS_NATIVE: 'isNative',
  SPLASH_SCREEN_VARIANT: 'splashScreenVariant',
  CALENDAR_SYNC_METRIC: 'calendarSyncMetric',
  CALENDAR_SYNC_COLOR: 'calendarSyncColor',
} as const;

export const ExperimentParameterValues = {
  SPLASH_VARIANT_A: 'splash_variant_a',
  SPLASH_VARIANT_B: 'splash_variant_b',
  SPLASH_VARIANT_C: 'splash_variant_c',
} as const;

/** What screens assume until the service has answered. */
export const ParameterDefaultValue = {
  VIDEO_URL_DEFAULT: serviceUrl('COACH_VIDEO_URL'),
  SPLASH_SCREEN_VARIANT_DEFAULT: ExperimentParameterValues.SPLASH_VARIANT_A,
  CALENDAR_SYNC_METRIC_DEFAULT: '3X',
  CALENDAR_SYNC_COLOR_DEFAULT: 'neptune',
} as const;

export const Layer = { ONBOARDING: 'onboarding', AGE_AND_GENDER: 'age_and_gender' } as const;
export type Layer = (typeof Layer)[keyof typeof Layer];

export const LayerParameter = {
  COACH_INTRODUCTION: 'showCoachIntroduction',
  TESTIMONIAL: 'showTestimonial',
  SOCIAL_PROOF: 'showSocialProof',
  GENDER_SCREEN: 'showGenderScreen',
  GENDER_OPTIONAL_SCREEN: 'showOptionalGenderScreen',
  DATE_OF_BIRTH_SCREEN: 'showDateOfBirthScreen',
  DATE_OF_BIRTH_OPTIONAL_SCREEN: 'showOptionalDateOfBirthScreen',
} as const;
export type LayerParameter = (typeof LayerParameter)[keyof typeof LayerParameter];

export const ParameterStore = {
  COACH_INTRODUCTION_VIDEO: 'coach_introduction_video',
  APP_COLORS: 'appcolors',
  SOCIAL_PROOF_ONBOARDING_STORE: 'socialproofonboarding',
} as const;
export type ParameterStore = (typeof ParameterStore)[keyof typeof ParameterStore];

export const Parameter = {
  VIDEO_URL: 'videoUrl',
  WORD_CURRENT_TITLE_COLOR_TEST_LIGHT: 'word_current_color_title_test_light',
  WORD_CURRENT_COLOR_TEST_LIGHT: 'word_current_color_test_light',
  WORD_CURRENT_TITLE_COLOR_TEST_DARK: 'word_current_color_title_test_dark',
  WORD_CURRENT_COLOR_TEST_DARK: 'word_current_color_test_dark',
} as const;
