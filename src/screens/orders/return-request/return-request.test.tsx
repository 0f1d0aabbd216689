import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreen } from '@/navigation/render-screen';
import { findButton, pressButton, shopForScreens } from '@/navigation/screen-testing';
import { requestLines, returnPackages } from './return-lines';

const shop = shopForScreens();
const line = (id: number, returnableQuota: number) => ({ id, returnableQuota });
const shipments = [
  { id: 1, orderLines: [line(1, 2), line(2, 0), line(3, 1)] },
  { id: 2, packageNumber: 7, orderLines: [line(4, 1)] },
];

it('sends the returned lines alone, in the order of their packages, with tidied remarks', () => {
  const returnReason = { id: 5 };
  const packages = returnPackages(shipments, {
    '2/4': { needReturn: true, returnReason, returnRemarks: '  ' },
    '1/3': { needReturn: false, returnReason },
    '1/1': { needReturn: true, returnReason, returnQuantity: 2, returnRemarks: ' too\n\n\n\nsmall ' },
  });
  expect(packages.map(({ packageNumber, entries }) => [packageNumber, entries.length])).toEqual([
    [1, 2],
    [7, 1],
  ]);
  expect(requestLines(packages.flatMap(({ entries }) => entries))).toEqual([
    { orderLineId: 1, quantity: 2, returnRequestReasonId: 5, remark: 'too\n\nsmall' },
    { orderLineId: 4, quantity: 1, returnRequestReasonId: 5, remark: '' },
  ]);
});

it('offers to try again when the reasons fail, and asks a returned line for its reason', async () => {
  await shop.signIn();
  await shop.setRules({ path: 'return_request_reasons', status: 500, times: 1 });
  const { navigator } = await renderScreen('ReturnRequest', { orderId: 1, shipments });
  await pressButton('Try Again');

  // Nothing has been shipped, so there is no last day to name.
  await screen.findByText('Please select the items you wish to return.');
  await findButton('CONFIRM', true);
  fireEvent.press(screen.getAllByRole('radio', { name: 'Yes' })[1]!);
  await pressButton('CONFIRM');
  expect(await screen.findAllByText(/please select a return reason/)).toHaveLength(1);
  expect(navigator.back).not.toHaveBeenCalled();
});
