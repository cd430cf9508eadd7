import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';

import { PlanEditUpdateScreen, usePlanUpdate } from '@/running/order';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { TrackingEventType } from '@/services/analytics';
import type { ROUTE_TERRAIN_PLAN_EDIT, RouteParams } from '@/services/routes';
import { strings } from '@/text';

import { TerrainSelection } from '../../questionnaire/profile/terrain/TerrainSelection';
import { useTerrainOptions } from '../../questionnaire/profile/terrain/useTerrainOptions';

export function TerrainPlanEditScreen({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_TERRAIN_PLAN_EDIT>) {
  const planUpdate = usePlanUpdate();
  const options = useTerrainOptions(params.allowedTerrains);
  const [terrain, setTerrain] = useState(params.terrain);

  const save = () => (terrain === params.terrain ? planUpdate.leave() : planUpdate.update({ terrain }));

  return (
    <PlanEditUpdateScreen planUpdate={planUpdate}>
      <QuestionScreen
        button={{
          text: strings.whatTerrainGoal.updateBtn,
          loading: planUpdate.loading,
          onPress: save,
          trackingEvent: {
            name: 'What Terrain Goal Update Pressed',
            type: TrackingEventType.EVENT,
            properties: { terrain: params.terrain },
          },
        }}
      >
        {(footerButtonsHeight) => (
          <TerrainSelection
            footerButtonsHeight={footerButtonsHeight}
            options={options}
            terrain={terrain}
            setTerrain={setTerrain}
            error={planUpdate.error}
          />
        )}
      </QuestionScreen>
    </PlanEditUpdateScreen>
  );
}
