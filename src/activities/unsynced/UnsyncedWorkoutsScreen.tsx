import { useEffect, useState } from 'react';
import { FlatList, View } from 'react-native';

import { RecordType } from '@/api/enums';
import { isKnownRecordType, RecordTypeIcon } from '@/running/activity/recordTypeIcons';
import { useRunToSave } from '@/running/saving/runToSave';
import type { UnsyncedWorkout } from '@/running/saving/unsyncedWorkouts';
import { dayOf } from '@/services/calendarDay';
import { logger } from '@/services/logger';
import { isRecorderBusy } from '@/services/recordingStatus';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';
import { AppButton } from '@/ui/AppButton';
import { AppEmptyState } from '@/ui/AppEmptyState';
import { AppIconButton } from '@/ui/AppIconButton';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { Icon } from '@/ui/Icon';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

import { useUnsyncedWorkouts } from './useUnsyncedWorkouts';

const texts = strings.unsyncedWorkoutsScreen;
const { deleteModal } = texts;

/** The workouts that only this phone has: to be sent again, or given up. */
export function UnsyncedWorkoutsScreen() {
  const { unsyncedWorkouts, isSyncing, uploadUnsyncedWorkouts, deleteUnsyncedWorkout } = useUnsyncedWorkouts();
  const runToSave = useRunToSave();
  const workouts = unsyncedWorkouts.filter(({ id }) => id !== runToSave);
  const [question, setQuestion] = useState({ isOpen: false, ids: [] as string[] });
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();

  const askToDelete = (ids: string[]) => setQuestion({ isOpen: true, ids });
  const stopAsking = () => setQuestion({ ...question, isOpen: false });

  function sync() {
    if (isRecorderBusy()) return Toast.show({ type: 'error', text1: texts.syncsLater });
    uploadUnsyncedWorkouts({ retriesTooLarge: true }).catch(() =>
      Toast.show({ type: 'error', text1: texts.syncErrorToastTitle }),
    );
  }

  if (!workouts.length) {
    return (
      <AppScreen>
        <AppEmptyState icon="cloud" title={texts.noUnsyncedWorkouts} />
      </AppScreen>
    );
  }
  return (
    <AppScreen>
      <FlatList
        data={workouts}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <WorkoutRow {...item} onDelete={() => askToDelete([item.id])} />}
        contentContainerStyle={{ gap: SPACING.s8, padding: SPACING.s16, paddingBottom: footerButtonsHeight }}
      />
      <FooterButtons
        shadow={!isSyncing}
        onLayout={onLayoutFooterButtons}
        row1={
          <AppButton disabled={isSyncing} onPress={sync}>
            {texts.syncWorkoutsButtonLabel}
          </AppButton>
        }
        row2={
          <AppButton type="secondary" disabled={isSyncing} onPress={() => askToDelete(workouts.map(({ id }) => id))}>
            {texts.deleteWorkoutsButtonLabel}
          </AppButton>
        }
      />
      <AppAlertModalV2
        isOpen={question.isOpen}
        onClose={stopAsking}
        type={AppAlertType.ERROR}
        title={deleteModal.title(question.ids.length)}
        message={deleteModal.message}
        confirmBtn={{
          text: deleteModal.delete,
          type: 'errorOutline',
          next: () => question.ids.forEach(deleteUnsyncedWorkout),
        }}
        secondaryBtn={{ text: deleteModal.cancel }}
      />
    </AppScreen>
  );
}

function WorkoutRow({ name, recordType, start, onDelete }: UnsyncedWorkout & { onDelete(): void }) {
  const styles = useStyles();
  const { codBlack, shuttleGrey } = useThemeColors();
  const isKnown = isKnownRecordType(recordType);
  useEffect(() => {
    if (!isKnown) logger.error(`Unrecognized record type: ${recordType}`);
  }, [isKnown, recordType]);

  return (
    <View style={styles.row}>
      <View style={styles.icon}>
        {recordType === RecordType.Manual ? (
          <Icon name="edit" color={codBlack} />
        ) : (
          isKnown && <RecordTypeIcon type={recordType} size={SPACING.s24} fill={codBlack} />
        )}
      </View>
      <View style={styles.texts}>
        <AppText type="labelLg" color={shuttleGrey.text}>
          {start ? dayOf(new Date(start)) : ''}
        </AppText>
        <AppText type="bodyMd">{name}</AppText>
      </View>
      <AppIconButton
        type="primaryLight"
        icon={<Icon name="delete" />}
        iconSize={SPACING.s20}
        accessibilityLabel={spoken.deleteNamed(name ?? '')}
        onPress={onDelete}
      />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s8,
    padding: SPACING.s12,
    borderRadius: SPACING.s12,
    borderWidth: 1.5,
    borderColor: colors.porcelain.border,
    backgroundColor: colors.white,
  },
  icon: { width: SPACING.s32 },
  texts: { flex: 1 },
}));
