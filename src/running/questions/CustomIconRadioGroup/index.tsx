import { useState } from 'react';
import { View } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';

import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';
import { ANIMATION_DURATION } from '@/ui/motion';
import { SPACING } from '@/ui/theme';

import { CompactIconRadioButton, ExpandedIconRadioButton } from './cards';
import type { CardSettings, IconRadioOption } from './types';

export type { IconRadioOption } from './types';

interface CustomIconRadioGroupProps<Value> extends CardSettings {
  options: readonly IconRadioOption<Value>[];
  value?: Value;
  setValue: (value: Value) => void;
}

const layout = LinearTransition.springify().duration(ANIMATION_DURATION.dur500);

/** One answer out of a few that need explaining, each on a large card. */
export function CustomIconRadioGroup<Value extends string>({
  options,
  value,
  setValue,
  ...settings
}: CustomIconRadioGroupProps<Value>) {
  // The message stays while the alert fades.
  const [info, setInfo] = useState({ isOpen: false, message: '' });

  const press = ({ disabled, disabledInfoText = '', value: pressed }: IconRadioOption<Value>) => {
    if (disabled) setInfo({ isOpen: true, message: disabledInfoText });
    else setValue(pressed);
  };

  return (
    <>
      <View role="radiogroup" style={{ gap: SPACING.s12 }}>
        {options.map((option) => {
          const Card = option.type === 'compact' ? CompactIconRadioButton : ExpandedIconRadioButton;
          return (
            <Animated.View key={option.value} layout={layout}>
              <Card {...settings} option={option} isChosen={option.value === value} onPress={() => press(option)} />
            </Animated.View>
          );
        })}
      </View>
      <AppAlertModalV2
        {...info}
        type={AppAlertType.INFO}
        showIcon
        onClose={() => setInfo({ ...info, isOpen: false })}
      />
    </>
  );
}
