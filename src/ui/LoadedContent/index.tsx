import type { ComponentProps, ReactNode } from 'react';

import { useHasRendered } from '@/services/hooks/useHasRendered';
import { useOnChange } from '@/services/hooks/useOnChange';
import { useOnReconnect } from '@/services/hooks/useOnReconnect';
import { AppErrorScreen } from '@/ui/AppErrorScreen';
import { Center } from '@/ui/Center';
import { LoadingDots } from '@/ui/LoadingDots';
import { useIsSeen } from '@/ui/motion/useIsSeen';

interface LoadedContentProps<T> {
  /** What the screen needs. Once there, it stays shown, whatever happens to a later refresh. */
  data: T | null | undefined;
  loading: boolean;
  onPressRefresh?: () => void;
  /** What to say once the server has answered that there is no such thing (any more): asking again can't help. */
  gone?: string | false;
  /** Shown while loading, in the shape of what is to come. */
  placeholder?: ReactNode;
  children: (data: T) => ReactNode;
}

/**
 * A screen's content in its three states: on its way, there, or failed.
 *
 *     const { data, loading, refetch } = useGetShoesQuery();
 *     <LoadedContent data={data} loading={loading} onPressRefresh={refetch}>{({ shoes }) => …}</LoadedContent>
 */
export function LoadedContent<T>({
  data,
  loading,
  onPressRefresh,
  gone,
  placeholder,
  children,
}: LoadedContentProps<T>) {
  if (data != null) return children(data);
  if (!loading && gone) return <AppErrorScreen title={gone} />;
  if (!loading) return <LoadFailed onPressRefresh={onPressRefresh} />;
  return placeholder ?? <Waiting />;
}

/**
 * Also for screens that show something else around it. Asks again by itself once the phone is back online, and when the
 * runner comes to it: a tab may have failed before anybody opened it.
 */
export function LoadFailed(props: ComponentProps<typeof AppErrorScreen>) {
  useOnReconnect(() => props.onPressRefresh?.());
  useOnChange(useIsSeen(), (wasSeen) => wasSeen || props.onPressRefresh?.());
  return <AppErrorScreen {...props} />;
}

/** What comes from the cache is there sooner, and the dots would only flash. */
const NOTICED_AFTER_MS = 150;

const Waiting = () => <Center>{useHasRendered(NOTICED_AFTER_MS) && <LoadingDots />}</Center>;
