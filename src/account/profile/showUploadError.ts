import { strings } from '@/text';
import { Toast } from '@/ui/Toast';

export function showUploadError(): void {
  Toast.hide();
  Toast.show({ type: 'error', text1: strings.imageUpload.error, visibilityTime: 1500 });
}
