import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { usePlan } from '@/running/plan/data/usePlan';
import { strings } from '@/text';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';
import { AppScreen } from '@/ui/AppScreen';
import { Icon } from '@/ui/Icon';
import { LoadFailed } from '@/ui/LoadedContent';
import { SPACING, useThemeColors } from '@/ui/theme';

import { WelcomeBack } from './WelcomeBack';

interface WelcomeBackScreenProps {
  continuePlanLoading: boolean;
  onContinuePlan: () => void;
  onStartNewPlan: () => void;
  /** On success it leads to another part of the app. */
  onRestartPlan: () => Promise<void>;
  customHeader?: ReactNode;
}

/** Stands in the plan's place after a break of a month. */
export function WelcomeBackScreen({
  continuePlanLoading,
  onContinuePlan,
  onStartNewPlan,
  onRestartPlan,
  customHeader,
}: WelcomeBackScreenProps) {
  const { data, error, refetch } = usePlan();
  const colors = useThemeColors();
  const [isWarningOpen, setIsWarningOpen] = useState(false);
  const [isRestarting, setIsRestarting] = useState(false);
  const { title, message, confirm, cancel } = strings.welcomeBackScreen.resetPlanWarning;

  const restart = async () => {
    setIsRestarting(true);
    await onRestartPlan();
    setIsRestarting(false);
  };

  return (
    <AppScreen>
      {customHeader}
      {error ? (
        <LoadFailed onPressRefresh={refetch} />
      ) : (
        <ScrollView contentContainerStyle={styles.content}>
          <Icon name="run" size={SPACING.s32} color={colors.burntSienna} />
          <WelcomeBack
            name={data?.userProfile?.name}
            onStartNewPlan={onStartNewPlan}
            onRestartPlan={data?.getActiveOrderV2 ? () => setIsWarningOpen(true) : undefined}
            onContinuePlan={onContinuePlan}
            userInteractionDisabled={continuePlanLoading}
          />
        </ScrollView>
      )}
      <AppAlertModalV2
        isOpen={isWarningOpen}
        onClose={() => setIsWarningOpen(false)}
        type={AppAlertType.WARNING}
        showIcon
        title={title}
        message={message}
        confirmBtn={{ text: confirm, onPress: restart, loading: isRestarting }}
        secondaryBtn={{ text: cancel, disabled: isRestarting }}
      />
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACING.s16,
    padding: SPACING.s16,
  },
});
