import { linksFake } from '@/platform/links/fake';
import { connectHistory } from '.';

test('a link that arrives as the application starts opens once', async () => {
  const open = jest.fn();
  const { disconnect } = connectHistory({
    getDepth: () => 0,
    getUrls: () => [],
    restoreBackStack() {},
    back() {},
    open,
  });
  // The system keeps it as the link of the start, and reports it a moment later.
  linksFake.initial = 'shop://shop/product/1009';
  await new Promise((resolve) => setTimeout(resolve));
  linksFake.receive(linksFake.initial);
  expect(open).toHaveBeenCalledTimes(1);
  disconnect();
});
