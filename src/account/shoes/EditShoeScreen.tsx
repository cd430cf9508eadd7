import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { type RefObject, useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, type TextInputInstance, View } from 'react-native';

import {
  GetShoesDocument,
  type Shoe,
  type UnitOfMeasurementV2,
  useCreateShoeMutation,
  useGetRecordActivityUserInfoQuery,
  useUpdateShoeMutation,
} from '@/api';
import { useAppClient } from '@/api/client/useAppClient';
import { type Attempt, createOnce } from '@/running/saving/createOnce';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import { type ROUTE_ACCOUNT_EDIT_SHOE, ROUTE_ACCOUNT_MY_SHOES, type RouteParams } from '@/services/routes';
import { shallowEqual } from '@/services/shallowEqual';
import { strings } from '@/text';
import { RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { AppButton } from '@/ui/AppButton';
import { AppHeader } from '@/ui/AppHeader';
import { AppScreen } from '@/ui/AppScreen';
import { AppSlider } from '@/ui/AppSlider';
import { AppText } from '@/ui/AppText';
import { AppTextInput, type AppTextInputProps } from '@/ui/AppTextInput';
import { Cell } from '@/ui/Cell';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { Icon } from '@/ui/Icon';
import { LoadedContent } from '@/ui/LoadedContent';
import { SPACING, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';
import { UnsavedChangesAlert, useLeaveQuestion } from '@/ui/UnsavedChanges';

import {
  changesOf,
  isValid,
  newShoeOf,
  problemOf,
  type ShoeForm,
  shoeFormOf,
  type ShoeTextField,
  targetScale,
  usualTarget,
} from './shoeForm';
import { editShoeScreenTestIDs as testIDs } from './testIDs';

const texts = strings.editShoe;

type Props = NativeStackScreenProps<RouteParams, typeof ROUTE_ACCOUNT_EDIT_SHOE>;

/** Adds a shoe, or edits one. */
export function EditShoeScreen({ navigation, route: { params } }: Props) {
  const { data, loading, refetch } = useGetRecordActivityUserInfoQuery({ notifyOnNetworkStatusChange: true });
  const shoe = params?.shoe;

  const leave = () => {
    if (params?.fromROD && navigation.canGoBack()) navigation.goBack();
    else navigateTo(navigation, ROUTE_ACCOUNT_MY_SHOES);
  };

  return (
    <AppScreen keyboardAware scrollView testID={testIDs.screen}>
      <AppHeader headerLeft="back" headerTitle={shoe ? texts.editTitle : texts.addTitle} headerShadow />
      <LoadedContent data={data?.userProfile} loading={loading} onPressRefresh={refetch}>
        {({ unitOfMeasurementV2 }) => <Form shoe={shoe} unit={unitOfMeasurementV2 ?? 'KILOMETERS'} onSaved={leave} />}
      </LoadedContent>
    </AppScreen>
  );
}

interface FormProps {
  shoe?: Shoe;
  unit: UnitOfMeasurementV2;
  onSaved: () => void;
}

function Form({ shoe, unit, onSaved }: FormProps) {
  const { shuttleGrey } = useThemeColors();
  const client = useAppClient();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const [initial] = useState(() => shoeFormOf(shoe, unit));
  const [form, setForm] = useState(initial);
  const { question, leave } = useLeaveQuestion(!shallowEqual(form, initial));
  const [attempt] = useState<Attempt<ShoeForm>>({});
  const [createShoe] = useCreateShoeMutation({ refetchQueries: ['GetShoes'] });
  const [updateShoe] = useUpdateShoeMutation();
  const [isSaving, setIsSaving] = useState(false);
  const change = (part: Partial<ShoeForm>) => setForm((current) => ({ ...current, ...part }));

  const model = useRef<TextInputInstance>(null);
  const color = useRef<TextInputInstance>(null);
  const name = useRef<TextInputInstance>(null);
  const distance = useRef<TextInputInstance>(null);

  const field = { form, initial, onChange: change };
  const create = async () => {
    await createOnce(attempt, form, {
      async list({ brand, model }) {
        const { data } = await client.query({ query: GetShoesDocument, fetchPolicy: 'no-cache' });
        return (data?.getUserShoes ?? []).filter((each) => each.brand === brand && (each.model ?? '') === model);
      },
      async create() {
        const { data } = await createShoe({ variables: { input: { isActive: true, ...newShoeOf(form, unit) } } });
        if (!data?.createShoe) throw new Error('The server refused');
        return data.createShoe;
      },
      async change(created) {
        // All of it: an earlier change may have lost its answer too.
        await updateShoe({ variables: { input: { id: created.id, ...newShoeOf(form, unit) } } });
        return created;
      },
    });
    // The record screen names the active shoe, but doesn't list them.
    client
      .query({ query: GetShoesDocument, fetchPolicy: 'network-only' })
      .catch((error: unknown) => logger.info('The new shoe shows later', error));
  };
  const save = () => {
    Keyboard.dismiss();
    if (!isValid(form, initial)) return;
    const changes = changesOf(form, initial, unit);
    if (shoe && !Object.keys(changes).length) return leave(onSaved);
    const request: Promise<unknown> = shoe
      ? updateShoe({ variables: { input: { id: shoe.id, ...changes } } })
      : create();
    setIsSaving(true);
    request
      .then(
        () => leave(onSaved),
        (error: unknown) => {
          logger.info('The shoe was not saved', error);
          // If only the answer was lost, the list shows it: nobody adds it again after a step back.
          void client.refetch(['GetShoes']);
          Toast.show({ type: 'error', text1: strings.common.error });
        },
      )
      .finally(() => setIsSaving(false));
  };

  return (
    <>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.form, { paddingBottom: footerButtonsHeight + SPACING.s16 }]}
      >
        <Field {...field} name="brand" title={texts.brand} next={model} />
        <Field {...field} name="model" title={texts.model} textInputRef={model} next={color} />
        <Field {...field} name="color" title={texts.color} textInputRef={color} next={name} />
        <Field {...field} name="name" title={texts.name} textInputRef={name} next={distance} />
        <Field
          {...field}
          name="distance"
          title={texts.additionalDistance}
          placeholder="0"
          textInputRef={distance}
          keyboardType="decimal-pad"
          textInputLabel={RECORD_UNIT_MAP_SHORT[unit]}
        />
        <DistanceGoal target={form.target ?? usualTarget(unit)} unit={unit} onChange={(target) => change({ target })} />
        <View style={styles.advice}>
          <Icon name="info" size={SPACING.s16} color={shuttleGrey.text} />
          <AppText type="bodyXs" color={shuttleGrey.text} style={styles.adviceText}>
            {texts.goalAdvisory(unit)}
          </AppText>
        </View>
      </ScrollView>
      <FooterButtons
        shadow
        onLayout={onLayoutFooterButtons}
        row1={
          <AppButton
            testID={testIDs.saveButton}
            disabled={!form.brand}
            loading={isSaving}
            onPress={save}
            trackingEvent={{ name: 'Save Shoe Pressed' }}
          >
            {texts.submit}
          </AppButton>
        }
      />
      <UnsavedChangesAlert {...question} />
    </>
  );
}

interface FieldProps extends Omit<AppTextInputProps, 'onChange'> {
  name: ShoeTextField;
  form: ShoeForm;
  initial: ShoeForm;
  onChange: (part: Partial<ShoeForm>) => void;
  /** Has the keyboard next. */
  next?: RefObject<TextInputInstance | null>;
}

function Field({ name, form, initial, onChange, next, title, ...inputProps }: FieldProps) {
  const problem = problemOf(name, form, initial);
  return (
    <AppTextInput
      placeholder={title}
      {...inputProps}
      title={title}
      value={form[name]}
      onChangeText={(text) => onChange({ [name]: text })}
      returnKeyType={next ? 'next' : 'done'}
      submitBehavior={next ? 'submit' : 'blurAndSubmit'}
      onSubmitEditing={() => next?.current?.focus()}
      isInvalid={!!problem}
      errorMessage={problem}
      hideNetworkError
      testID={testIDs[name]}
    />
  );
}

function DistanceGoal({
  target,
  unit,
  onChange,
}: Pick<FormProps, 'unit'> & { target: number; onChange: (target: number) => void }) {
  const { shuttleGrey, green, red } = useThemeColors();
  const { min, max, adviceFrom, adviceTo } = targetScale(unit);
  const color = target < adviceFrom ? shuttleGrey.text : target > adviceTo ? red : green;
  const text = `${target} ${RECORD_UNIT_MAP_SHORT[unit]}`;
  return (
    <Cell labelTop={texts.distanceGoal}>
      <View style={styles.goal}>
        <AppText type="titleMd" color={color} textTransform="uppercase">
          {text}
        </AppText>
        <AppSlider
          aria-label={texts.distanceGoal}
          aria-valuetext={text}
          value={target}
          min={min}
          max={max}
          onChange={onChange}
          color={color}
        />
      </View>
    </Cell>
  );
}

const styles = StyleSheet.create({
  form: { gap: SPACING.s12, padding: SPACING.s16 },
  goal: { gap: SPACING.s8, padding: SPACING.s16 },
  advice: { flexDirection: 'row', gap: SPACING.s8 },
  adviceText: { flex: 1 },
});
