import assert from 'node:assert/strict';
import { test } from 'node:test';

import { operationNames } from './testing/documents.ts';
import { startTestServer } from './testing/index.ts';

const { newWorld, ask } = await startTestServer();
// No plan is rebuilt while this runs, so that its workouts stay the ones that are named below.
const world = await newWorld({ config: { planSeconds: 3600 } });
const ana = (operation: string, variables?: object) => ask(world, 'ana', operation, variables);

const { plan, id: orderId } = (await ana('GetPlanOverview')).getActiveOrderV2;
const { weeks } = plan;
const workoutId: string = weeks[2].days.find((day: { runType?: string }) => day.runType).id;
const strengthId: string = weeks[2].days.find((day: { strengthTitle?: string }) => day.strengthTitle).id;
const everything = { startDate: 0, endDate: 9e12 };
const page = { limit: 10 };
const { activities } = (await ana('GetAllActivitiesByDate', everything)).getAllActivitiesByDate;
const activityId: string = activities.find(({ type }: { type: string }) => type === 'RUN').id;
const [shoe] = (await ana('GetShoes')).getUserShoes;
const { posts } = (await ana('GetCommunityFeed', { pagination: { limit: 100 }, sorting: 'TOP' })).getCommunityFeed;
const { id: postId, space } = posts.find(
  ({ author }: { author: { id: string } }) => author.id === world.accounts.ana!.id,
);
const spaceId: string = space.id;
const { comments } = (await ana('GetCommunityPostWithComments', { postId, commentsPagination: page }))
  .getCommunityPostById.comments;
const [notification] = (await ana('GetNotifications', { input: { pagination: page } })).getNotifications.notifications;
const suggestion = {
  runType: 'INTERVALS',
  goalType: 'DURATION',
  goalValue: 2400,
  benchmarkDistance: 5,
  benchmarkTime: 1500,
  recommendations: 10,
  uom: 'KILOMETERS',
  locale: 'en-GB',
};
const [recommendation] = (await ana('GetRunWorkoutRecommendations', { input: suggestion }))
  .getRunWorkoutRecommendations;
const addInstant = async () =>
  (await ana('SelectWorkoutRecommendation', { input: { workoutId: recommendation.id } })).selectWorkoutRecommendation
    .id;
const instantId: string = await addInstant();
const [best] = (await ana('GetAllPbs')).getPbs;
const [raceId] = Object.keys(JSON.parse((await ana('GetRaceIndexConfig')).getRaceIndexConfig[0].content));

const bounds = { ability: 'INTERMEDIATE', raceDistance: 21.1, engineVersion: 9 };
const mileages = { ...bounds, runsPerWeek: 4, trainingMode: 'OPTIMAL' };
const summaries = { numWeeks: 10, numMonths: 6, startDate: new Date().toString() };
const race = {
  name: 'Village Run',
  city: 'York',
  country: 'GB',
  date: '2027-05-02',
  distance: '10km',
  distanceValue: 10_000,
};

/** What the app sends with the operations that need something; the others stand alone. */
const VARIABLES: Record<string, object> = {
  GetAllUnlinkedActivities: { unlinked: true, activityType: ['RUN'], limit: 5 },
  GetCommunityFeed: { pagination: page },
  GetPinnedSpaces: { pagination: page },
  GetSubscribedSpaces: { pagination: page },
  GetPinnedPosts: { spaceId },
  GetCommunityCommentWithReactionsAndReplies: { commentId: comments[0].id, repliesPagination: page },
  GetCommunitySpacesByType: { pagination: page, type: 'RACE' },
  GetCommunityPostWithComments: { postId, commentsPagination: page },
  GetCommunitySpace: { spaceId },
  GetSpaceByCode: { code: 'sunrise' },
  GetRunWorkoutRecommendations: { input: suggestion },
  GetInstantWorkoutSummaries: { input: everything },
  GetFullInstantWorkout: { input: { workoutId: instantId } },
  GetWorkoutTypeMileageBounds: { input: { runType: 'TEMPO' } },
  GetNotifications: { input: { pagination: page } },
  GetUserWeather: { input: { lat: 51.5, long: -0.1 } },
  GetTrainingCalendar: everything,
  GetSharePlanDetailsV3: { input: { orderId } },
  PollOrderStatus: { orderId },
  GetAdvancedSettingsPlanEditData: { defaultMileagesInput: mileages },
  GetAdvancedSettingsDefaults: { defaultMileagesInput: mileages },
  GetV2EnginePlanConfigData: { defaultMileagesInput: mileages, allowedAbilitiesInput: { runsPerWeek: 4 } },
  GetAllowedNumberOfWeeksPlanEdit: { input: bounds },
  GetAllowedNumberOfWeeks: { input: bounds },
  GetAllowedStartDates: { input: { ...bounds, raceDate: '2027-06-06' } },
  GetPlanStartDateConstraints: { allowedStartDateInput: bounds, allowedNumberOfWeeksInput: bounds },
  CheckEmailAddress: { email: 'ana@example.com' },
  GetMailingListStatus: { email: 'ana@example.com' },
  GetMostPopularRaces: { countryCode: 'GB' },
  GetRace: { id: raceId },
  GetRaces: { raceIds: [raceId] },
  GetRecommendations: { goal: 'HALF', ability: 'INTERMEDIATE' },
  GetAbilities: { goal: 'HALF' },
  GetNewPlanAbilities: { goal: 'HALF' },
  GetAllowedAbilities: { input: { runsPerWeek: 4 } },
  GetPlanMetaData: { planMetadataInput: { raceDistance: 10, uom: 'KILOMETERS' } },
  GetPlanReadyOnboardingScreen: { id: '-', planMetadataInput: { raceDistance: 10, uom: 'KILOMETERS' } },
  GetAllActivitiesByDate: everything,
  GetPerformanceSummaries: summaries,
  GetWorkoutsSummaries: summaries,
  GetEditActivity: { id: activityId },
  GetExtraActivityData: { id: activityId },
  GetFullActivity: { id: activityId },
  GetActivityRunTypeClassification: { id: activityId },
  GetEstimatedRaceTime: { input: { orderId, benchmarkRaceTime: '1500', benchmarkRaceDistance: 'FIVE_K' } },
  GetRecordWorkoutSteps: { workoutId },
  GetStrengthPartsOverview: { workoutId: strengthId },
  GetSupportHomeData: { platform: 'IOS' },
  GetIntercomHash: { platform: 'ANDROID' },
  getFullDayDetail: { input: { workoutId } },
  GetWarmCoolRoutine: { workoutId },
  GetPlanNews: { workoutId },

  CreateComment: { input: { parentId: postId, content: 'Nice' } },
  BlockUser: { userId: world.accounts.soon!.id },
  UnpinPost: { postId },
  PinPost: { postId },
  RemoveContent: { contentId: postId },
  TriggerViewCommunityUserDetails: { userId: world.accounts.soon!.id, postId },
  ReactToContent: { contentId: postId, contentType: 'POST', reaction: 'LOVE' },
  GenerateCommunitySignedUploadUrl: { count: 2 },
  CreatePost: { input: { spaceId, title: 'Hello', content: 'There' } },
  ReportContent: { input: { contentId: comments[0].id, type: 'SPAM' } },
  ReportUser: { input: { userId: world.accounts.away!.id, type: 'OTHER' } },
  FollowSpace: { spaceId },
  UnfollowSpace: { spaceId },
  PinSpace: { spaceId },
  UnpinSpace: { spaceId },
  SelectWorkoutRecommendation: { input: { workoutId: recommendation.id } },
  LinkInstantWorkout: { input: { id: activityId, workoutId: instantId } },
  UnlinkInstantWorkout: { input: { id: activityId, workoutId: instantId } },
  UpdateInstantWorkout: { input: { id: instantId, completed: true } },
  DeleteInstantWorkout: { input: { id: await addInstant() } },
  MarkNotificationAsRead: { id: notification.id },
  UpdateTrainingCalendar: { input: { plannedWorkouts: [{ workoutId, dayOverride: 'WEDNESDAY' }] } },
  UpdateAppleHealthResyncStatus: { input: { appleHealthResync: true } },
  ProcessCommunityFeedViewedPosts: { viewedPosts: [postId] },
  SaveDevicePushToken: { input: { androidToken: 'token' } },
  UpdateTimeZone: { input: { timeZone: 'Europe/Berlin' } },
  UpdateEmail: { input: { email: 'ana.run@example.com' } },
  UpdateName: { input: { name: 'Anna' } },
  UpdateStrengthV2: { input: { sessionsPerWeek: 2, daysAvailable: ['MONDAY', 'FRIDAY'], timeAvailable: '45' } },
  CreateRace: { input: race },
  SubmitRaceFeedback: { input: { problem: 'Wrong date', raceName: 'Village Run' } },
  AddUserToMailingList: { input: { email: 'ana@example.com' } },
  UpdateUomSpeedTarget: { input: { uom: 'MILES', speedTarget: 'PACE' } },
  UpdateParameters: { input: { runningAbility: 'ADVANCED' } },
  CreateSubOrder: { input: { planId: 'EIGHT_WEEK_5K_IMPROVEMENT', runningModelVersion: 'V1', ability: 'BEGINNER' } },
  AddDateOfBirthToUser: { input: { dateOfBirth: '17 Dec 1990' } },
  AddGenderToUser: { input: { gender: 'FEMALE' } },
  UpdateProfilePicture: { input: { image: 'aGVsbG8=', mime: 'image/png' } },
  UpdateNotificationSettings: { input: { emailMarketing: true, source: 'Welcome Screen' } },
  UpdateActivity: { input: { id: activityId, name: 'Lunch Run', shoe: null } },
  DeleteActivity: { input: { id: activities.at(-1).id } },
  UnlinkActivity: { input: { id: activityId, workoutId: '' } },
  SyncActivityToStrava: { input: { activityId } },
  UpdateActivityRunType: { input: { activityId, runType: 'TEMPO' } },
  saveBasicActivity: { input: { type: 'PILATES', createdOn: Date.now(), duration: 1200, name: 'Pilates' } },
  UpdateCommunitySettings: { input: { hideShareYourRun: true } },
  UpdateToggleWatch: { input: { watch: 'Calendar', enable: true } },
  UpdateWatchesSpeedUom: { input: { garmin: 'TREADMILL' } },
  UpdateCalendarSyncingSettings: { input: { completedActivitySyncMode: 'NONE' } },
  UpdateCountdownSettings: { input: { countdownTime: 5 } },
  UpdateCustomPlanName: { input: { orderId, customPlanName: 'My half' } },
  CreateShoe: { input: { brand: 'Swift', name: 'New', isActive: true, distance: 0, targetDistance: 500_000 } },
  UpdateShoe: { input: { id: shoe.id, retired: true, active: false } },
  createManualActivity: { input: { type: 'RUN', startTime: Date.now(), duration: 1_800_000, name: 'Run' } },
  UpdateMobilityPilates: { input: { workoutType: 'PILATES', dayOfWeek: 'MONDAY' } },
  SwitchOrder: { input: { oldOrderId: orderId, newOrderId: orderId } },
  disableOrder: { input: { orderId, disable: true } },
  UpdateRecordSettings: { input: { autoPause: true } },
  UpdateActiveBetaFeatures: { input: { enabled: true } },
  ShareRunCommunityV3: { input: { imageKey: 'key', title: 'My run' } },
  UpdateStrengthExerciseNotes: { input: { id: `${strengthId}_PART_1_EXERCISE_0`, exerciseId: 'PLANK', note: '12 kg' } },
  OverrideSpeedTargetForWorkout: { input: { workoutId, newSpeedTarget: 'RPE' } },
  UpdateWorkout: { input: { id: workoutId, completed: true } },
  UpdateWorkoutNotes: { input: { id: workoutId, note: 'Felt good' } },
  LinkActivity: { input: { id: activityId, workoutId } },
  UpdateWeekWorkouts: { input: { weekId: weeks[2].id, completed: true } },
  SkipToWeek: { input: { weekId: weeks[5].id } },
  UpgradeOrder: { input: { orderId } },
  UpdateWorkoutDays: { input: { workouts: [{ id: workoutId, dayOverride: 'FRIDAY' }] } },
  ResetWorkoutDays: { input: { workouts: [{ id: workoutId }] } },
  UpdateWorkoutScheduledTime: { input: { id: workoutId, action: 'ADD', scheduledTime: '07:30', applyAsDefault: true } },
  UpdatePb: { input: { pbKey: 'TENKM', time: 3_000_000, createdOn: Date.now() } },
  UpdateUserTrophy: { input: { id: `${world.accounts.ana!.id}_PLAN_RUNS_1`, isNew: false } },
  DeletePb: { input: { id: best.id, type: 'FIVEKM' } },
  UpdateWarmCoolRoutine: { input: { workoutId, routineType: 'WARM_UP', completed: true } },
  UpdateWorkoutSettings: { input: { openWarmup: true } },
};

/** Refused to runners without a badge. */
const REFUSED = ['PinPost', 'UnpinPost', 'TriggerViewCommunityUserDetails'];
/** These take away what others need. */
const LAST = [
  'RemoveContent',
  'SwitchOrder',
  'disableOrder',
  'CreateSubOrder',
  'MigrateOrdersToV2',
  'RestartCurrentPlan',
  'DeleteUserAccount',
];
const isChange = (name: string) => /^(?!get|all|check|has|poll|updateactiveorder)/i.test(name);

test('answers every operation of the app', async () => {
  const rest = operationNames.filter((name) => !LAST.includes(name));
  const order = [...rest.filter((name) => !isChange(name)), ...rest.filter(isChange), ...LAST];
  assert.equal(order.length, 207);
  const failed: string[] = [];
  for (const name of order) {
    const answer = await ana(name, VARIABLES[name]).catch((error: Error) => error);
    const isRefused = answer instanceof Error && /Not Authorized/.test(answer.message);
    if (isRefused !== REFUSED.includes(name) || (answer instanceof Error && !isRefused))
      failed.push(`${name}: ${answer}`);
  }
  assert.deepEqual(failed, []);
});
