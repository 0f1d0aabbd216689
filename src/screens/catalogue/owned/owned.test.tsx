import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreen } from '@/navigation/render-screen';
import { findButton, pressButton, setupTestShop } from '@/navigation/screen-testing';

const shop = setupTestShop();

test('after a failure the items come with a retry, and open in their colour and size', async () => {
  await shop.signIn();
  await shop.setRules({ path: 'order_items', drop: true, times: 1 });
  const { navigator } = await renderScreen('OwnedHome');
  await pressButton('Try Again');
  fireEvent.press((await screen.findAllByRole('link'))[0]!);
  const record = expect.objectContaining({ id: expect.any(Number) });
  expect(navigator.navigate).toHaveBeenCalledWith(
    'ProductDetail',
    expect.objectContaining({ sku: { colorOption: record, sizeOption: record, product: record } }),
  );
  // The list would go on laying out rows and loading pages after the test.
  screen.unmount();
});

test('a coat tells its colour, a dish has none', async () => {
  await shop.signIn();
  await renderScreen('OwnedHome');
  await screen.findByText('Colour: Camel');
  screen.getByText('Barbecued pork noodles');
  expect(screen.queryByText('Colour: Barbecued pork noodles')).not.toBeOnTheScreen();
  screen.unmount();
});

test('a customer without purchases is invited to shop', async () => {
  await shop.signIn('new');
  await renderScreen('OwnedHome');
  await findButton('Start Shopping');
});
