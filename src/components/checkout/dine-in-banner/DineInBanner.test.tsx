import { fireEvent, screen } from '@testing-library/react-native';
import { CLEAR_STORE_STATE } from '@/core/action-types';
import { updateUserAction } from '@/core/actions';
import { stateStore } from '@/core/store';
import { renderInRoute } from '@/navigation/render-screen';
import { DineInBanner } from './DineInBanner';

jest.useFakeTimers();

const gold = { id: 1, currentCustomerRank: { id: 1, name: 'Gold' } };

test.each([
  [
    'the member with the highest rank',
    1,
    gold,
    /^Your membership discount/,
    /^Your membership is the highest/,
  ],
  ['a guest beside a member', undefined, gold, 'Gold', /^The highest membership/],
  ['a member whose rank is not applied', 2, null, /^Present your/, /^No membership discount/],
])('%s is told whose rank prices the table', async (_, id, consumer, message, details) => {
  stateStore.dispatch(id ? updateUserAction({ user: { id } }) : { type: CLEAR_STORE_STATE });
  renderInRoute(<DineInBanner visible dineInCartConsumer={consumer} />);
  await screen.findByText(message);
  fireEvent.press(screen.getByRole('button', { name: 'Member Discount' }));
  await screen.findByText(details);
});
