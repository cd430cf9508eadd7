import type { Page } from 'playwright-core';

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

// On the screen in front: those beneath it may hold the same.
export const buttonInFront = (page: Page, name: string | RegExp) => button(page, name).filter({ visible: true });
export const shown = (page: Page, testID: string) => page.getByTestId(testID).filter({ visible: true }).last();
