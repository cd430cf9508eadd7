import { useEffect } from 'react';
import { FlatList, View } from 'react-native';

import { RecordType } from '@/api/enums';
import { isKnownRecordType, RecordTypeIcon } from '@/running/activity/recordTypeIcons';
import { dayOf } from '@/services/calendarDay';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { AppButton } from '@/ui/AppButton';
import { AppEmptyState } from '@/ui/AppEmptyState';
import { AppIconButton } from '@/ui/AppIconButton';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { Icon } from '@/ui/Icon';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

import type { UnsyncedWorkout } from './unsyncedWorkouts';
import { useUnsyncedWorkouts } from './useUnsyncedWorkouts';

const texts = strings.unsyncedWorkoutsScreen;

/** The workouts that only this phone has: to be sent again, or given up. */
export function UnsyncedWorkoutsScreen() {
  const { unsyncedWorkouts, isSyncing, uploadUnsyncedWorkouts, deleteUnsyncedWorkout, deleteAllUnsyncedWorkouts } =
    useUnsyncedWorkouts();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();

  const sync = () =>
    uploadUnsyncedWorkouts({ retriesTooLarge: true }).catch(() =>
      Toast.show({ type: 'error', text1: texts.syncErrorToastTitle }),
    );

  if (!unsyncedWorkouts.length) {
    return (
      <AppScreen>
        <AppEmptyState icon="cloud" title={texts.noUnsyncedWorkouts} />
      </AppScreen>
    );
  }
  return (
    <AppScreen>
      <FlatList
        data={unsyncedWorkouts}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <WorkoutRow {...item} onDelete={() => deleteUnsyncedWorkout(item.id)} />}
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
          <AppButton type="secondary" disabled={isSyncing} onPress={deleteAllUnsyncedWorkouts}>
            {texts.deleteWorkoutsButtonLabel}
          </AppButton>
        }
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
