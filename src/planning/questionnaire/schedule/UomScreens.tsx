import { useNavigation } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';

import { useAppClient } from '@/api';
import type { UnitOfMeasurementV2 } from '@/api/enums';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { saveUnits } from '@/running/questions/saveSettings';
import { createUOMOptions, whatUomScreenTestIDs } from '@/running/questions/uomOptions';
import { useAnswer } from '@/running/questions/useAnswer';
import { TrackingEventType } from '@/services/analytics';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_NOTIFICATIONS_ONBOARDING_V1,
  ROUTE_PLAN_READY_ONBOARDING,
  type ROUTE_UOM_ONBOARDING,
  type ROUTE_WHAT_UOM,
  ROUTE_YOUR_PLAN_IS_READY_V2,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { getDefaultUom } from '@/text/units';

import { asksForNotifications } from '../profile/notifications/asksForNotifications';
import { useOnboardingDefaults } from '../useOnboardingDefaults';
import { createBaseUOMOptions, WhatBaseUomSelection, WhatUomSelection } from './UomSelections';

/** The unit, for a plan of the catalogue. */
export function WhatUomScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_WHAT_UOM>) {
  const flags = useFeatureFlags();
  const next = (uom: UnitOfMeasurementV2) => {
    const step = asksForNotifications(flags) ? ROUTE_NOTIFICATIONS_ONBOARDING_V1 : ROUTE_YOUR_PLAN_IS_READY_V2;
    navigateTo(navigation, step, { ...params, uom });
  };
  return <UomQuestion testID={whatUomScreenTestIDs.screen} onSaved={next} />;
}

/** The unit, for a plan built to a distance. */
export function UOMOnboardingScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_UOM_ONBOARDING>) {
  const { evaluate } = useFeatureFlags();
  const { defaultUOM } = useOnboardingDefaults();
  return (
    <UomQuestion
      savedUom={defaultUOM}
      asksForBaseUom={evaluate({ flag: FeatureFlag.BASE_UOM })}
      onSaved={(uom) => navigateTo(navigation, ROUTE_PLAN_READY_ONBOARDING, { ...params, uom })}
    />
  );
}

interface UomQuestionProps {
  /** Chosen at first, in place of the phone's. */
  savedUom?: UnitOfMeasurementV2;
  asksForBaseUom?: boolean;
  onSaved: (uom: UnitOfMeasurementV2) => void;
  testID?: string;
}

/** The unit belongs to the profile, so it is saved before the questionnaire goes on. */
function UomQuestion({ savedUom, asksForBaseUom, onSaved, testID }: UomQuestionProps) {
  const navigation = useNavigation();
  const client = useAppClient();
  const [uom, setUom] = useAnswer('uom', savedUom ?? getDefaultUom());
  const [{ loading, error }, setProgress] = useState<{ loading: boolean; error?: unknown }>({ loading: false });

  const save = async () => {
    setProgress({ loading: true });
    const error = await saveUnits(client, { unitOfMeasurementV2: uom }).then(
      () => undefined,
      (failure: unknown) => {
        logger.info('The unit was not saved', failure);
        return failure;
      },
    );
    setProgress({ loading: false, error });
    if (!error && navigation.isFocused()) onSaved(uom);
  };

  const choice = { measurementSystem: uom, setMeasurementSystem: setUom, error };
  return (
    <QuestionScreen
      testID={testID}
      button={{
        text: strings.whatMeasurementSystem.continueBtn,
        loading,
        onPress: save,
        trackingEvent: { name: 'Whats Your UOM Update Pressed', type: TrackingEventType.LOG, properties: { uom } },
      }}
    >
      {(footerButtonsHeight) =>
        asksForBaseUom ? (
          <WhatBaseUomSelection
            {...choice}
            footerButtonsHeight={footerButtonsHeight}
            uomV2Options={createBaseUOMOptions()}
          />
        ) : (
          <WhatUomSelection {...choice} footerButtonsHeight={footerButtonsHeight} uomV2Options={createUOMOptions()} />
        )
      }
    </QuestionScreen>
  );
}
