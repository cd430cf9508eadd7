import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { clock } from '@/platform/clock';
import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { logger } from '@/services/logger';
import type { ROUTE_USER_EDIT_PB, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { formatAppDateString, LocalisedDateStyle } from '@/text/dates';
import { getTimeStringFromSeconds } from '@/text/time';
import { AppButton } from '@/ui/AppButton';
import { AppDatePicker } from '@/ui/AppDatePicker';
import { AppScreen } from '@/ui/AppScreen';
import { Cell } from '@/ui/Cell';
import { FooterButtons } from '@/ui/FooterButtons';
import { Icon } from '@/ui/Icon';
import { ListSelectCard } from '@/ui/ListSelectCard';
import { DurationSheet, PickerSheet } from '@/ui/PickerSheet';
import { SPACING, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

import { userEditPbScreenTestIDs as testIDs } from './testIDs';
import { useAddPb } from './useAddPb';

const texts = strings.createManualActivity.activityDetailsScreen;

/** Enters a best that no recorded activity shows. */
export function UserEditPbScreen({
  navigation,
  route: {
    params: { pb, type, title },
  },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_USER_EDIT_PB>) {
  const { shuttleGrey } = useThemeColors();
  const dateSheet = useRef<BottomSheetModal>(null);
  const timeSheet = useRef<BottomSheetModal>(null);
  const [date, setDate] = useState(() => new Date(clock.now()));
  const [seconds, setSeconds] = useState(Math.floor((pb?.time ?? 0) / 1000));
  const addPb = useAddPb();
  const [state, setState] = useState<'editing' | 'saving' | 'failed'>('editing');

  const save = () => {
    setState('saving');
    addPb({ pbKey: type, time: seconds * 1000, createdOn: date.getTime() }).then(
      () => navigation.isFocused() && navigation.goBack(),
      (failure: unknown) => {
        logger.info('The personal best was not saved', failure);
        setState('failed');
        if (!navigation.isFocused()) Toast.show({ type: 'error', text1: strings.common.error });
      },
    );
  };

  return (
    <AppScreen>
      <ScrollView contentContainerStyle={styles.content}>
        <Cell>
          <ListSelectCard
            title={texts.date}
            value={formatAppDateString(date, LocalisedDateStyle.DAY_MONTH_YEAR)}
            titleIcon={<Icon name="calendar" size={SPACING.s16} color={shuttleGrey.text} />}
            onPress={() => dateSheet.current?.present()}
            testID={testIDs.date}
          />
        </Cell>
        <Cell>
          <ListSelectCard
            title={texts.time}
            value={getTimeStringFromSeconds(seconds)}
            titleIcon={<Icon name="stopwatch" size={SPACING.s16} color={shuttleGrey.text} />}
            onPress={() => timeSheet.current?.present()}
            testID={testIDs.time}
          />
        </Cell>
        <ErrorMessage error={state === 'failed'} />
      </ScrollView>
      <FooterButtons
        shadow
        row1={
          <AppButton
            loading={state === 'saving'}
            disabled={seconds === 0}
            onPress={save}
            trackingEvent={{ name: 'Save PB pressed' }}
            testID={testIDs.saveButton}
          >
            {strings.userEditPbScreen.saveBtn}
          </AppButton>
        }
      />
      <PickerSheet
        sheetRef={dateSheet}
        title={texts.date}
        onDone={(day) => day !== undefined && setDate(new Date(day))}
      >
        {(report) => <AppDatePicker date={date} updateDate={(day) => report(day.getTime())} />}
      </PickerSheet>
      <DurationSheet
        sheetRef={timeSheet}
        title={title}
        seconds={seconds}
        onDone={(chosen) => chosen !== undefined && setSeconds(chosen)}
      />
    </AppScreen>
  );
}

const styles = StyleSheet.create({ content: { gap: SPACING.s12, padding: SPACING.s16 } });
