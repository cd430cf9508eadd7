// Written by `npm run api` from the schema and the operations. Do not edit.

import { lazy, mutation, watched } from '../accessors';
import { document, query } from '../document';
import { StepsRecursiveFragmentDoc, WarmCoolRoutineFragmentDoc } from './fragments';
import type * as T from './types';

export const GetPlanOverviewDocument = query<T.GetPlanOverviewQuery, T.GetPlanOverviewQueryVariables>(
  `query GetPlanOverview{userProfile{id name picture affiliateCode lastActive unitOfMeasurementV2 limits{workoutsCompleted plansCreated}}getActiveOrderV2{id planId planVersion customPlanName sessionsPerWeek upgradeRecommended runningAbility channel createdOn isActive raceDay linked longRun uomV2 baseUOM speedTarget estimatedRaceTime estimatedRaceTimeType daysOfWeekRun runsPerWeek raceDate raceName status mobilityDay pilatesDay terrain trainingMode currentLongestRun currentWeeklyMileage startDate engineVersion adaptabilityStatus adaptabilityUpdateOffer{timestamp category paceShift}planV2{id introVideoYoutubeId planLength raceDistance hasRace salesline description iconText color imageId shortPlanName veryShortPlanName raceDistName}race{id enabled author bioLong bioShort city country date distance distanceValue elevationGain elevationProfile image imageUrl name participants usersRegistered website raceUom}updateLimits{timeLimit runningAbility schedule raceTime}raceTimeUpdateOffer{key secs}strengthAbility strengthDaysAvailable strengthTimeAvailable strengthGoal equipmentAvailable runningModelVersion plan{id completed finishingAbilityV2 activeWeekIndex availableSpeedUOMs estimatedRaceTimes introComment coaches pdfTemplate workoutIntroComments{key value}introComments{coach comment}predictedPlanTimes{key value}weeks{id title weeklyComment weeklyCommentCoach weeklyArticle weekIndex completed skipped kelvoScore totalDistance totalDistanceFormatted lockedV3{isLocked lockedType unlockedInDays}estCurrentRaceTimes{display key secs}estCurrentRaceTimesV2{key secs display}days{...on Day{id completed runType runTitle day weekIndex date terrain preferredSpeedTarget watchScheduleDate scheduleDate distanceFormatted durationFormatted duration originalDay coach distance article lockedV3{isLocked lockedType unlockedInDays}skipped note garminUpdatedAt corosUpdatedAt suuntoUpdatedAt linkedActivitiesV2{id createdOn name type summary{distance movingTime averageSpeed}pbs recordType routeSVG tzOffset workoutId duplicateActivitiesInfo{id recordType}}description comment outdoor{id description comment stepsV2{...StepsRecursive}}treadmill{id description comment assumedSpeedAfterWorkoutComplete stepsV2{...StepsRecursive}}warmUpRoutine{...WarmCoolRoutine}coolDownRoutine{...WarmCoolRoutine}currentEst5kTimeInSecs scheduled24HourTime scheduledTimeIsDefault}...on DayStrength{id day weekIndex strengthType strengthTypeV2 strengthTypeDisplay strengthTitle duration originalDay date durationFormatted strengthDescription completed lockedV3{isLocked lockedType unlockedInDays}skipped note parts{id partSets partCoach partComment exercises{id exerciseId exerciseTitle exerciseRequires exerciseRequiresDisplay exerciseIsUnilateral exerciseDescription exerciseTip exerciseWeight exerciseVideo exerciseLottie exerciseGrades{gradeType grades gradesV2}timer note}}linkedActivitiesV2{id createdOn name type summary{totalTime startTimestamp}recordType tzOffset workoutId}scheduled24HourTime scheduledTimeIsDefault}...on DayMobility{id mobilityTitle mobilityDescription duration originalDay durationFormatted day weekIndex coach comment sessionLevel completed skipped date note lockedV3{isLocked lockedType unlockedInDays}linkedActivitiesV2{id createdOn name type summary{totalTime startTimestamp}recordType tzOffset workoutId}videoId videoPath youtubeId scheduled24HourTime scheduledTimeIsDefault}...on DayPilates{id pilatesTitle pilatesDescription duration originalDay durationFormatted day weekIndex coach comment sessionLevel completed skipped note date lockedV3{isLocked lockedType unlockedInDays}linkedActivitiesV2{id createdOn name type summary{totalTime startTimestamp}recordType tzOffset workoutId}videoId videoPath youtubeId scheduled24HourTime scheduledTimeIsDefault}...on Rest{id}}allowedUpdates{currentLongestRun{default max min}currentWeeklyMileage{default max min}goalRaceDate{min max}planStartDate{min max}planLength{min max}runningAbility terrain}}}sharedOrderMetrics{orderSharedCount sharedWithProfilePictures}}}`,
  [StepsRecursiveFragmentDoc, WarmCoolRoutineFragmentDoc],
);
export const useGetPlanOverviewQuery = watched(GetPlanOverviewDocument);
export const useGetPlanOverviewLazyQuery = lazy(GetPlanOverviewDocument);

export const GetShortPlanNameDocument = query<T.GetShortPlanNameQuery, T.GetShortPlanNameQueryVariables>(
  `query GetShortPlanName{getActiveOrderV2{id planV2{id veryShortPlanName}}}`,
);
export const useGetShortPlanNameQuery = watched(GetShortPlanNameDocument);
export const useGetShortPlanNameLazyQuery = lazy(GetShortPlanNameDocument);

export const GetPlanIdDocument = query<T.GetPlanIdQuery, T.GetPlanIdQueryVariables>(
  `query GetPlanId{getActiveOrderV2{id planId}}`,
);
export const useGetPlanIdQuery = watched(GetPlanIdDocument);
export const useGetPlanIdLazyQuery = lazy(GetPlanIdDocument);

export const GetPlanMetadataDocument = query<T.GetPlanMetadataQuery, T.GetPlanMetadataQueryVariables>(
  `query getPlanMetadata{getActiveOrderV2{id planId customPlanName plan{id weeks{id title}}}}`,
);
export const useGetPlanMetadataQuery = watched(GetPlanMetadataDocument);
export const useGetPlanMetadataLazyQuery = lazy(GetPlanMetadataDocument);

export const GetIntroWorkoutsDocument = query<T.GetIntroWorkoutsQuery, T.GetIntroWorkoutsQueryVariables>(
  `query GetIntroWorkouts{getActiveOrderV2{id plan{id workoutIntroComments{key value}}}}`,
);
export const useGetIntroWorkoutsQuery = watched(GetIntroWorkoutsDocument);
export const useGetIntroWorkoutsLazyQuery = lazy(GetIntroWorkoutsDocument);

export const GetPlanOverviewPdfDocument = query<T.GetPlanOverviewPdfQuery, T.GetPlanOverviewPdfQueryVariables>(
  `query GetPlanOverviewPDF{getActiveOrderV2{id planOverviewPdfUrl planId customPlanName planV2{id shortPlanName}}}`,
);
export const useGetPlanOverviewPdfQuery = watched(GetPlanOverviewPdfDocument);
export const useGetPlanOverviewPdfLazyQuery = lazy(GetPlanOverviewPdfDocument);

export const GetPlanCongratulationsDocument = query<
  T.GetPlanCongratulationsQuery,
  T.GetPlanCongratulationsQueryVariables
>(
  `query GetPlanCongratulations{userProfile{id name}getActiveOrderV2{id estimatedRaceTimeType runsPerWeek longRun raceDay plan{id activeWeekIndex predictedPlanTimes{key value}finishingAbilityV2 weeks{id estCurrentRaceTimesV2{key secs display}}}}plansV2{id planLength raceDistance dontStopNowText description iconText color imageId salesline shortPlanName}}`,
);
export const useGetPlanCongratulationsQuery = watched(GetPlanCongratulationsDocument);
export const useGetPlanCongratulationsLazyQuery = lazy(GetPlanCongratulationsDocument);

export const PollOrderStatusDocument = query<T.PollOrderStatusQuery, T.PollOrderStatusQueryVariables>(
  `query PollOrderStatus($orderId:String!){getOrderInfo(orderId:$orderId){id status}}`,
);
export const usePollOrderStatusQuery = watched(PollOrderStatusDocument);
export const usePollOrderStatusLazyQuery = lazy(PollOrderStatusDocument);

export const AllOrdersDocument = query<T.AllOrdersQuery, T.AllOrdersQueryVariables>(
  `query AllOrders{getAllOrders{id planId completed createdOn customPlanName disabled runningModelVersion plan{id planLength raceDistance iconText color imageId shortPlanName}race{id image imageUrl}}getActiveOrderV2{id planId customPlanName disabled runningModelVersion planV2{id planLength raceDistance iconText color imageId shortPlanName}race{id image imageUrl}}}`,
);
export const useAllOrdersQuery = watched(AllOrdersDocument);
export const useAllOrdersLazyQuery = lazy(AllOrdersDocument);

export const HasV1OrdersDocument = query<T.HasV1OrdersQuery, T.HasV1OrdersQueryVariables>(
  `query HasV1Orders{hasV1Orders}`,
);
export const useHasV1OrdersQuery = watched(HasV1OrdersDocument);
export const useHasV1OrdersLazyQuery = lazy(HasV1OrdersDocument);

export const GetUserOnboardingDefaultsDocument = query<
  T.GetUserOnboardingDefaultsQuery,
  T.GetUserOnboardingDefaultsQueryVariables
>(
  `query GetUserOnboardingDefaults{userProfile{id name unitOfMeasurementV2 speedTarget}getActiveOrderV2{id runningAbility estimatedRaceTime estimatedRaceTimeType runsPerWeek daysOfWeekRun longRun plan{id completed finishingAbilityV2}}}`,
);
export const useGetUserOnboardingDefaultsQuery = watched(GetUserOnboardingDefaultsDocument);
export const useGetUserOnboardingDefaultsLazyQuery = lazy(GetUserOnboardingDefaultsDocument);

export const GetUserUomDocument = query<T.GetUserUomQuery, T.GetUserUomQueryVariables>(
  `query GetUserUOM{getActiveOrderV2{id baseUOM plan{id availableSpeedUOMs}}userProfile{id unitOfMeasurementV2 speedTarget}}`,
);
export const useGetUserUomQuery = watched(GetUserUomDocument);
export const useGetUserUomLazyQuery = lazy(GetUserUomDocument);

export const GetV2EngineVersionDocument = query<T.GetV2EngineVersionQuery, T.GetV2EngineVersionQueryVariables>(
  `query GetV2EngineVersion{getEngineVersion getAppConfig{platform latestEngineVersion}}`,
);
export const useGetV2EngineVersionQuery = watched(GetV2EngineVersionDocument);
export const useGetV2EngineVersionLazyQuery = lazy(GetV2EngineVersionDocument);

export const GetPlansDocument = query<T.GetPlansQuery, T.GetPlansQueryVariables>(
  `query GetPlans{plansV2{id planLength raceDistance description excludedAbilities enabledInApp iconText color imageId salesline shortPlanName}}`,
);
export const useGetPlansQuery = watched(GetPlansDocument);
export const useGetPlansLazyQuery = lazy(GetPlansDocument);

export const GetPlansV3Document = query<T.GetPlansV3Query, T.GetPlansV3QueryVariables>(
  `query GetPlansV3{plansV3{id planLength raceDistance description excludedAbilities enabledInApp iconText color imageId salesline shortPlanName}}`,
);
export const useGetPlansV3Query = watched(GetPlansV3Document);
export const useGetPlansV3LazyQuery = lazy(GetPlansV3Document);

export const GetPlansRaceDistDocument = query<T.GetPlansRaceDistQuery, T.GetPlansRaceDistQueryVariables>(
  `query GetPlansRaceDist{plansV3{id raceDistance}getActiveOrderV2{id planV2{id raceDistance}}}`,
);
export const useGetPlansRaceDistQuery = watched(GetPlansRaceDistDocument);
export const useGetPlansRaceDistLazyQuery = lazy(GetPlansRaceDistDocument);

export const GetPlansHasRaceDocument = query<T.GetPlansHasRaceQuery, T.GetPlansHasRaceQueryVariables>(
  `query GetPlansHasRace{plansV3{id raceDistName hasRace planLength}}`,
);
export const useGetPlansHasRaceQuery = watched(GetPlansHasRaceDocument);
export const useGetPlansHasRaceLazyQuery = lazy(GetPlansHasRaceDocument);

export const GetYourPlanIsReadyScreenDataDocument = query<
  T.GetYourPlanIsReadyScreenDataQuery,
  T.GetYourPlanIsReadyScreenDataQueryVariables
>(
  `query GetYourPlanIsReadyScreenData{plansV3{id planLength raceDistance description excludedAbilities enabledInApp iconText color imageId salesline shortPlanName}userProfile{id unitOfMeasurementV2}}`,
);
export const useGetYourPlanIsReadyScreenDataQuery = watched(GetYourPlanIsReadyScreenDataDocument);
export const useGetYourPlanIsReadyScreenDataLazyQuery = lazy(GetYourPlanIsReadyScreenDataDocument);

export const GetPlanMetaDataDocument = query<T.GetPlanMetaDataQuery, T.GetPlanMetaDataQueryVariables>(
  `query GetPlanMetaData($planMetadataInput:GetPlanMetadataInput!){getPlanMetadata(input:$planMetadataInput){id planLength raceDistance description excludedAbilities enabledInApp iconText color imageId salesline shortPlanName}}`,
);
export const useGetPlanMetaDataQuery = watched(GetPlanMetaDataDocument);
export const useGetPlanMetaDataLazyQuery = lazy(GetPlanMetaDataDocument);

export const GetPlanReadyOnboardingScreenDocument = query<
  T.GetPlanReadyOnboardingScreenQuery,
  T.GetPlanReadyOnboardingScreenQueryVariables
>(
  `query GetPlanReadyOnboardingScreen($id:String!$planMetadataInput:GetPlanMetadataInput!){getRace(id:$id){id enabled author bioLong bioShort city country date distance distanceValue elevationGain elevationProfile image imageLowResUrl imageUrl name participants usersRegistered website raceUom}getPlanMetadata(input:$planMetadataInput){id planLength raceDistance description excludedAbilities enabledInApp iconText color imageId salesline shortPlanName}}`,
);
export const useGetPlanReadyOnboardingScreenQuery = watched(GetPlanReadyOnboardingScreenDocument);
export const useGetPlanReadyOnboardingScreenLazyQuery = lazy(GetPlanReadyOnboardingScreenDocument);

export const GetRecommendationsDocument = query<T.GetRecommendationsQuery, T.GetRecommendationsQueryVariables>(
  `query GetRecommendations($goal:Goal!$ability:Ability!){getRecommendations(goal:$goal ability:$ability)plansV2{id planLength raceDistance hasRace description iconText color imageId salesline shortPlanName raceDistName enabledInApp}}`,
);
export const useGetRecommendationsQuery = watched(GetRecommendationsDocument);
export const useGetRecommendationsLazyQuery = lazy(GetRecommendationsDocument);

export const GetAbilitiesDocument = query<T.GetAbilitiesQuery, T.GetAbilitiesQueryVariables>(
  `query GetAbilities($goal:Goal!){getAbilities(goal:$goal)}`,
);
export const useGetAbilitiesQuery = watched(GetAbilitiesDocument);
export const useGetAbilitiesLazyQuery = lazy(GetAbilitiesDocument);

export const GetNewPlanAbilitiesDocument = query<T.GetNewPlanAbilitiesQuery, T.GetNewPlanAbilitiesQueryVariables>(
  `query GetNewPlanAbilities($goal:Goal!){getAbilities(goal:$goal)getActiveOrderV2{id runningAbility plan{completed finishingAbilityV2}}}`,
);
export const useGetNewPlanAbilitiesQuery = watched(GetNewPlanAbilitiesDocument);
export const useGetNewPlanAbilitiesLazyQuery = lazy(GetNewPlanAbilitiesDocument);

export const GetAllowedAbilitiesDocument = query<T.GetAllowedAbilitiesQuery, T.GetAllowedAbilitiesQueryVariables>(
  `query GetAllowedAbilities($input:GetAllowedAbilitiesInput!){getAllowedAbilities(input:$input)}`,
);
export const useGetAllowedAbilitiesQuery = watched(GetAllowedAbilitiesDocument);
export const useGetAllowedAbilitiesLazyQuery = lazy(GetAllowedAbilitiesDocument);

export const GetAllowedStartDatesDocument = query<T.GetAllowedStartDatesQuery, T.GetAllowedStartDatesQueryVariables>(
  `query GetAllowedStartDates($input:GetAllowedStartDatesInput!){getAllowedStartDates(input:$input){min max}}`,
);
export const useGetAllowedStartDatesQuery = watched(GetAllowedStartDatesDocument);
export const useGetAllowedStartDatesLazyQuery = lazy(GetAllowedStartDatesDocument);

export const GetAllowedNumberOfWeeksDocument = query<
  T.GetAllowedNumberOfWeeksQuery,
  T.GetAllowedNumberOfWeeksQueryVariables
>(
  `query GetAllowedNumberOfWeeks($input:GetAllowedNumberOfWeeksInput!){getAllowedNumberOfWeeks(input:$input){min max}}`,
);
export const useGetAllowedNumberOfWeeksQuery = watched(GetAllowedNumberOfWeeksDocument);
export const useGetAllowedNumberOfWeeksLazyQuery = lazy(GetAllowedNumberOfWeeksDocument);

export const GetAdvancedSettingsDefaultsDocument = query<
  T.GetAdvancedSettingsDefaultsQuery,
  T.GetAdvancedSettingsDefaultsQueryVariables
>(
  `query GetAdvancedSettingsDefaults($defaultMileagesInput:GetUserDefaultMileagesInput!){getUserDefaultMileages(input:$defaultMileagesInput){totalWeekly{min max default}longRun{min max default}}getActiveOrderV2{runningAbility trainingMode currentLongestRun currentWeeklyMileage}}`,
);
export const useGetAdvancedSettingsDefaultsQuery = watched(GetAdvancedSettingsDefaultsDocument);
export const useGetAdvancedSettingsDefaultsLazyQuery = lazy(GetAdvancedSettingsDefaultsDocument);

export const GetSharePlanDetailsV3Document = query<T.GetSharePlanDetailsV3Query, T.GetSharePlanDetailsV3QueryVariables>(
  `query GetSharePlanDetailsV3($input:GetSharePlanDetailsInputV2!){getSharePlanDetailsV3(input:$input){ownerName ownerPicture race{id enabled author bioLong bioShort city country date distance distanceValue elevationGain elevationProfile image imageUrl name participants usersRegistered website raceUom}plan{id introVideoYoutubeId planLength raceDistance hasRace salesline description iconText color imageId shortPlanName veryShortPlanName raceDistName}orderDetails{orderId raceDay raceDate customPlanName longRun runsPerWeek daysOfWeekRun runningAbility estimatedRaceTime runningModelVersion terrain trainingMode planStartDate goalRaceDistance currentWeeklyMileage currentLongestRun}}}`,
);
export const useGetSharePlanDetailsV3Query = watched(GetSharePlanDetailsV3Document);
export const useGetSharePlanDetailsV3LazyQuery = lazy(GetSharePlanDetailsV3Document);

export const GetAdvancedSettingsPlanEditDataDocument = query<
  T.GetAdvancedSettingsPlanEditDataQuery,
  T.GetAdvancedSettingsPlanEditDataQueryVariables
>(
  `query GetAdvancedSettingsPlanEditData($defaultMileagesInput:GetUserDefaultMileagesInput!){getActiveOrderV2{runningAbility trainingMode currentLongestRun currentWeeklyMileage}getUserDefaultMileages(input:$defaultMileagesInput){totalWeekly{min max default}longRun{min max default}}}`,
);
export const useGetAdvancedSettingsPlanEditDataQuery = watched(GetAdvancedSettingsPlanEditDataDocument);
export const useGetAdvancedSettingsPlanEditDataLazyQuery = lazy(GetAdvancedSettingsPlanEditDataDocument);

export const GetAllowedNumberOfWeeksPlanEditDocument = query<
  T.GetAllowedNumberOfWeeksPlanEditQuery,
  T.GetAllowedNumberOfWeeksPlanEditQueryVariables
>(
  `query GetAllowedNumberOfWeeksPlanEdit($input:GetAllowedNumberOfWeeksInput!){getAllowedNumberOfWeeks(input:$input){min max}}`,
);
export const useGetAllowedNumberOfWeeksPlanEditQuery = watched(GetAllowedNumberOfWeeksPlanEditDocument);
export const useGetAllowedNumberOfWeeksPlanEditLazyQuery = lazy(GetAllowedNumberOfWeeksPlanEditDocument);

export const GetHowLongPlanPlanEditScreenDataDocument = query<
  T.GetHowLongPlanPlanEditScreenDataQuery,
  T.GetHowLongPlanPlanEditScreenDataQueryVariables
>(`query GetHowLongPlanPlanEditScreenData{getActiveOrderV2{id plan{activeWeekIndex}}}`);
export const useGetHowLongPlanPlanEditScreenDataQuery = watched(GetHowLongPlanPlanEditScreenDataDocument);
export const useGetHowLongPlanPlanEditScreenDataLazyQuery = lazy(GetHowLongPlanPlanEditScreenDataDocument);

export const GetPlanStartDateConstraintsDocument = query<
  T.GetPlanStartDateConstraintsQuery,
  T.GetPlanStartDateConstraintsQueryVariables
>(
  `query GetPlanStartDateConstraints($allowedStartDateInput:GetAllowedStartDatesInput!$allowedNumberOfWeeksInput:GetAllowedNumberOfWeeksInput!){getAllowedStartDates(input:$allowedStartDateInput){min max}getAllowedNumberOfWeeks(input:$allowedNumberOfWeeksInput){min max}}`,
);
export const useGetPlanStartDateConstraintsQuery = watched(GetPlanStartDateConstraintsDocument);
export const useGetPlanStartDateConstraintsLazyQuery = lazy(GetPlanStartDateConstraintsDocument);

export const GetPlanStartDatePlanEditDataDocument = query<
  T.GetPlanStartDatePlanEditDataQuery,
  T.GetPlanStartDatePlanEditDataQueryVariables
>(`query GetPlanStartDatePlanEditData{getActiveOrderV2{id plan{activeWeekIndex}}}`);
export const useGetPlanStartDatePlanEditDataQuery = watched(GetPlanStartDatePlanEditDataDocument);
export const useGetPlanStartDatePlanEditDataLazyQuery = lazy(GetPlanStartDatePlanEditDataDocument);

export const GetWhatWhatEquipmentDataDocument = query<
  T.GetWhatWhatEquipmentDataQuery,
  T.GetWhatWhatEquipmentDataQueryVariables
>(`query GetWhatWhatEquipmentData{getActiveOrderV2{id equipmentAvailable}}`);
export const useGetWhatWhatEquipmentDataQuery = watched(GetWhatWhatEquipmentDataDocument);
export const useGetWhatWhatEquipmentDataLazyQuery = lazy(GetWhatWhatEquipmentDataDocument);

export const GetWhatStrengthDaysDataDocument = query<
  T.GetWhatStrengthDaysDataQuery,
  T.GetWhatStrengthDaysDataQueryVariables
>(`query GetWhatStrengthDaysData{getActiveOrderV2{id strengthDaysAvailable}}`);
export const useGetWhatStrengthDaysDataQuery = watched(GetWhatStrengthDaysDataDocument);
export const useGetWhatStrengthDaysDataLazyQuery = lazy(GetWhatStrengthDaysDataDocument);

export const GetWhatDaysDataDocument = query<T.GetWhatDaysDataQuery, T.GetWhatDaysDataQueryVariables>(
  `query GetWhatDaysData{getActiveOrderV2{id daysOfWeekRun}}`,
);
export const useGetWhatDaysDataQuery = watched(GetWhatDaysDataDocument);
export const useGetWhatDaysDataLazyQuery = lazy(GetWhatDaysDataDocument);

export const GetEditAbilitiesDataDocument = query<T.GetEditAbilitiesDataQuery, T.GetEditAbilitiesDataQueryVariables>(
  `query GetEditAbilitiesData{plansV3{id excludedAbilities}getActiveOrderV2{id runsPerWeek runningModelVersion terrain trainingMode currentLongestRun currentWeeklyMileage startDate raceDate longRun runningAbility planV2{raceDistance}}}`,
);
export const useGetEditAbilitiesDataQuery = watched(GetEditAbilitiesDataDocument);
export const useGetEditAbilitiesDataLazyQuery = lazy(GetEditAbilitiesDataDocument);

export const GetActveOrderScheduleDataDocument = query<
  T.GetActveOrderScheduleDataQuery,
  T.GetActveOrderScheduleDataQueryVariables
>(`query GetActveOrderScheduleData{getActiveOrderV2{id longRun raceDay raceDate raceName}}`);
export const useGetActveOrderScheduleDataQuery = watched(GetActveOrderScheduleDataDocument);
export const useGetActveOrderScheduleDataLazyQuery = lazy(GetActveOrderScheduleDataDocument);

export const GetV2EnginePlanConfigDataDocument = query<
  T.GetV2EnginePlanConfigDataQuery,
  T.GetV2EnginePlanConfigDataQueryVariables
>(
  `query GetV2EnginePlanConfigData($defaultMileagesInput:GetUserDefaultMileagesInput!$allowedAbilitiesInput:GetAllowedAbilitiesInput!){getUserDefaultMileages(input:$defaultMileagesInput){totalWeekly{min max default}longRun{min max default}}getAllowedAbilities(input:$allowedAbilitiesInput)}`,
);
export const useGetV2EnginePlanConfigDataQuery = watched(GetV2EnginePlanConfigDataDocument);
export const useGetV2EnginePlanConfigDataLazyQuery = lazy(GetV2EnginePlanConfigDataDocument);

export const GetEstimatedRaceTimeDocument = query<T.GetEstimatedRaceTimeQuery, T.GetEstimatedRaceTimeQueryVariables>(
  `query GetEstimatedRaceTime($input:GetEstimatedRaceTimeInput!){getEstimatedRaceTime(input:$input){estimatedRaceTime}getActiveOrderV2{id planV2{iconText color shortPlanName}}}`,
);
export const useGetEstimatedRaceTimeQuery = watched(GetEstimatedRaceTimeDocument);
export const useGetEstimatedRaceTimeLazyQuery = lazy(GetEstimatedRaceTimeDocument);

export const CreateSubOrderDocument = document<T.CreateSubOrderMutation, T.CreateSubOrderMutationVariables>(
  `mutation CreateSubOrder($input:CreateSubOrderInputV2!){createSubOrderV2(input:$input){id activeOrder}}`,
);
export const useCreateSubOrderMutation = mutation(CreateSubOrderDocument);

export const UpdateParametersDocument = document<T.UpdateParametersMutation, T.UpdateParametersMutationVariables>(
  `mutation UpdateParameters($input:UpdateParametersInput!){updateParameters(input:$input){...on UpdateOrderEditLimit{message}...on UpdateOrderTimeLimit{message}...on Order{id status runningAbility estimatedRaceTime estimatedRaceTimeType daysOfWeekRun runsPerWeek}}}`,
);
export const useUpdateParametersMutation = mutation(UpdateParametersDocument);

export const UpdateStrengthV2Document = document<T.UpdateStrengthV2Mutation, T.UpdateStrengthV2MutationVariables>(
  `mutation UpdateStrengthV2($input:UpdateStrengthInput!){updateStrengthV2(input:$input){id status strengthAbility strengthDaysAvailable sessionsPerWeek equipmentAvailable}}`,
);
export const useUpdateStrengthV2Mutation = mutation(UpdateStrengthV2Document);

export const UpdateMobilityPilatesDocument = document<
  T.UpdateMobilityPilatesMutation,
  T.UpdateMobilityPilatesMutationVariables
>(
  `mutation UpdateMobilityPilates($input:UpdateMobilityPilatesInput!){updateMobilityPilates(input:$input){id status pilatesDay mobilityDay}}`,
);
export const useUpdateMobilityPilatesMutation = mutation(UpdateMobilityPilatesDocument);

export const UpdateCustomPlanNameDocument = document<
  T.UpdateCustomPlanNameMutation,
  T.UpdateCustomPlanNameMutationVariables
>(
  `mutation UpdateCustomPlanName($input:UpdateCustomPlanNameInput!){updateCustomPlanName(input:$input){id customPlanName}}`,
);
export const useUpdateCustomPlanNameMutation = mutation(UpdateCustomPlanNameDocument);

export const RemoveRaceTimeOfferDocument = document<
  T.RemoveRaceTimeOfferMutation,
  T.RemoveRaceTimeOfferMutationVariables
>(`mutation RemoveRaceTimeOffer{removeRaceTimeUpdateOffer{id raceTimeUpdateOffer{key secs}}}`);
export const useRemoveRaceTimeOfferMutation = mutation(RemoveRaceTimeOfferDocument);

export const RemovePaceAdaptabilityOfferDocument = document<
  T.RemovePaceAdaptabilityOfferMutation,
  T.RemovePaceAdaptabilityOfferMutationVariables
>(
  `mutation RemovePaceAdaptabilityOffer{removeAdaptabilityUpdateOffer{id adaptabilityStatus adaptabilityUpdateOffer{userId timestamp category paceShift}}}`,
);
export const useRemovePaceAdaptabilityOfferMutation = mutation(RemovePaceAdaptabilityOfferDocument);

export const SkipToWeekDocument = document<T.SkipToWeekMutation, T.SkipToWeekMutationVariables>(
  `mutation SkipToWeek($input:SkipToWeekInput!){skipToWeek(input:$input){...on UpdateOrderEditLimit{message}...on UpdateOrderTimeLimit{message}...on Order{id plan{id activeWeekIndex weeks{id weekIndex days{...on Day{id completed lockedV3{isLocked lockedType unlockedInDays}skipped}...on DayStrength{id completed lockedV3{isLocked lockedType unlockedInDays}skipped}...on DayMobility{id completed lockedV3{isLocked lockedType unlockedInDays}skipped}...on DayPilates{id completed lockedV3{isLocked lockedType unlockedInDays}skipped}...on Rest{id}}lockedV3{isLocked lockedType unlockedInDays}skipped completed}}updateLimits{timeLimit runningAbility schedule raceTime}}}}`,
);
export const useSkipToWeekMutation = mutation(SkipToWeekDocument);

export const UpgradeOrderDocument = document<T.UpgradeOrderMutation, T.UpgradeOrderMutationVariables>(
  `mutation UpgradeOrder($input:UpgradeOrderInput!){upgradeOrder(input:$input){id status upgradeRecommended}}`,
);
export const useUpgradeOrderMutation = mutation(UpgradeOrderDocument);

export const RestartCurrentPlanDocument = document<T.RestartCurrentPlanMutation, T.RestartCurrentPlanMutationVariables>(
  `mutation RestartCurrentPlan{restartCurrentPlan{id}}`,
);
export const useRestartCurrentPlanMutation = mutation(RestartCurrentPlanDocument);

export const MigrateOrdersToV2Document = document<T.MigrateOrdersToV2Mutation, T.MigrateOrdersToV2MutationVariables>(
  `mutation MigrateOrdersToV2{migrateOrdersToV2{id status}}`,
);
export const useMigrateOrdersToV2Mutation = mutation(MigrateOrdersToV2Document);

export const SwitchOrderDocument = document<T.SwitchOrderMutation, T.SwitchOrderMutationVariables>(
  `mutation SwitchOrder($input:SwitchOrderInput!){switchOrder(input:$input){id activeOrder}}`,
);
export const useSwitchOrderMutation = mutation(SwitchOrderDocument);

export const DisableOrderDocument = document<T.DisableOrderMutation, T.DisableOrderMutationVariables>(
  `mutation disableOrder($input:DisableOrderInput!){disableOrder(input:$input){id disabled}}`,
);
export const useDisableOrderMutation = mutation(DisableOrderDocument);
