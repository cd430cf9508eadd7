import { ApolloProvider } from '@apollo/client/react';
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { createAppClient } from '@/api/client/createAppClient';

const PHONE = { frame: { x: 0, y: 0, width: 360, height: 640 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };

/** Renders a part of a screen with what all screens stand in. Start a server first. */
export function renderInApp(content: ReactNode) {
  const { client } = createAppClient();
  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <ApolloProvider client={client}>{content}</ApolloProvider>
    </SafeAreaProvider>,
  );
}

/** Presses a button and lets everything that answers at once answer. */
export const press = (name: string) => act(async () => void fireEvent.click(screen.getByRole('button', { name })));
