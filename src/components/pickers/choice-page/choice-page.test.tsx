import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { RadioButton } from '@/components/forms/radio-button';
import { ChoicePage } from './ChoicePage';

jest.mock('@/components/forms/radio-button', () => ({ RadioButton: jest.fn(() => null) }));

function DistrictPage({ savedValue = 'central' }) {
  const [selectedValue, setSelectedValue] = useState(savedValue);
  return (
    <ChoicePage
      label="District"
      choices={['Central', 'Jordan', 'Tai Po', 'Stanley'].map((name) => ({
        name,
        value: name.toLowerCase(),
      }))}
      selectedValue={selectedValue}
      submitTitle="Update"
      submitting={false}
      onSelect={setSelectedValue}
      onSubmit={jest.fn()}
    />
  );
}

test('re-renders only the two rows whose selection changes', () => {
  render(<DistrictPage />);
  jest.mocked(RadioButton).mockClear();
  fireEvent.press(screen.getByRole('radio', { name: 'Tai Po' }));
  expect(jest.mocked(RadioButton).mock.calls.map(([props]) => props)).toEqual([
    { selected: false },
    { selected: true },
  ]);
});

test('shows the list once it has scrolled to the saved value', async () => {
  render(<DistrictPage savedValue="stanley" />);
  await waitFor(() => expect(screen.getByRole('radio', { name: 'Stanley' })).toBeVisible());
});
