import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { device, deviceFake } from '@/platform/device/fake';
import { PinCodeInput } from './PinCodeInput';

const reportedCodes: string[] = [];

function Form() {
  const [code, setCode] = useState('');
  const handleCode = (newCode: string) => {
    reportedCodes.push(newCode);
    setCode(newCode);
  };
  return (
    <PinCodeInput aria-label="Code" value={code} onFulfill={handleCode} onBackspace={() => handleCode('')} />
  );
}

test('reports a complete code, and keeps the remaining digits when the last digit is deleted', () => {
  render(<Form />);
  const enterText = (text: string) => fireEvent.changeText(screen.getByLabelText('Code'), text);
  enterText('12');
  expect(reportedCodes).toEqual([]);
  enterText('12 34-56');
  enterText('12345');
  expect(screen.getByLabelText('Code')).toHaveProp('value', '12345');
  enterText('123457');
  expect(reportedCodes).toEqual(['123456', '', '123457']);
});

test('replaces a rejected code when another code is typed or pasted', () => {
  render(<Form />);
  const enterText = (text: string) => fireEvent.changeText(screen.getByLabelText('Code'), text);
  const getValue = () => screen.getByLabelText('Code').props.value;
  const message = '123456 is your code. It is valid for 10 minutes.';
  enterText(message);
  enterText(message);
  expect(getValue()).toBe('123456');
  enterText(`123456${message}`);
  expect(getValue()).toBe('123456');
  enterText('1234567');
  expect(getValue()).toBe('7');
  // On phones, the native input may still contain the old digits when the next digit is typed.
  enterText('12345678');
  expect(getValue()).toBe('78');
  enterText('781234');
  enterText('781234Your code is 654321.');
  expect(getValue()).toBe('654321');
});

test('hides the native caret, except on Android while the input is empty', () => {
  device.os = 'android';
  render(<Form />);
  const getInput = () => screen.getByLabelText('Code');
  // On a long press, Android offers to paste if there is a caret. Otherwise, it selects the digits, so that a
  // pasted code replaces them (see `Editor.performLongClick`).
  expect(getInput()).toHaveProp('caretHidden', false);
  fireEvent.changeText(getInput(), '123456');
  expect(getInput()).toHaveProp('caretHidden', true);
  deviceFake.reset();
});
