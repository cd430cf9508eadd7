import { StyleSheet } from 'react-native';

import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { AccountInfoCard } from '@/ui/AccountInfoCard';
import { AppAlertModalAlignment, AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';
import { Cell, cellPosition } from '@/ui/Cell';
import { COLORS_V2, SPACING } from '@/ui/theme';

import { LapEditType } from './lapCorrection';

interface LapEditMenuProps {
  isOpen: boolean;
  onChoose(type: LapEditType): void;
  onClose(): void;
}

const texts = strings.recordActivity.save.laps.modal;

const OPTIONS = [
  { type: LapEditType.SPEED, title: texts.speed },
  { type: LapEditType.SPEED_AND_DISTANCE, title: texts.distance },
  { type: LapEditType.SPEED_AND_TIME, title: texts.time },
];

export function LapEditMenu({ isOpen, onChoose, onClose }: LapEditMenuProps) {
  return (
    <AppAlertModalV2
      label={spoken.menu}
      isOpen={isOpen}
      onClose={onClose}
      type={AppAlertType.WARNING}
      hideCloseBtn
      closesOnBack
      alignment={AppAlertModalAlignment.BOTTOM}
      backgroundColorOverride={COLORS_V2.primary.transparent}
      secondaryBtn={{ text: texts.cancel, type: 'secondary' }}
    >
      {OPTIONS.map(({ type, title }, index) => (
        <Cell key={type} position={cellPosition(index, OPTIONS.length)}>
          <AccountInfoCard
            title={title}
            showChevron={false}
            onPress={() => onChoose(type)}
            containerStyle={styles.row}
          />
        </Cell>
      ))}
    </AppAlertModalV2>
  );
}

const styles = StyleSheet.create({ row: { minHeight: SPACING.s56 } });
