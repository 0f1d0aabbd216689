import { PAGE_SCRIPT } from './page-script';

test('turns empty links into plain text, but keeps anchor links', () => {
  Object.assign(window, {
    ResizeObserver: class {
      observe() {}
    },
    ReactNativeWebView: { postMessage() {} },
  });
  document.body.innerHTML = '<a href="">Soon</a><a href="#part">Part</a>';
  document.head.append(Object.assign(document.createElement('script'), { textContent: PAGE_SCRIPT }));
  expect([...document.links].map(({ textContent }) => textContent)).toEqual(['Part']);
});
