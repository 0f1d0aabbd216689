import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { device, deviceFake } from '@/platform/device/fake';
import { PinCodeInput } from './PinCodeInput';

const heard: string[] = [];

function Form() {
  const [code, setCode] = useState('');
  const hear = (next: string) => {
    heard.push(next);
    setCode(next);
  };
  return <PinCodeInput aria-label="Code" value={code} onFulfill={hear} onBackspace={() => hear('')} />;
}

test('reports the whole code and each digit taken back, and keeps the digits that are left', () => {
  render(<Form />);
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Code'), text);
  type('12');
  expect(heard).toEqual([]);
  type('12 34-56');
  type('12345');
  expect(screen.getByLabelText('Code')).toHaveProp('value', '12345');
  type('123457');
  expect(heard).toEqual(['123456', '', '123457']);
});

test('what follows a refused code begins a new one, and the same message pasted again is the same code', () => {
  render(<Form />);
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Code'), text);
  const shown = () => screen.getByLabelText('Code').props.value;
  const message = '123456 is your code. It is valid for 10 minutes.';
  type(message);
  type(message);
  expect(shown()).toBe('123456');
  type(`123456${message}`);
  expect(shown()).toBe('123456');
  type('1234567');
  expect(shown()).toBe('7');
  // A phone's field still held the old digits when the next one was typed.
  type('12345678');
  expect(shown()).toBe('78');
  type('781234');
  type('781234Your code is 654321.');
  expect(shown()).toBe('654321');
});

test('a code can be pasted on Android into an empty field and over another code', () => {
  device.os = 'android';
  render(<Form />);
  const field = () => screen.getByLabelText('Code');
  // `Editor.performLongClick` of Android: with a cursor it offers to paste there, without one it selects the digits.
  expect(field()).toHaveProp('caretHidden', false);
  fireEvent.changeText(field(), '123456');
  expect(field()).toHaveProp('caretHidden', true);
  deviceFake.reset();
});
