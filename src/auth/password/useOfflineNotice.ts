import { useIsConnected } from '@/services/useIsConnected';
import { strings } from '@/text';
import { Toast } from '@/ui/Toast';

/** Says at a press that the phone is offline, and answers whether it is. */
export function useOfflineNotice(): () => boolean {
  const isConnected = useIsConnected();
  return () => {
    if (isConnected) return false;
    Toast.hide();
    Toast.show({ type: 'success', text1: strings.common.networkError, visibilityTime: 3000 });
    return true;
  };
}
