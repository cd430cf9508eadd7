import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { RaceTerrain } from '@/api/enums';
import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { useAnswer } from '@/running/questions/useAnswer';
import { TrackingEventType } from '@/services/analytics';
import { useFeatureFlags } from '@/services/flags';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_ABILITY_ONBOARDING,
  ROUTE_PLAN_TESTIMONIAL_ONBOARDING,
  type ROUTE_TERRAIN_ONBOARDING,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';

import { useOnboardingDefaults } from '../../useOnboardingDefaults';
import { showsTestimonial } from '../optional/experiments';
import { whatTerrainGoalScreenTestIDs } from '../testIDs';
import { TerrainSelection } from './TerrainSelection';
import { useTerrainOptions } from './useTerrainOptions';

/** How hilly the training will be. A race or a friend's plan brings its own terrain, and skips this. */
export function TerrainOnboardingScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_TERRAIN_ONBOARDING>) {
  const flags = useFeatureFlags();
  const { isNewUser } = useOnboardingDefaults();
  const options = useTerrainOptions();
  const [terrain, setTerrain] = useAnswer<RaceTerrain>('terrain', RaceTerrain.Flat, (earlier) =>
    options.some(({ value, disabled }) => value === earlier && !disabled),
  );

  const next = () => {
    const step = showsTestimonial(flags, isNewUser) ? ROUTE_PLAN_TESTIMONIAL_ONBOARDING : ROUTE_ABILITY_ONBOARDING;
    navigateTo(navigation, step, { ...params, terrain });
  };

  return (
    <QuestionScreen
      testID={whatTerrainGoalScreenTestIDs.screen}
      button={{
        text: strings.whatDistanceGoal.continueBtn,
        onPress: next,
        trackingEvent: {
          name: 'What Terrain Goal Continue Pressed',
          type: TrackingEventType.EVENT,
          properties: { terrain },
        },
      }}
    >
      {(footerButtonsHeight) => (
        <TerrainSelection
          footerButtonsHeight={footerButtonsHeight}
          options={options}
          terrain={terrain}
          setTerrain={setTerrain}
        />
      )}
    </QuestionScreen>
  );
}
