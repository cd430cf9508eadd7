import { strings } from '@/text';
import { AppText } from '@/ui/AppText';

/** Stands under an answer whose change builds the plan anew. */
export function PlanUpdateWarningLabel() {
  return <AppText type="bodySm">{strings.common.planUpdateWarning}</AppText>;
}
