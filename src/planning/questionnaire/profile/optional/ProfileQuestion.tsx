/*
 * Frames a profile question: Continue sends the answer and goes on once that has succeeded, and an
 * optional question can be skipped without sending. The caller supplies the field, the save and
 * the way on, and this component keeps only whether a save is running.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';

import { QuestionScreen } from '@/running/questions/QuestionScreen';
import { onboardingButtonTestIDs } from '@/running/questions/testIDs';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { Toast } from '@/ui/Toast';

interface ProfileQuestionProps {
  texts: { continueBtn: string; skipBtn: string };
  isOptional?: boolean;
  /** Sends the answer; missing while there is none to send. */
  save?: () => Promise<unknown>;
  /**
   * Called after a successful save, or directly by the skip button.
   */
  onDone: () => void;
  children: (footerButtonsHeight: number) => ReactNode;
}

/** A question whose answer goes to the profile at once, and not into the plan. */
export function ProfileQuestion({ texts, isOptional, save, onDone, children }: ProfileQuestionProps) {
  const navigation = useNavigation();
  const [isSaving, setIsSaving] = useState(false);

  const saveAndGoOn = async () => {
    if (!save) return;
    setIsSaving(true);
    // The failure handler is the second argument of then, so it covers the save alone and not an
    // error thrown by onDone. A runner who has left during the save is not moved on.
    await save().then(
      () => navigation.isFocused() && onDone(),
      (error: unknown) => {
        logger.info('The profile was not updated', error);
        Toast.show({ type: 'error', text1: strings.common.error });
      },
    );
    // Reached after a failure too, so the runner can press again.
    setIsSaving(false);
  };

  // Disabled during a save, so that a skip and a finished save cannot both go on.
  const skipButton = isOptional && (
    <AppButton type="text" testID={onboardingButtonTestIDs.button.skip} disabled={isSaving} onPress={onDone}>
      {texts.skipBtn}
    </AppButton>
  );

  return (
    <QuestionScreen
      button={{ text: texts.continueBtn, disabled: !save, loading: isSaving, onPress: saveAndGoOn }}
      footer={{ row2: skipButton }}
    >
      {children}
    </QuestionScreen>
  );
}
