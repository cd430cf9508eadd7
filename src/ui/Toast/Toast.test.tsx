import { act, fireEvent, screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { renderInApp } from '@/testing';

import { Toast } from '.';
import { ToastHost } from './ToastHost';

const region = () => document.querySelector('[aria-live]')?.textContent;
const advance = (ms: number) => act(() => simulatedDevice.clock.advance(ms));

beforeEach(async () => {
  await renderInApp(<ToastHost>Questionnaire</ToastHost>);
  simulatedDevice.clock.stop();
});

test('toasts take turns, each for its own time', () => {
  act(() => {
    Toast.show({ text1: 'Saved', visibilityTime: 1500 });
    Toast.show({ text1: 'Copied', visibilityTime: 3000 });
  });
  expect(document.querySelectorAll('[aria-live]')).toHaveLength(1);
  expect(region()).toBe('Saved');
  advance(1500);
  expect(region()).toBe('Copied');
  advance(2999);
  expect(region()).toBe('Copied');
  advance(1);
  expect(region()).toBe('');
});

test('the same words again start anew and show once', () => {
  const fail = () => act(() => Toast.show({ text1: 'Failed', type: 'error', visibilityTime: 1500 }));
  fail();
  advance(1000);
  fail();
  fail();
  advance(1000);
  expect(region()).toBe('Failed');
  advance(500);
  expect(region()).toBe('');
});

test('hiding first replaces the toast on the screen at once, and its time is not cut short', () => {
  act(() => Toast.show({ text1: 'Saved', visibilityTime: 1500 }));
  advance(1000);
  act(() => {
    Toast.hide();
    Toast.show({ text1: 'Failed', type: 'error', visibilityTime: 1500 });
  });
  expect(region()).toBe('Failed');
  advance(1000);
  expect(region()).toBe('Failed');
  advance(500);
  expect(region()).toBe('');
});

test('an undo toast can be taken at its word', () => {
  const restore = jest.fn(Toast.hide);
  act(() => Toast.show({ type: 'undo', text1: 'Lap deleted', position: 'bottom', autoHide: true, onPress: restore }));
  fireEvent.click(screen.getByRole('button', { name: /Undo/ }));
  expect(restore).toHaveBeenCalledTimes(1);
  expect(region()).toBe('');
});
