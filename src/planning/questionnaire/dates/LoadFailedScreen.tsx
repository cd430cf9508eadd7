import { AppScreen } from '@/ui/AppScreen';
import { LoadFailed } from '@/ui/LoadedContent';

/** Stands in for a question that can't be asked without the server's limits. */
export function LoadFailedScreen({ refetch, testID }: { refetch: () => unknown; testID: string }) {
  return (
    <AppScreen testID={testID}>
      <LoadFailed onPressRefresh={() => refetch()} />
    </AppScreen>
  );
}
