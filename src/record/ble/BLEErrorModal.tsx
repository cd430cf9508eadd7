import { strings } from '@/text';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';
import type { AppAlertModalV2Props } from '@/ui/AppAlertModalV2/types';

type BLEErrorModalProps = Pick<
  AppAlertModalV2Props,
  'isOpen' | 'message' | 'onClose' | 'hideCloseBtn' | 'opensByItself' | 'confirmBtn' | 'testID'
>;

export function BLEErrorModal(alert: BLEErrorModalProps) {
  return <AppAlertModalV2 {...alert} type={AppAlertType.ERROR} title={strings.recordTreadmillActivity.bleErrorTitle} />;
}
