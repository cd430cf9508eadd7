import { act, fireEvent, render, screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';

import { AppTextInput, type AppTextInputProps, appTextInputTestIDs } from '.';

const OFFLINE = 'Check your internet connection and try again';
const field = () => screen.getByRole<HTMLInputElement>('textbox');
const message = () => screen.queryByTestId(appTextInputTestIDs.errorMessage)?.textContent;

beforeEach(() => simulatedDevice.reset());

test.each<[string, AppTextInputProps, string | undefined, string | undefined]>([
  ['an invalid field', { isInvalid: true, errorMessage: 'Too short' }, 'Too short', OFFLINE],
  ['a field that is not invalid', { errorMessage: 'Too short' }, undefined, undefined],
  ['an invalid field without a message', { isInvalid: true }, undefined, undefined],
  ['an error of the form', { error: 'Taken' }, 'Taken', OFFLINE],
  ['both', { isInvalid: true, errorMessage: 'Too short', error: 'Taken' }, 'Too short', OFFLINE],
  ['one that keeps its message', { error: 'Taken', hideNetworkError: true }, 'Taken', 'Taken'],
])('%s says what is wrong, online and offline', (_, props, online, offline) => {
  render(<AppTextInput {...props} />);
  expect(message()).toBe(online);
  act(() => simulatedDevice.network.set({ state: 'offline' }));
  expect(message()).toBe(offline);
});

test('a screen reader hears the message with its field', () => {
  render(<AppTextInput title="Email" isInvalid errorMessage="Invalid email" />);
  expect(field().getAttribute('aria-label')).toBe('Email');
  expect(field().getAttribute('aria-invalid')).toBe('true');
  expect(document.getElementById(field().getAttribute('aria-describedby')!)?.textContent).toBe('Invalid email');
});

test('a press on the title leads into the field', () => {
  render(<AppTextInput title="Email" />);
  fireEvent.click(screen.getByText('Email'));
  expect(document.activeElement).toBe(field());
});

test('a password is hidden until it is revealed', () => {
  render(<AppTextInput title="Password" textContentType="password" />);
  const password = screen.getByLabelText<HTMLInputElement>('Password');
  expect(password.type).toBe('password');
  fireEvent.click(screen.getByRole('button', { name: 'Show password' }));
  expect(password.type).toBe('text');
  fireEvent.click(screen.getByRole('button', { name: 'Hide password' }));
  expect(password.type).toBe('password');
});

test('a password’s placeholder looks like any other; only what is typed has the face of the dots', () => {
  const face = (props: AppTextInputProps) => {
    const { container, unmount } = render(<AppTextInput placeholder="Enter it" {...props} />);
    const { fontFamily } = getComputedStyle(container.querySelector('input')!);
    unmount();
    return fontFamily;
  };
  const ordinary = face({ value: '' });
  expect(face({ textContentType: 'password', value: '' })).toBe(ordinary);
  expect(face({ textContentType: 'password', value: 'secret' })).not.toBe(ordinary);
});

test('the clear button is there while the field has the focus', () => {
  const clear = jest.fn();
  render(<AppTextInput clearInputPressed={clear} />);
  expect(screen.queryByRole('button')).toBeNull();
  fireEvent.focus(field());
  fireEvent.click(screen.getByRole('button', { name: 'Clear text' }));
  expect(clear).toHaveBeenCalled();
  fireEvent.blur(field());
  expect(screen.queryByRole('button')).toBeNull();
});
