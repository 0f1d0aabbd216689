/*
 * Compares the exact HTML that comes out for each rule named in the first column. Escaped tags
 * have to leave escaped as well, or plain text would turn into markup.
 */
import { toBasicHtml } from './to-basic-html';

test.each([
  [
    'keeps bold text and line breaks, but removes attributes',
    '<p>On <b style="font-size:90px">our</b><br>way</p>',
    '<p>On <b>our</b><br>way</p>',
  ],
  [
    'removes images, and replaces links with their text',
    '<p><a href="https://x.example">Pay here</a><img src="https://x.example/a.png"></p>',
    '<p>Pay here</p>',
  ],
  [
    'removes scripts, but keeps escaped tags as text',
    '<p>&lt;a href="x"&gt;<script>run()</script></p>',
    '<p>&lt;a href=&quot;x&quot;&gt;</p>',
  ],
])('%s', (_title, html, expected) => expect(toBasicHtml(html)).toBe(expected));
