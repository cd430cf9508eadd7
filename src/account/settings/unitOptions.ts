import type { SpeedTarget, SpeedUom, UnitOfMeasurementV2 } from '@/api/enums';
import { strings } from '@/text';
import { SPEED_TARGET_MAP, UOM_MAP_V2 } from '@/text/constants/profile';
import type { AppRadioOption } from '@/ui/AppRadioGroup';

/** What a plan's targets can be shown as, by the ways in which it has them. */
export const SPEED_UOM_TARGET_MAP: Record<SpeedUom, SpeedTarget> = {
  OUTDOOR: 'PACE',
  TREADMILL: 'PACE',
  RPE: 'RPE',
  RPE_TREADMILL: 'RPE',
};

export function createPlanGenerationUnitOptions(): AppRadioOption<UnitOfMeasurementV2>[] {
  return (['KILOMETERS', 'MILES'] as const).map((value) => {
    const label = `${strings.whatMeasurementSystem.optimizedFor} ${UOM_MAP_V2(value)}`;
    return { value, label, testID: label };
  });
}

export const createSpeedTargetOptions = (): AppRadioOption<SpeedTarget>[] =>
  (['PACE', 'RPE'] as const).map((value) => ({ value, label: SPEED_TARGET_MAP(value) }));

/** All but treadmill RPE, for a plan that doesn't say. */
const USUAL: SpeedUom[] = ['OUTDOOR', 'TREADMILL', 'RPE'];

export function canShow(target: SpeedTarget, available: readonly (SpeedUom | null)[] | null | undefined): boolean {
  return (available ?? USUAL).some((uom) => uom && SPEED_UOM_TARGET_MAP[uom] === target);
}
