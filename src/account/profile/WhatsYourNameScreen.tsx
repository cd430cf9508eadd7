import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { useUpdateNameMutation } from '@/api';
import { OrderStatus } from '@/api/enums';
import { identity } from '@/platform/identity';
import { OrderStatusScreen, useOrderWait } from '@/running/order';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import { type ROUTE_ACCOUNT_EDIT_NAME, ROUTE_ACCOUNT_MANAGE_PROFILE, type RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { firstNameSchema } from '@/text/validation';
import { tidyFinished, tidyTyped } from '@/text/words';
import { AppScreen } from '@/ui/AppScreen';
import { AppTextInput } from '@/ui/AppTextInput';
import { SPACING } from '@/ui/theme';
import { Toast } from '@/ui/Toast';
import { UnsavedChangesAlert, useLeaveQuestion } from '@/ui/UnsavedChanges';
import { useForm } from '@/ui/useForm';

import { ActionHeader } from '../ActionHeader';
import { useRefreshAuthor } from './useRefreshAuthor';

const texts = strings.whatsYourName;

/** Changes the runner's first name, with which the plan's texts address them: the server may build the plan anew. */
export function WhatsYourNameScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_ACCOUNT_EDIT_NAME>) {
  const currentName = params?.name ?? '';
  const form = useForm({ name: currentName }, { name: firstNameSchema });
  const { name } = form.values;
  const [savedName, setSavedName] = useState(currentName);
  const { question, leave } = useLeaveQuestion(name !== savedName);
  const [updateName, { loading, error }] = useUpdateNameMutation({ refetchQueries: ['GetEditProfileInfo'] });
  const refreshAuthor = useRefreshAuthor();
  const showProfile = () => leave(() => navigateTo(navigation, ROUTE_ACCOUNT_MANAGE_PROFILE));
  // Whoever has followed a link during the wait stays there.
  const orderWait = useOrderWait({ onComplete: () => navigation.isFocused() && showProfile() });
  const isEditing = orderWait.orderStatusId.status === OrderStatus.Complete;

  async function send(sentName: string) {
    const { data } = await updateName({ variables: { input: { name: sentName } } });
    setSavedName(name);
    refreshAuthor();
    const id = data?.updateName?.activeOrder;
    if (id) void orderWait.placeOrder(async () => ({ __typename: 'Order', id }));
    // Later tokens carry it, and with them the support chat and analytics.
    identity
      .setFirstName(sentName)
      .catch((failure: unknown) => logger.error('Failed to update cognito user attributes', failure));
  }

  const submit = () => {
    Keyboard.dismiss();
    if (loading || !form.check()) return;
    const sentName = tidyFinished(name);
    if (sentName === currentName) return showProfile();
    send(sentName).catch((failure: unknown) => {
      logger.info('The name was not changed', failure);
      // The field tells it only while it is there.
      if (!navigation.isFocused()) Toast.show({ type: 'error', text1: strings.common.error });
    });
  };

  const message = form.shownMessage('name');
  return (
    <AppScreen keyboardAware isIOS13Modal>
      <ActionHeader
        title={texts.title}
        hidesBack={loading}
        action={
          isEditing
            ? {
                text: texts.done,
                loading,
                disabled: !name || name === currentName,
                onPress: submit,
                trackingEvent: { name: 'Whats Your Name Update Pressed' },
              }
            : undefined
        }
      />
      <OrderStatusScreen {...orderWait}>
        <View style={styles.form}>
          <AppTextInput
            title={texts.title}
            placeholder={texts.placeholder}
            value={name}
            onChangeText={(text) => form.change('name', tidyTyped(text))}
            onSubmitEditing={submit}
            autoCorrect={false}
            autoComplete="given-name"
            textContentType="givenName"
            returnKeyType="done"
            testID="name-input"
            isInvalid={!!message}
            error={message ?? (error && strings.common.error)}
          />
        </View>
      </OrderStatusScreen>
      <UnsavedChangesAlert {...question} />
    </AppScreen>
  );
}

const styles = StyleSheet.create({ form: { flex: 1, padding: SPACING.s16 } });
