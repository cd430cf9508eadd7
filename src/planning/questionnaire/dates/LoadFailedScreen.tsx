import { AppErrorScreen } from '@/ui/AppErrorScreen';
import { AppScreen } from '@/ui/AppScreen';

/** Stands in for a question that can't be asked without the server's limits. */
export function LoadFailedScreen({ refetch, testID }: { refetch: () => unknown; testID: string }) {
  return (
    <AppScreen testID={testID}>
      <AppErrorScreen onPressRefresh={() => refetch()} />
    </AppScreen>
  );
}
