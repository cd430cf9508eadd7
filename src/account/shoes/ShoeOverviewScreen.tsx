import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type Shoe, type UnitOfMeasurementV2, useGetRecordActivityUserInfoQuery } from '@/api';
import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { RecordResultMetric } from '@/running/saving/RecordResultMetric';
import { DistanceProgressBar } from '@/running/shoes/DistanceProgressBar';
import { getShoeInfoLabel } from '@/running/shoes/shoe';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_ACCOUNT_EDIT_SHOE,
  ROUTE_ACCOUNT_MY_SHOES,
  type ROUTE_ACCOUNT_SHOE_OVERVIEW,
  type RouteParams,
} from '@/services/routes';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { convertMetersRounded, convertMsToDigitDisplay, RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { ActionMenu } from '@/ui/ActionMenu';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppButton } from '@/ui/AppButton';
import { AppIconButton } from '@/ui/AppIconButton';
import { useCloseFor } from '@/ui/AppModal/useCloseFor';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { Icon } from '@/ui/Icon';
import { CIRCLE_BORDER_RADIUS, makeStyles, SPACING, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

import { ShoePicture } from './ShoePicture';
import { shoeOverviewScreenTestIDs as testIDs } from './testIDs';
import { useShoeChange } from './useShoeChange';

const texts = strings.shoeOverview;

/** One shoe: how far it has run, and what becomes of it. */
export function ShoeOverviewScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_ACCOUNT_SHOE_OVERVIEW>) {
  const { shoe } = params;
  const { red } = useThemeColors();
  const styles = useStyles();
  const { top, bottom } = useSafeAreaInsets();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const unit = useGetRecordActivityUserInfoQuery().data?.userProfile?.unitOfMeasurementV2 ?? 'KILOMETERS';
  const [open, setOpen] = useState<'menu' | 'retire' | 'delete'>();
  const close = () => setOpen(undefined);
  const closeFor = useCloseFor(close);
  const { change, loading, error, reset } = useShoeChange(shoe, () =>
    closeFor(() => navigateTo(navigation, ROUTE_ACCOUNT_MY_SHOES)),
  );
  const openMenu = () => {
    // The dialogs behind it know nothing of an earlier failure.
    reset();
    setOpen('menu');
  };
  // Said in the dialog itself, where the runner looks.
  const failure = error && <ErrorMessage error={error} />;

  async function makeDefault() {
    const isChanged = await change(shoe.retired ? { retired: false, active: !!shoe.active } : { active: true });
    if (!isChanged) Toast.show({ type: 'error', text1: strings.common.error });
  }

  const edit = () => {
    close();
    navigateTo(navigation, ROUTE_ACCOUNT_EDIT_SHOE, { shoe });
  };
  const hasFooter = !shoe.active || !!shoe.retired;

  return (
    <AppScreen testID={testIDs.screen}>
      <ScrollView
        contentContainerStyle={[
          styles.content,
          { paddingTop: top + SPACING.s64, paddingBottom: (hasFooter ? footerButtonsHeight : bottom) + SPACING.s16 },
        ]}
      >
        <ShoePicture />
        <ShoeFigures shoe={shoe} unit={unit} />
      </ScrollView>
      <View style={[styles.bar, { top: top + SPACING.s8 }]}>
        <AppIconButton
          type="primary"
          size="small"
          icon={<Icon name="back" />}
          accessibilityLabel={spoken.back}
          onPress={() => navigation.goBack()}
        />
        <AppIconButton
          type="primary"
          size="small"
          icon={<Icon name="moreHorizontal" />}
          accessibilityLabel={spoken.menu}
          onPress={openMenu}
          testID={testIDs.menuButton}
        />
      </View>
      {hasFooter && (
        <FooterButtons
          shadow
          onLayout={onLayoutFooterButtons}
          row1={
            <AppButton
              testID={testIDs.setActiveButton}
              loading={loading}
              onPress={makeDefault}
              trackingEvent={{ name: 'Make Default Shoe Button Pressed' }}
            >
              {shoe.retired ? texts.unRetire : texts.default}
            </AppButton>
          }
        />
      )}
      <ActionMenu
        isOpen={open === 'menu'}
        onClose={close}
        label={spoken.menu}
        actions={[
          {
            title: texts.editModal.edit,
            icon: 'edit',
            onPress: edit,
            trackingEvent: { name: 'Edit Shoe Button Pressed' },
            testID: testIDs.edit,
          },
          ...(shoe.retired
            ? []
            : [
                {
                  title: texts.editModal.retire,
                  icon: 'rest' as const,
                  onPress: () => setOpen('retire'),
                  trackingEvent: { name: 'Retire Shoe Button Pressed' },
                  testID: testIDs.retire,
                },
              ]),
          {
            title: texts.editModal.delete,
            icon: 'delete',
            color: red,
            onPress: () => setOpen('delete'),
            trackingEvent: { name: 'Delete Shoe Button Pressed' },
            testID: testIDs.delete,
          },
        ]}
      />
      <AppAlertModalV2
        isOpen={open === 'retire'}
        onClose={close}
        testID={testIDs.retireAlert}
        title={texts.retireModal.title}
        message={texts.retireModal.retireMessage}
        confirmBtn={{
          text: texts.retireModal.retire,
          type: 'errorOutline',
          loading,
          onPress: () => change({ retired: true, active: false }),
          trackingEvent: { name: 'Retire Shoe Confirm Pressed' },
        }}
        secondaryBtn={{
          text: texts.retireModal.cancel,
          disabled: loading,
          trackingEvent: { name: 'Retire Shoe Cancel Pressed' },
        }}
      >
        {failure}
      </AppAlertModalV2>
      <AppAlertModalV2
        isOpen={open === 'delete'}
        onClose={close}
        testID={testIDs.deleteAlert}
        title={texts.deleteModal.title}
        message={texts.deleteModal.deleteMessage}
        confirmBtn={{
          text: texts.deleteModal.delete,
          type: 'errorOutline',
          loading,
          onPress: () => change({ visible: false, active: false }),
          trackingEvent: { name: 'Delete Shoe Confirm Pressed' },
        }}
        secondaryBtn={{
          text: texts.deleteModal.cancel,
          disabled: loading,
          trackingEvent: { name: 'Delete Shoe Cancel Pressed' },
        }}
      >
        {failure}
      </AppAlertModalV2>
    </AppScreen>
  );
}

function ShoeFigures({ shoe, unit }: { shoe: Shoe; unit: UnitOfMeasurementV2 }) {
  const { burntSienna, newGrey, codBlack, white } = useThemeColors();
  const styles = useStyles();
  const distance = shoe.distance ?? 0;
  const target = shoe.targetDistance ?? 0;
  const whole = (meters: number) => convertMetersRounded(meters, unit, 0);
  const metrics = [
    [texts.runs, String(shoe.runs ?? 0)],
    [texts.time, convertMsToDigitDisplay(shoe.time)],
    [texts.wear, target ? `${Math.round((distance / target) * 100)}%` : '-'],
  ] as const;

  return (
    <>
      <View style={styles.progress}>
        <DistanceProgressBar
          distance={distance}
          targetDistance={target}
          activeGradient={{ colors: [burntSienna, burntSienna], locations: [0, 1] }}
          inactiveColor={newGrey}
        />
      </View>
      <AppText type="titleLg" textTransform="uppercase">
        <AppText type="titleLg" color={burntSienna}>
          {whole(distance)}
        </AppText>
        {`${target ? `/${whole(target)}` : ''} ${RECORD_UNIT_MAP_SHORT[unit]}`}
      </AppText>
      <AppText type="titleMd" role="heading" textAlign="center" numberOfLines={2}>
        {shoe.name}
      </AppText>
      <AppText type="bodyMd" color={newGrey} textAlign="center">
        {getShoeInfoLabel(shoe)}
      </AppText>
      {shoe.active && (
        <View style={styles.pill}>
          <AppText type="labelBoldSm" color={white}>
            {strings.myShoes.shoeCard.active}
          </AppText>
        </View>
      )}
      <View style={styles.metrics}>
        {metrics.map(([label, text]) => (
          <RecordResultMetric key={label} label={label} text={text} textColor={codBlack} style={styles.metric} />
        ))}
      </View>
    </>
  );
}

const useStyles = makeStyles((colors) => ({
  content: { alignItems: 'center', gap: SPACING.s12, paddingHorizontal: SPACING.s16 },
  bar: {
    position: 'absolute',
    left: SPACING.s16,
    right: SPACING.s16,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  progress: { alignSelf: 'stretch', marginVertical: SPACING.s16 },
  pill: {
    paddingVertical: SPACING.s2,
    paddingHorizontal: SPACING.s8,
    borderRadius: CIRCLE_BORDER_RADIUS,
    backgroundColor: colors.burntSienna,
  },
  metrics: { flexDirection: 'row', justifyContent: 'space-between', alignSelf: 'stretch', marginTop: SPACING.s16 },
  // Years of running take more room than a number of runs.
  metric: { minWidth: '25%' },
}));
