import { getClients } from 'expo-mail-composer';
import { Linking } from 'react-native';

export async function openMailInbox(): Promise<void> {
  const client = getClients().find(({ url }) => url);
  if (!client?.url) throw new Error('No mail app is installed');
  await Linking.openURL(client.url);
}
