import { accountOverview } from './accountOverview';
import { achievementsHomeScreen } from './achievementsHomeScreen';
import { achievementsScreen } from './achievementsScreen';
import { actionCards } from './actionCards';
import { activitiesHomeScreen } from './activitiesHomeScreen';
import { activitiesSummaryChart } from './activitiesSummaryChart';
import { activityControlButtons } from './activityControlButtons';
import { activityEdit } from './activityEdit';
import { activityLaps } from './activityLaps';
import { activityNote } from './activityNote';
import { activitySummary } from './activitySummary';
import { activitySummaryAnalysis } from './activitySummaryAnalysis';
import { activitySummaryCard } from './activitySummaryCard';
import { activityTitle } from './activityTitle';
import { advancedPlanSettings } from './advancedPlanSettings';
import { allPlans } from './allPlans';
import { basicActivityResultScreen } from './basicActivityResultScreen';
import { bluetooth } from './bluetooth';
import { bottomSheetMenu } from './bottomSheetMenu';
import { calendarSyncScreen } from './calendarSyncScreen';
import { changeIconScreen } from './changeIconScreen';
import { checkAppleWatchConnectivityStatus } from './checkAppleWatchConnectivityStatus';
import { coachIntroduction } from './coachIntroduction';
import { common } from './common';
import { community } from './community';
import { communitySettings } from './communitySettings';
import { congratulations } from './congratulations';
import { connectCalendarApp } from './connectCalendarApp';
import { connectCalendars } from './connectCalendars';
import { connectedApps } from './connectedApps';
import { connectedAppsSetup } from './connectedAppsSetup';
import { connectionStatus } from './connectionStatus';
import { createManualActivity } from './createManualActivity';
import { createRace } from './createRace';
import { dateOfBirth } from './dateOfBirth';
import { editPlanName } from './editPlanName';
import { editShoe } from './editShoe';
import { endedSession } from './endedSession';
import { experimentModal } from './experimentModal';
import { feedback } from './feedback';
import { findYourRace } from './findYourRace';
import { forceUpdateScreen } from './forceUpdateScreen';
import { forgottenPasswordScreen } from './forgottenPasswordScreen';
import { garminAuthSuccess } from './garminAuthSuccess';
import { gender } from './gender';
import { helpSelectGoalScreen } from './helpSelectGoalScreen';
import { howLongPlan } from './howLongPlan';
import { howLongStrength } from './howLongStrength';
import { howManyDays } from './howManyDays';
import { howManyStrengthDays } from './howManyStrengthDays';
import { imageUpload } from './imageUpload';
import { instantWorkouts } from './instantWorkouts';
import { introWelcomeScreen } from './introWelcomeScreen';
import { introWorkoutDetailsModal } from './introWorkoutDetailsModal';
import { introWorkoutsScreen } from './introWorkoutsScreen';
import { introWorkoutVideoModal } from './introWorkoutVideoModal';
import { kelvoLabs } from './kelvoLabs';
import { linkActivityBottomSheet } from './linkActivityBottomSheet';
import { lockedModal } from './lockedModal';
import { longestRun } from './longestRun';
import { mailingListEmailModal } from './mailingListEmailModal';
import { manageProfile } from './manageProfile';
import { meetCoachScreen } from './meetCoachScreen';
import { mobilityIntroBottomSheet } from './mobilityIntroBottomSheet';
import { mobilityPilatesWhatDays } from './mobilityPilatesWhatDays';
import { moreScreen } from './moreScreen';
import { myShoes } from './myShoes';
import { newUIOnboarding } from './newUIOnboarding';
import { noPlansScreen } from './noPlansScreen';
import { notificationCentre } from './notificationCentre';
import { notifications } from './notifications';
import { notificationSettings } from './notificationSettings';
import { orderStatusScreen } from './orderStatusScreen';
import { paceAdaptability } from './paceAdaptability';
import { pilatesIntroBottomSheet } from './pilatesIntroBottomSheet';
import { planCard } from './planCard';
import { planDetailsModal } from './planDetailsModal';
import { planEditOverview } from './planEditOverview';
import { planEditRecentPlansScreen } from './planEditRecentPlansScreen';
import { planLearnMoreModal } from './planLearnMoreModal';
import { planMilestoneModal } from './planMilestoneModal';
import { planRecommendations } from './planRecommendations';
import { planTestimonial } from './planTestimonial';
import { planUpgradeBottomSheet } from './planUpgradeBottomSheet';
import { raceOverview } from './raceOverview';
import { recordActivity } from './recordActivity';
import { recordActivityPermissions } from './recordActivityPermissions';
import { recordActivitySettings } from './recordActivitySettings';
import { recordFeedback } from './recordFeedback';
import { recordTreadmillActivity } from './recordTreadmillActivity';
import { referralPlanDeepLinkModal } from './referralPlanDeepLinkModal';
import { refusedChange } from './refusedChange';
import { reportRaceProblem } from './reportRaceProblem';
import { resetPasswordScreen } from './resetPasswordScreen';
import { runTypeTitle } from './runTypeTitle';
import { runWorkoutDescriptionSection } from './runWorkoutDescriptionSection';
import { sharePlanOnboardingModal } from './sharePlanOnboardingModal';
import { shareRunModal } from './shareRunModal';
import { shareToCommunityScreen } from './shareToCommunityScreen';
import { shareToScreen } from './shareToScreen';
import { shareWorkoutScreen } from './shareWorkoutScreen';
import { shareYourPlanScreen } from './shareYourPlanScreen';
import { shoeOverview } from './shoeOverview';
import { shoeSelectionModal } from './shoeSelectionModal';
import { signInEmailScreen } from './signInEmailScreen';
import { signInPasswordScreen } from './signInPasswordScreen';
import { signUpScreen } from './signUpScreen';
import { socialProof } from './socialProof';
import { specialDayModal } from './specialDayModal';
import { spotifyButton } from './spotifyButton';
import { startDayConfirmation } from './startDayConfirmation';
import { strengthCard } from './strengthCard';
import { strengthExerciseDetailModal } from './strengthExerciseDetailModal';
import { strengthIntroBottomSheet } from './strengthIntroBottomSheet';
import { strengthPartsOverviewScreen } from './strengthPartsOverviewScreen';
import { strengthV2 } from './strengthV2';
import { supportScreen } from './supportScreen';
import { syncAppleWatchPermissions } from './syncAppleWatchPermissions';
import { themeSelectScreen } from './themeSelectScreen';
import { todayScreen } from './todayScreen';
import { toggleCard } from './toggleCard';
import { trainDayDetailScreen } from './trainDayDetailScreen';
import { trainingCalendar } from './trainingCalendar';
import { trainingMode } from './trainingMode';
import { trainIntroCoachScreen } from './trainIntroCoachScreen';
import { trainPlanOverviewScreen } from './trainPlanOverviewScreen';
import { trainWeekDetailScreen } from './trainWeekDetailScreen';
import { trainWeekEditScreen } from './trainWeekEditScreen';
import { unsyncedActivitiesModal } from './unsyncedActivitiesModal';
import { unsyncedWorkoutsCards } from './unsyncedWorkoutsCards';
import { unsyncedWorkoutsScreen } from './unsyncedWorkoutsScreen';
import { updateRaceTime } from './updateRaceTime';
import { userEditPbScreen } from './userEditPbScreen';
import { userPbScreen } from './userPbScreen';
import { userTrophiesScreen } from './userTrophiesScreen';
import { videoScreen } from './videoScreen';
import { warmCoolExerciseCard } from './warmCoolExerciseCard';
import { warmCoolExerciseModal } from './warmCoolExerciseModal';
import { warmCoolRoutineScreen } from './warmCoolRoutineScreen';
import { weeklyMileage } from './weeklyMileage';
import { weekOverviewCard } from './weekOverviewCard';
import { welcomeBackScreen } from './welcomeBackScreen';
import { welcomeScreen } from './welcomeScreen';
import { welcomeToClubScreen } from './welcomeToClubScreen';
import { whatBaseUOM } from './whatBaseUOM';
import { whatDays } from './whatDays';
import { whatDistanceGoal } from './whatDistanceGoal';
import { whatEquipment } from './whatEquipment';
import { whatMeasurementSystem } from './whatMeasurementSystem';
import { whatPlanEndDay } from './whatPlanEndDay';
import { whatsNew } from './whatsNew';
import { whatsStrengthGoal } from './whatsStrengthGoal';
import { whatStartDate } from './whatStartDate';
import { whatStrengthDays } from './whatStrengthDays';
import { whatsYourC25kLevel } from './whatsYourC25kLevel';
import { whatsYourEmailScreen } from './whatsYourEmailScreen';
import { whatsYourGoal } from './whatsYourGoal';
import { whatsYourName } from './whatsYourName';
import { whatsYourRaceTime } from './whatsYourRaceTime';
import { whatsYourRunningAbility } from './whatsYourRunningAbility';
import { whatsYourStrengthAbility } from './whatsYourStrengthAbility';
import { whatTerrainGoal } from './whatTerrainGoal';
import { whatUltraGoal } from './whatUltraGoal';
import { whenLongRun } from './whenLongRun';
import { whenRaceDay } from './whenRaceDay';
import { workoutOverViewCard } from './workoutOverViewCard';
import { workoutSchedule } from './workoutSchedule';
import { workoutSettings } from './workoutSettings';
import { yourPlanIsReady } from './yourPlanIsReady';

/** Every text that the app shows, one section per screen, card or topic. */
export const enStrings = {
  common,
  planCard,
  welcomeBackScreen,
  welcomeScreen,
  welcomeToClubScreen,
  mailingListEmailModal,
  signUpScreen,
  signInEmailScreen,
  forgottenPasswordScreen,
  resetPasswordScreen,
  signInPasswordScreen,
  editPlanName,
  whatsYourName,
  whatsYourEmailScreen,
  coachIntroduction,
  whatsYourGoal,
  findYourRace,
  raceOverview,
  refusedChange,
  reportRaceProblem,
  createRace,
  whatsYourC25kLevel,
  whatsYourRunningAbility,
  socialProof,
  gender,
  dateOfBirth,
  notifications,
  whatStartDate,
  startDayConfirmation,
  howLongPlan,
  whatPlanEndDay,
  whatsYourStrengthAbility,
  planRecommendations,
  planLearnMoreModal,
  allPlans,
  referralPlanDeepLinkModal,
  planDetailsModal,
  whatDistanceGoal,
  whatUltraGoal,
  whatTerrainGoal,
  planTestimonial,
  whatsYourRaceTime,
  whatsStrengthGoal,
  howLongStrength,
  howManyDays,
  howManyStrengthDays,
  whatDays,
  whatStrengthDays,
  whatEquipment,
  whenLongRun,
  whatBaseUOM,
  whatMeasurementSystem,
  whenRaceDay,
  yourPlanIsReady,
  advancedPlanSettings,
  weeklyMileage,
  longestRun,
  trainingMode,
  orderStatusScreen,
  themeSelectScreen,
  introWelcomeScreen,
  introWorkoutsScreen,
  introWorkoutVideoModal,
  introWorkoutDetailsModal,
  trainPlanOverviewScreen,
  lockedModal,
  trainIntroCoachScreen,
  meetCoachScreen,
  weekOverviewCard,
  trainWeekDetailScreen,
  trainWeekEditScreen,
  noPlansScreen,
  workoutOverViewCard,
  trainDayDetailScreen,
  linkActivityBottomSheet,
  accountOverview,
  myShoes,
  editShoe,
  shoeOverview,
  shoeSelectionModal,
  manageProfile,
  notificationSettings,
  communitySettings,
  kelvoLabs,
  moreScreen,
  planEditOverview,
  shareYourPlanScreen,
  sharePlanOnboardingModal,
  planEditRecentPlansScreen,
  paceAdaptability,
  updateRaceTime,
  spotifyButton,
  congratulations,
  newUIOnboarding,
  specialDayModal,
  whatsNew,
  experimentModal,
  helpSelectGoalScreen,
  planMilestoneModal,
  changeIconScreen,
  activitiesHomeScreen,
  achievementsScreen,
  achievementsHomeScreen,
  activitiesSummaryChart,
  userPbScreen,
  userEditPbScreen,
  userTrophiesScreen,
  todayScreen,
  supportScreen,
  endedSession,
  feedback,
  imageUpload,
  toggleCard,
  recordActivityPermissions,
  recordFeedback,
  recordActivity,
  workoutSettings,
  recordActivitySettings,
  recordTreadmillActivity,
  bluetooth,
  activitySummary,
  activitySummaryCard,
  activitySummaryAnalysis,
  activityEdit,
  activityNote,
  activityLaps,
  connectedApps,
  connectedAppsSetup,
  connectCalendars,
  connectCalendarApp,
  calendarSyncScreen,
  syncAppleWatchPermissions,
  checkAppleWatchConnectivityStatus,
  garminAuthSuccess,
  strengthIntroBottomSheet,
  mobilityIntroBottomSheet,
  pilatesIntroBottomSheet,
  planUpgradeBottomSheet,
  shareRunModal,
  shareWorkoutScreen,
  shareToScreen,
  shareToCommunityScreen,
  forceUpdateScreen,
  unsyncedWorkoutsCards,
  unsyncedWorkoutsScreen,
  unsyncedActivitiesModal,
  actionCards,
  strengthCard,
  warmCoolRoutineScreen,
  warmCoolExerciseCard,
  warmCoolExerciseModal,
  strengthPartsOverviewScreen,
  strengthExerciseDetailModal,
  mobilityPilatesWhatDays,
  videoScreen,
  basicActivityResultScreen,
  activityControlButtons,
  connectionStatus,
  createManualActivity,
  runTitle: runTypeTitle,
  activityTitle,
  runWorkoutDescriptionSection,
  workoutSchedule,
  community,
  bottomSheetMenu,
  notificationCentre,
  instantWorkouts,
  trainingCalendar,
  strengthV2,
};
