/*
 * Draws the terrain question around a radio group whose state lives with the caller: `terrain`
 * says which option is chosen, and a new choice goes back up through `setTerrain`. The options
 * come in ready made, with their icons and disabled captions. One `error` feeds both the
 * question's body and the message above the options.
 */
import type { RaceTerrain } from '@/api/enums';
import { CustomIconRadioGroup, type IconRadioOption } from '@/running/questions/CustomIconRadioGroup';
import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { OnboardingTitle } from '@/running/questions/OnboardingTitle';
import { QuestionBody } from '@/running/questions/QuestionBody';
import { strings } from '@/text';

interface TerrainSelectionProps {
  footerButtonsHeight: number;
  options: IconRadioOption<RaceTerrain>[];
  terrain: RaceTerrain;
  setTerrain: (terrain: RaceTerrain) => void;
  error?: unknown;
}

export function TerrainSelection({ footerButtonsHeight, options, terrain, setTerrain, error }: TerrainSelectionProps) {
  const { title, subtitle } = strings.whatTerrainGoal;
  return (
    <QuestionBody footerButtonsHeight={footerButtonsHeight} error={error}>
      <OnboardingTitle title={title} subtitle={subtitle} />
      <ErrorMessage error={error} />
      <CustomIconRadioGroup trackingId="DistanceGoal" options={options} value={terrain} setValue={setTerrain} />
    </QuestionBody>
  );
}
