import { render, screen } from '@testing-library/react-native';
import { Icon } from '@/components/media/icon';
import { Locale } from '@/core/locale';
import { ReservationItem } from './ReservationItem';

const getIconNames = () => screen.UNSAFE_queryAllByType(Icon).map(({ props }) => props.name);

test('shows an unknown state only if the brand has added a text for it', () => {
  const item = <ReservationItem reservation={{ id: 1, displayState: 'rejected' }} onOpenLink={() => {}} />;
  render(item);
  expect(getIconNames()).toEqual([]);
  screen.unmount();

  const state = { rejected: 'Fully booked' };
  Locale.addTranslations({ [Locale.currentLocale()]: { screens: { reservations: { item: { state } } } } });
  render(item);
  screen.getByText('Fully booked');
  expect(getIconNames()).toEqual(['IconTick']);
});
