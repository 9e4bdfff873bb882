import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TextFieldWrapper as TextField } from './TextFieldWrapper';
import type { TextFieldProps } from './types';
import { findFailingValidator } from './validators';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const input = () => screen.getByTestId<HTMLInputElement>('name');
const type = (text: string) => fireEvent.change(input(), { target: { value: text } });
const isLabelRaised = () => screen.getByTestId('name.label').style.top === '0px';

/** A controlled field whose owner rejects text that fails `accepts`. */
function Form({ accepts = () => true, ...props }: TextFieldProps & { accepts?: Check }) {
  const [value, setValue] = useState('');
  return (
    <>
      <TextField
        testID="name"
        label="Name"
        placeholder="Maria"
        value={value}
        onChangeText={(text) => accepts(text) && setValue(text)}
        {...props}
      />
      <button onClick={() => setValue('Ana')}>fill</button>
      <button onClick={() => setValue('')}>clear</button>
    </>
  );
}
type Check = (text: string) => boolean;

test.each([
  ['', ['required', (text: string) => text.length > 3], 0],
  ['Ana', ['required', (text: string) => text.length > 3], 1],
  ['Anabel', ['required', (text: string) => text.length > 3], undefined],
  ['', undefined, undefined],
  ['ana@tovu.app', 'email', undefined],
  ['ana@mail.tovu.app', 'email', undefined],
  ['ana@tovu', 'email', 0],
  ['ana maria@tovu.app', 'email', 0],
  ['@tovu.app', 'email', 0],
] as const)('%o against %o fails at %o', (text, validate, failing) => {
  expect(findFailingValidator(text, validate && [validate].flat())).toBe(failing);
});

test('the label floats while the field has focus or text, and the placeholder appears with it', () => {
  render(<Form />);
  expect(isLabelRaised()).toBe(false);
  expect(input().placeholder).toBe('');

  fireEvent.focus(input());
  expect(isLabelRaised()).toBe(true);
  expect(input().placeholder).toBe('');
  act(() => void vi.advanceTimersByTime(90));
  expect(input().placeholder).toBe('Maria');

  fireEvent.blur(input());
  expect(isLabelRaised()).toBe(false);
  expect(input().placeholder).toBe('');

  fireEvent.click(screen.getByText('fill'));
  expect(isLabelRaised()).toBe(true);
  fireEvent.click(screen.getByText('clear'));
  expect(isLabelRaised()).toBe(false);
});

test('text that the owner rejects does not change the field', () => {
  render(<Form accepts={(text) => /^\d*$/.test(text)} validate="required" validateOnBlur />);
  fireEvent.focus(input());
  type('x');
  fireEvent.blur(input());
  expect(input().value).toBe('');
  expect(isLabelRaised()).toBe(false);
});

test('each validator shows its message, and changes of validity are reported', () => {
  const onChangeValidity = vi.fn<(isValid: boolean) => void>();
  render(
    <Form
      enableErrors
      validateOnBlur
      validate={['required', (text) => text.includes(' ')]}
      validationMessage={['Tell us your name', 'And your last name']}
      onChangeValidity={onChangeValidity}
    />,
  );
  const message = () => screen.getByTestId('name.validationMessage').textContent;
  const typeAndBlur = (text: string) => {
    fireEvent.focus(input());
    type(text);
    fireEvent.blur(input());
  };
  expect(message()).toBe('');
  typeAndBlur('');
  expect(message()).toBe('Tell us your name');
  typeAndBlur('Ana');
  expect(message()).toBe('And your last name');
  typeAndBlur('Ana Lima');
  expect(message()).toBe('');
  expect(onChangeValidity.mock.calls).toEqual([[false], [true]]);
});

test('a validation message without validators is shown as an external error', () => {
  render(<Form enableErrors validationMessage="Unknown coupon" />);
  expect(screen.getByText('Unknown coupon')).toBeTruthy();
});

test('the formatter applies except while the field is being edited', () => {
  render(<TextField testID="name" value="1234" formatter={(text) => `•••• ${text}`} />);
  expect(input().value).toBe('•••• 1234');
  fireEvent.focus(input());
  expect(input().value).toBe('1234');
});
