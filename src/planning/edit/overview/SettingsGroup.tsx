import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { navigateToTarget } from '@/services/navigation';
import { Cell, cellPosition } from '@/ui/Cell';
import { OptionSelectCard } from '@/ui/OptionSelectCard';

import type { SettingRow } from './settingRows';

interface SettingsGroupProps {
  rows: SettingRow[];
  label?: string;
  /** A row was pressed that may not be changed any more. */
  onLimit?: () => void;
}

/** Settings joined into one card, each leading to its edit screen. */
export function SettingsGroup({ rows, label, onLimit }: SettingsGroupProps) {
  const navigation = useNavigation();
  if (rows.length === 0) return null;
  return (
    <View>
      {rows.map(({ target, isLimited, ...row }, index) => (
        <Cell key={row.title} position={cellPosition(index, rows.length)} labelTop={index === 0 ? label : undefined}>
          <OptionSelectCard
            {...row}
            onPress={isLimited ? onLimit : () => target && navigateToTarget(navigation, target)}
          />
        </Cell>
      ))}
    </View>
  );
}
