import { linksFake } from '@/platform/links/fake';
import { connectHistory } from '.';

test('opens a link only once when it arrives during launch', async () => {
  const open = jest.fn();
  const { disconnect } = connectHistory({
    getDepth: () => 0,
    getUrls: () => [],
    restoreBackStack() {},
    back() {},
    open,
  });
  // The system returns the link as the initial URL, and shortly afterwards also reports it as an event.
  linksFake.initial = 'shop://shop/product/1009';
  await new Promise((resolve) => setTimeout(resolve));
  linksFake.receive(linksFake.initial);
  expect(open).toHaveBeenCalledTimes(1);
  disconnect();
});
