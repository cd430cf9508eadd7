import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGetPlanOverviewPdfQuery } from '@/api';
import { PdfView } from '@/platform/documents';
import { WorkoutOverviewSkeletonItem } from '@/running/workout/WorkoutOverviewSkeletonItem';
import { logger } from '@/services/logger';
import { spoken } from '@/text/spoken';
import { AppScreen } from '@/ui/AppScreen';
import { LoadFailed } from '@/ui/LoadedContent';
import { SPACING } from '@/ui/theme';

import { documentAddress } from './planDocument';

/** The whole plan as the document that the server writes. */
export function PlanOverviewPDFScreen() {
  const { data, error, loading, refetch } = useGetPlanOverviewPdfQuery({
    fetchPolicy: 'network-only',
    notifyOnNetworkStatusChange: true,
  });
  const url = data?.getActiveOrderV2?.planOverviewPdfUrl;
  return (
    <AppScreen>
      {url ? <Document key={url} url={url} /> : error && !loading ? <Failed retry={() => refetch()} /> : <Loading />}
    </AppScreen>
  );
}

function Document({ url }: { url: string }) {
  // Built once: with a new time in it the document would load again at every redraw.
  const [address] = useState(() => documentAddress(url));
  const [hasFailed, setHasFailed] = useState(false);
  if (hasFailed) return <Failed retry={() => setHasFailed(false)} />;

  const fail = (error: unknown) => {
    logger.info('Could not show the PDF', error);
    setHasFailed(true);
  };
  return <PdfView url={address} label={spoken.planDocument} placeholder={<Loading />} onError={fail} />;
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
