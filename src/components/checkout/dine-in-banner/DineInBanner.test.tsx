import { fireEvent, screen } from '@testing-library/react-native';
import { CLEAR_STORE_STATE } from '@/core/action-types';
import { updateUserAction } from '@/core/actions';
import { stateStore } from '@/core/store';
import { renderInRoute } from '@/navigation/render-screen';
import { DineInBanner } from './DineInBanner';

jest.useFakeTimers();

const goldMember = { id: 1, currentCustomerRank: { id: 1, name: 'Gold' } };

test.each([
  [
    "shows that the customer's own discount applies if they have the highest rank at the table",
    1,
    goldMember,
    /^Your membership discount/,
    /^Your membership is the highest/,
  ],
  [
    "shows guests which membership rank sets the table's prices",
    undefined,
    goldMember,
    'Gold',
    /^The highest membership/,
  ],
  [
    'asks members to show their membership QR code if no discount applies',
    2,
    null,
    /^Present your/,
    /^No membership discount/,
  ],
])('%s', async (_title, id, consumer, message, details) => {
  stateStore.dispatch(id ? updateUserAction({ user: { id } }) : { type: CLEAR_STORE_STATE });
  renderInRoute(<DineInBanner visible dineInCartConsumer={consumer} />);
  await screen.findByText(message);
  fireEvent.press(screen.getByRole('button', { name: 'Member Discount' }));
  await screen.findByText(details);
});
