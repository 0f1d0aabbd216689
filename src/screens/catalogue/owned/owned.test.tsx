import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreen } from '@/navigation/render-screen';
import { findButton, pressButton, setupTestShop } from '@/navigation/screen-testing';

const shop = setupTestShop();

test('opens the product page for the purchased colour and size', async () => {
  await shop.signIn();
  await shop.setRules({ path: 'order_items', drop: true, times: 1 });
  const { navigator } = await renderScreen('OwnedHome');
  await pressButton('Try Again');
  fireEvent.press((await screen.findAllByRole('link'))[0]!);
  const anyRecord = expect.objectContaining({ id: expect.any(Number) });
  expect(navigator.navigate).toHaveBeenCalledWith(
    'ProductDetail',
    expect.objectContaining({ sku: { colorOption: anyRecord, sizeOption: anyRecord, product: anyRecord } }),
  );
  // Unmount the list, because it would keep rendering rows and loading pages after the test.
  screen.unmount();
});

test('shows the colour unless the product hides it', async () => {
  await shop.signIn();
  await renderScreen('OwnedHome');
  await screen.findByText('Colour: Camel');
  screen.getByText('Barbecued pork noodles');
  expect(screen.queryByText('Colour: Barbecued pork noodles')).not.toBeOnTheScreen();
  screen.unmount();
});

test('shows a button to start shopping if the customer has no purchases', async () => {
  await shop.signIn('new');
  await renderScreen('OwnedHome');
  await findButton('Start Shopping');
});
