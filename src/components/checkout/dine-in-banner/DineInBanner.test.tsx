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
    'tells the member with the highest rank that their discount applies',
    1,
    goldMember,
    /^Your membership discount/,
    /^Your membership is the highest/,
  ],
  [
    'tells a guest which rank sets the prices of the table',
    undefined,
    goldMember,
    'Gold',
    /^The highest membership/,
  ],
  [
    'asks a member to show their code if no rank is applied',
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
