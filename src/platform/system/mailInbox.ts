import { startActivityAsync } from 'expo-intent-launcher';

const NEW_TASK = 0x10000000;

export async function openMailInbox(): Promise<void> {
  await startActivityAsync('android.intent.action.MAIN', {
    category: 'android.intent.category.APP_EMAIL',
    flags: NEW_TASK,
  });
}
