import { SpeedUomV2, type Watch } from '@/api';
import { strings } from '@/text';
import { SPEED_UOM_V2_MAP } from '@/text/constants/profile';
import { AppAlertModalAlignment, AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppRadioGroup } from '@/ui/AppRadioGroup';
import { COLORS_V2 } from '@/ui/theme';

interface SpeedUomSelectModalProps {
  isOpen: boolean;
  onClose: () => void;
  speedUom: SpeedUomV2;
  setSpeedUom: (speedUom: SpeedUomV2, watch: Watch) => void;
  watch: Watch;
}

const OPTIONS = [SpeedUomV2.Outdoor, SpeedUomV2.Treadmill].map((value) => ({ value, label: SPEED_UOM_V2_MAP(value) }));

/** Whether a watch shows the paces of the road or those of a treadmill. */
export function SpeedUomSelectModal({ isOpen, onClose, speedUom, setSpeedUom, watch }: SpeedUomSelectModalProps) {
  return (
    <AppAlertModalV2
      isOpen={isOpen}
      onClose={onClose}
      label={strings.connectedApps.outdoorTreadmill}
      alignment={AppAlertModalAlignment.BOTTOM}
      backgroundColorOverride={COLORS_V2.primary.transparent}
      hideCloseBtn
      closesOnBack
      secondaryBtn={{ text: strings.common.cancel, type: 'secondary' }}
    >
      <AppRadioGroup
        trackingId="SpeedUomV2"
        buttonPosition="right"
        stack
        value={speedUom}
        options={OPTIONS}
        setValue={(value) => {
          setSpeedUom(value, watch);
          onClose();
        }}
      />
    </AppAlertModalV2>
  );
}
