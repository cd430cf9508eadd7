import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAppClient, useGetUserUomQuery } from '@/api';
import { OrderStatus, type SpeedTarget, type UnitOfMeasurementV2 } from '@/api/enums';
import { PlanEditUpdateScreen, usePlanUpdate } from '@/running/order';
import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { saveUnits } from '@/running/questions/saveSettings';
import { createUOMOptions, whatUomScreenTestIDs } from '@/running/questions/uomOptions';
import { logger } from '@/services/logger';
import type { ROUTE_ACCOUNT_UNITS_EDIT, ROUTE_PLAN_EDIT_UNITS, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { getDefaultUom } from '@/text/units';
import { AppCheckbox } from '@/ui/AppCheckbox';
import { AppRadioGroup } from '@/ui/AppRadioGroup';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { LoadedContent } from '@/ui/LoadedContent';
import { SPACING } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

import { ActionHeader } from '../ActionHeader';
import { canShow, createPlanGenerationUnitOptions, createSpeedTargetOptions } from './unitOptions';

interface Units {
  uom: UnitOfMeasurementV2;
  speedTarget: SpeedTarget;
  /** In which the server makes the plan's distances round numbers; not every plan has one. */
  baseUOM?: UnitOfMeasurementV2 | null;
}

const texts = strings.whatMeasurementSystem;

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_ACCOUNT_UNITS_EDIT | typeof ROUTE_PLAN_EDIT_UNITS>;

/** The units of distances and targets, which are the runner's, and the unit that the plan is built in. */
export function UnitsEditScreen({ navigation }: Props) {
  const { data, loading, refetch } = useGetUserUomQuery({ notifyOnNetworkStatusChange: true });
  const client = useAppClient();
  const planUpdate = usePlanUpdate();
  const [progress, setProgress] = useState<'saving' | 'failed'>();
  const [choice, setChoice] = useState<Partial<Units>>({});

  const order = data?.getActiveOrderV2;
  const stored: Units = {
    uom: data?.userProfile?.unitOfMeasurementV2 ?? getDefaultUom(),
    speedTarget: data?.userProfile?.speedTarget ?? 'PACE',
    baseUOM: order?.baseUOM,
  };
  const units = { ...stored, ...choice };
  const { uom, speedTarget, baseUOM } = units;
  const isChanged =
    uom !== stored.uom || speedTarget !== stored.speedTarget || (baseUOM ?? null) !== (stored.baseUOM ?? null);
  const isFailed = planUpdate.orderWait.orderStatusId.status === OrderStatus.Failed;

  async function save() {
    const chosen = {
      ...(choice.uom && { unitOfMeasurementV2: choice.uom }),
      ...(choice.speedTarget && { speedTarget: choice.speedTarget }),
    };
    setProgress('saving');
    let saved: Awaited<ReturnType<typeof saveUnits>>;
    try {
      saved = await saveUnits(client, chosen);
    } catch (error) {
      logger.info('The units were not saved', error);
      // The screen tells it only while it is there.
      if (!navigation.isFocused()) Toast.show({ type: 'error', text1: strings.common.error });
      return setProgress('failed');
    }
    // They are saved whether or not the plan's new texts arrive.
    await saved?.plan.catch(() => {});
    if (baseUOM && baseUOM !== stored.baseUOM) await planUpdate.update({ baseUOM });
    else if (navigation.isFocused()) navigation.goBack();
    setProgress(undefined);
  }

  return (
    <AppScreen testID={whatUomScreenTestIDs.screen}>
      <ActionHeader
        title={texts.accountEditTitle}
        action={
          isFailed
            ? undefined
            : {
                text: texts.updateBtn,
                testID: 'continue-button',
                disabled: !data || !isChanged,
                loading: progress === 'saving',
                onPress: save,
                trackingEvent: { name: 'Whats Your UOM Update Pressed', properties: { uom } },
              }
        }
      />
      <PlanEditUpdateScreen planUpdate={planUpdate}>
        <LoadedContent data={data} loading={loading} onPressRefresh={refetch}>
          {() => (
            <UnitGroups
              units={units}
              hasPlanUnit={!!stored.baseUOM}
              hasTarget={(target) => canShow(target, order?.plan?.availableSpeedUOMs)}
              error={progress === 'failed' || planUpdate.error}
              onChange={(part) => setChoice({ ...choice, ...part })}
            />
          )}
        </LoadedContent>
      </PlanEditUpdateScreen>
    </AppScreen>
  );
}

interface UnitGroupsProps {
  units: Units;
  hasPlanUnit: boolean;
  hasTarget: (target: SpeedTarget) => boolean;
  error: unknown;
  onChange: (part: Partial<Units>) => void;
}

function UnitGroups({
  units: { uom, speedTarget, baseUOM },
  hasPlanUnit,
  hasTarget,
  error,
  onChange,
}: UnitGroupsProps) {
  const { bottom } = useSafeAreaInsets();
  const [showsDisplayUnit, setShowsDisplayUnit] = useState(!hasPlanUnit);
  const targets = createSpeedTargetOptions();

  const toggleDisplayUnit = () => setShowsDisplayUnit(!showsDisplayUnit);

  return (
    <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + SPACING.s16 }]}>
      <ErrorMessage error={error} />
      {hasPlanUnit && (
        <>
          <AppRadioGroup
            trackingId="UOM"
            labelTop={texts.preferredPlanGeneration}
            labelBottom={texts.preferredPlanGenerationInfo}
            options={createPlanGenerationUnitOptions()}
            value={baseUOM}
            setValue={(value) => onChange({ baseUOM: value })}
          />
          <View style={styles.box}>
            <AppCheckbox aria-label={texts.displaySwitch} isChecked={showsDisplayUnit} onPress={toggleDisplayUnit} />
            <AppText type="bodySm" style={styles.label} onPress={toggleDisplayUnit} aria-hidden>
              {texts.displaySwitch}
            </AppText>
          </View>
        </>
      )}
      {showsDisplayUnit && (
        <AppRadioGroup
          trackingId="UOM"
          labelTop={hasPlanUnit ? texts.displayedUnit : texts.preferredUnit}
          options={createUOMOptions()}
          value={uom}
          setValue={(value) => onChange({ uom: value })}
        />
      )}
      <AppRadioGroup
        trackingId="SpeedTarget"
        labelTop={texts.workoutTargets}
        labelBottom={speedTarget === 'RPE' ? texts.rpeHint : texts.paceHint(uom)}
        options={targets}
        disabledOptions={targets.filter(({ value }) => !hasTarget(value))}
        disabledText={texts.disabledText}
        value={speedTarget}
        setValue={(value) => onChange({ speedTarget: value })}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: SPACING.s24, padding: SPACING.s16 },
  box: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s12 },
  label: { flex: 1 },
});
