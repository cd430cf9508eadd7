import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGetPlanOverviewPdfQuery } from '@/api';
import { PdfView } from '@/platform/documents';
import { logger } from '@/services/logger';
import { spoken } from '@/text/spoken';
import { AppScreen } from '@/ui/AppScreen';
import { LoadFailed } from '@/ui/LoadedContent';
import { SPACING } from '@/ui/theme';

import { documentAddress } from './planDocument';
import { WorkoutOverviewSkeletonItem } from './WorkoutOverviewSkeletonItem';

/** The whole plan as the document that the server writes. */
export function PlanOverviewPDFScreen() {
  const { data, error, loading, refetch } = useGetPlanOverviewPdfQuery({
    fetchPolicy: 'network-only',
    notifyOnNetworkStatusChange: true,
  });
  const [hasFailed, setHasFailed] = useState(false);
  const url = data?.getActiveOrderV2?.planOverviewPdfUrl;
  const fail = (failure: unknown) => {
    logger.info('Could not show the PDF', failure);
    setHasFailed(true);
  };
  // The address may have run out since the server gave it.
  const retry = () =>
    refetch()
      .catch((failure: unknown) => logger.info('Could not ask for the PDF', failure))
      .then(() => setHasFailed(false));
  return (
    <AppScreen>
      {url && !hasFailed ? (
        <Document key={url} url={url} onError={fail} />
      ) : (error || hasFailed) && !loading ? (
        <Failed retry={retry} />
      ) : (
        <Loading />
      )}
    </AppScreen>
  );
}

function Document({ url, onError }: { url: string; onError: (error: unknown) => void }) {
  // Built once: with a new time in it the document would load again at every redraw.
  const [address] = useState(() => documentAddress(url));
  return <PdfView url={address} label={spoken.planDocument} placeholder={<Loading />} onError={onError} />;
}

const Failed = ({ retry }: { retry: () => void }) => (
  <View style={styles.failed}>
    <LoadFailed onPressRefresh={retry} />
  </View>
);

const Loading = () => (
  <View style={styles.loading}>
    <WorkoutOverviewSkeletonItem />
  </View>
);

const styles = StyleSheet.create({
  failed: { flex: 1, paddingHorizontal: SPACING.s16 },
  loading: { paddingHorizontal: SPACING.s16, paddingBottom: 88 },
});
