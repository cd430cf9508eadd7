import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { getActivityTypeColor } from '@/running/activity/kinds';
import type { ManualActivityForm } from '@/running/activity/manualForm';
import { useUnsavedWork } from '@/services/unsavedWork';
import { strings } from '@/text';
import { AppKeyboardAvoidingView } from '@/ui/AppKeyboardAvoidingView';
import { AppText } from '@/ui/AppText';
import { DynamicHeaderScreen } from '@/ui/DynamicHeaderScreen';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { SPACING, useThemeColors } from '@/ui/theme';
import { useMeasuredHeight } from '@/ui/useMeasuredHeight';

import { ActivityTypeFixedHeader } from './ActivityTypeFixedHeader';
import { leaveFlow } from './flow';

interface FlowStepProps {
  flowProgress: 2 | 3;
  activity: ManualActivityForm;
  /** Leads on. */
  button: ReactNode;
  children: ReactNode;
}

/** What the second and third step share: the header in the activity's colour, and the button at the bottom. */
export function FlowStep({ flowProgress, activity, button, children }: FlowStepProps) {
  const navigation = useNavigation();
  const { background } = useThemeColors();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const [titleHeight, onLayoutTitle] = useMeasuredHeight();
  useUnsavedWork(true);

  const { activityType, runType, custom, workoutId } = activity;
  const { activityTypeScreen, activityDetailsScreen } = strings.createManualActivity;
  const title = activityDetailsScreen.title(
    custom ? activityTypeScreen.custom : strings.activityTitle(activityType, runType),
  );

  return (
    <>
      <AppKeyboardAvoidingView scrollView>
        <DynamicHeaderScreen
          compactHeader={
            <ActivityTypeFixedHeader
              flowProgress={flowProgress}
              onClose={() => leaveFlow(navigation, workoutId)}
              onBack={() => navigation.goBack()}
              activityType={activityType}
              runType={runType}
            />
          }
          expandedHeader={<ActivityTypeHeader title={title} />}
          animatedFixedHeader={
            <AppText type="titleMd" textAlign="center" aria-hidden onLayout={onLayoutTitle}>
              {title}
            </AppText>
          }
          headerContentHeight={titleHeight}
          headerColor={getActivityTypeColor({ activityType, runType })}
          fadeToColor={background}
          scrollContentStyle={{ paddingBottom: footerButtonsHeight }}
        >
          <View style={styles.content}>{children}</View>
        </DynamicHeaderScreen>
      </AppKeyboardAvoidingView>
      <FooterButtons shadow row1={button} onLayout={onLayoutFooterButtons} />
    </>
  );
}

function ActivityTypeHeader({ title }: { title: string }) {
  return (
    <AppText type="titleLg" role="heading" textAlign="center" style={styles.title}>
      {title}
    </AppText>
  );
}

const styles = StyleSheet.create({
  title: { marginVertical: SPACING.s24, paddingTop: SPACING.s24, paddingHorizontal: SPACING.s16 },
  content: { paddingHorizontal: SPACING.s16 },
});
