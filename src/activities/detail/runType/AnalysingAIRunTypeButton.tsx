import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { type Maybe, RunType, type RunTypeClassification, useAppClient, useUpdateActivityRunTypeMutation } from '@/api';
import { explainFailure } from '@/running/activity/explainFailure';
import { runTypeClassificationToRunType } from '@/running/activity/kinds';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { Toast } from '@/ui/Toast';

import { AddRunTypeButton, AnalysingRunType, RunTypeSelectionButton, SuggestedRunTypeButton } from './chips';
import { RunTypePickerSheet } from './RunTypePickerSheet';
import { RunTypeSuggestionSheet } from './RunTypeSuggestionSheet';

interface AnalysingAIRunTypeButtonProps {
  activityId: string;
  /** The server's guess. */
  classification: RunTypeClassification;
  /** What the runner has said it was. */
  activityRunType?: Maybe<RunType>;
  analysing: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Tells what kind of run an unplanned one was, and lets the runner confirm or change that. */
export function AnalysingAIRunTypeButton({
  activityId,
  classification,
  activityRunType,
  analysing,
  style,
}: AnalysingAIRunTypeButtonProps) {
  const picker = useRef<BottomSheetModal>(null);
  const suggestion = useRef<BottomSheetModal>(null);
  const { current, isSaving, send } = useSavedRunType(activityId, activityRunType);
  const [pending, setPending] = useState(current ?? RunType.FreeRun);
  const predicted = runTypeClassificationToRunType(classification);

  const openings = useRef(0);
  const openPicker = () => {
    openings.current++;
    picker.current?.present();
  };
  const changeFrom = (runType: RunType) => {
    setPending(runType);
    openPicker();
  };
  const save = async (runType: RunType) => {
    const opening = openings.current;
    if (runType !== current && (await send(runType))) suggestion.current?.close();
    // By the time of the answer the runner may have closed it, and opened it again.
    if (openings.current === opening) picker.current?.dismiss();
  };

  return (
    <View style={style}>
      {analysing ? (
        <AnalysingRunType />
      ) : current ? (
        <RunTypeSelectionButton currentRunType={current} onPress={() => changeFrom(current)} />
      ) : predicted ? (
        <SuggestedRunTypeButton predictedRunType={predicted} onPress={() => suggestion.current?.present()} />
      ) : (
        <AddRunTypeButton onPress={openPicker} />
      )}
      <RunTypePickerSheet
        sheet={picker}
        runType={pending}
        updateRunType={setPending}
        isSaving={isSaving}
        onSave={() => save(pending)}
      />
      <RunTypeSuggestionSheet
        sheet={suggestion}
        current={current ?? RunType.FreeRun}
        predicted={predicted ?? RunType.FreeRun}
        onConfirm={() => save(predicted ?? RunType.FreeRun)}
        onChange={openPicker}
      />
    </View>
  );
}

/** Other screens show a new run type at once. The chip waits until the server has taken it. */
function useSavedRunType(activityId: string, cached: Maybe<RunType> | undefined) {
  const client = useAppClient();
  const [update] = useUpdateActivityRunTypeMutation();
  const [during, setDuring] = useState<{ before: typeof cached }>();

  const send = async (runType: RunType) => {
    setDuring({ before: cached });
    const isSaved = await update({
      variables: { input: { activityId, runType } },
      optimisticResponse: { updateActivityRunType: { __typename: 'Activity', id: activityId, runType } },
      refetchQueries: ['GetAllActivitiesByDate', 'GetWeekDetail', 'GetAllActivities'],
    }).then(() => true, reportFailure);
    setDuring(undefined);
    return isSaved;
  };

  async function reportFailure(error: unknown) {
    logger.error('Error updating run type', error);
    const text1 = await explainFailure(client, activityId, error, strings.activitySummary.errorUpdatingRunType);
    Toast.show({ type: 'error', text1, visibilityTime: 1500 });
    return false;
  }

  return { current: during ? during.before : cached, isSaving: !!during, send };
}
