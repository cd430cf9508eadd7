import { useFragment } from '@apollo/client/react';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';

import {
  FullActivityFragmentDoc,
  type GetFullActivityQuery,
  type NamedOperations,
  useGetFullActivityQuery,
} from '@/api';
import { getActivityColor } from '@/running/activity/kinds';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { navigationGoBackDeepLink } from '@/services/navigation';
import type { ROUTE_ACTIVITY_SUMMARY, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppScreen } from '@/ui/AppScreen';
import { LoadedContent } from '@/ui/LoadedContent';

import { displayNameOf, type FullActivity } from './activityFacts';
import { ActivityMenu } from './ActivityMenu';
import { ActivityPage } from './ActivityPage';
import { ActivitySummaryHeader } from './ActivitySummaryHeader';
import { DeleteQuestion } from './DeleteQuestion';
import { useRunTypeClassification } from './useRunTypeClassification';
import { useScrollFades } from './useScrollFades';

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_ACTIVITY_SUMMARY>;

/** The page of one finished activity. A link may put another in its place, which then starts afresh. */
export function ActivitySummaryScreen({ navigation, route }: Props) {
  // A link may come without any parameter.
  const params = { ...route.params, activityId: route.params?.activityId ?? '' };
  return <Summary key={params.activityId} navigation={navigation} params={params} />;
}

function Summary({ navigation, params }: Pick<Props, 'navigation'> & Pick<Props['route'], 'params'>) {
  const mergeDuplicates = useFeatureFlags().evaluate({ flag: FeatureFlag.MERGE_DUPLICATE_ACTIVITIES });
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const [isQuestionOpen, setIsQuestionOpen] = useState(false);
  // While it is deleted the page shows a copy: its query would only find the activity gone.
  const [copy, setCopy] = useState<GetFullActivityQuery>();
  const query = useGetFullActivityQuery({
    variables: { id: params.activityId, includeAllPbs: true, mergeDuplicates },
    fetchPolicy: 'cache-and-network',
    notifyOnNetworkStatusChange: true,
    skip: !!copy,
  });
  const data = copy ?? query.data;
  // What the plan and the history have told of it. Without a signal that is better than nothing.
  const { data: known } = useFragment({
    fragment: FullActivityFragmentDoc,
    fragmentName: 'FullActivity' satisfies keyof typeof NamedOperations.Fragment,
    from: data ? null : `Activity:${params.activityId}`,
  });
  const isKnown = !!query.error && !!known && 'summary' in known;
  const activity = data ? data.getActivity : isKnown ? (known as FullActivity) : undefined;
  const classification = useRunTypeClassification(params.activityId, activity);
  const fades = useScrollFades(!!activity?.mapPolyline);
  const leave = () => navigationGoBackDeepLink(navigation);

  /** The page may have been opened for the entry that is gone. */
  const showRecording = (activityId: string) => {
    if (activityId === params.activityId) void query.refetch().catch(() => {});
    else navigation.setParams({ activityId });
  };

  return (
    <AppScreen>
      <ActivitySummaryHeader
        activityName={activity ? displayNameOf(activity) : ''}
        activityColor={getActivityColor(activity)}
        animatedOpacity={fades.header}
        scrollHeight={fades.headerHeight}
        onLayout={fades.onLayoutHeader}
        onPressBack={leave}
        showEditButton={!!activity}
        setEditModalOpen={setIsMenuOpen}
      />
      <LoadedContent
        data={activity}
        loading={query.loading}
        gone={!!data && strings.activitySummary.gone}
        onPressRefresh={() => query.refetch().catch(() => {})}
      >
        {(loaded) => (
          <>
            <ActivityPage
              activity={loaded}
              profile={data?.userProfile ?? null}
              {...{ params, classification, fades }}
            />
            <ActivityMenu
              activity={loaded}
              isOpen={isMenuOpen}
              onClose={() => setIsMenuOpen(false)}
              onDelete={() => setIsQuestionOpen(true)}
            />
            <DeleteQuestion
              activity={loaded}
              isOpen={isQuestionOpen}
              onClose={() => setIsQuestionOpen(false)}
              refresh={async () => (await query.refetch()).data?.getActivity}
              onDeleting={(isDeleting) => setCopy(isDeleting ? data : undefined)}
              onDeleted={leave}
              onEntryDeleted={() => showRecording(loaded.id)}
            />
          </>
        )}
      </LoadedContent>
    </AppScreen>
  );
}
