import type { Ability } from '@/api/enums';
import type { IconRadioOption } from '@/running/questions/CustomIconRadioGroup';
import { EliteIcon, LevelIcon } from '@/running/questions/levelIcons';
import { strings } from '@/text';
import { COLORS_V2, type Themes } from '@/ui/theme';

import { whatsYourRunningAbilityScreenTestIDs } from '../testIDs';

export type AbilityOption = IconRadioOption<Ability>;

/** The four levels, all open to choice. */
export function createAbilityOptions(theme: Themes, isUomMiles: boolean): AbilityOption[] {
  const texts = strings.whatsYourRunningAbility;
  const testIDs = whatsYourRunningAbilityScreenTestIDs.options;
  const icon = (stripes: number) => <LevelIcon stripes={stripes} color={COLORS_V2[theme].shuttleGrey.porcelain} />;
  return [
    {
      value: 'BEGINNER',
      title: texts.beginner.title,
      description: texts.beginner.description(isUomMiles),
      onSelectText: texts.beginner.subtitle(isUomMiles),
      icon: icon(1),
      testID: testIDs.beginner,
    },
    {
      value: 'INTERMEDIATE',
      title: texts.intermediateTitle,
      description: texts.intermediateDescription(isUomMiles),
      icon: icon(2),
      testID: testIDs.intermediate,
    },
    {
      value: 'ADVANCED',
      title: texts.advancedTitle,
      description: texts.advancedDescription(isUomMiles),
      icon: icon(3),
      testID: testIDs.advanced,
    },
    {
      value: 'ELITE',
      title: texts.eliteTitle,
      description: texts.eliteDescription,
      icon: <EliteIcon />,
      testID: testIDs.elite,
    },
  ];
}
