import { toBasicHtml } from './to-basic-html';

test.each([
  [
    'keeps bold text and line breaks, but no attributes',
    '<p>On <b style="font-size:90px">our</b><br>way</p>',
    '<p>On <b>our</b><br>way</p>',
  ],
  [
    'removes images, and keeps only the text of links',
    '<p><a href="https://x.example">Pay here</a><img src="https://x.example/a.png"></p>',
    '<p>Pay here</p>',
  ],
  [
    'removes scripts, and keeps escaped markup escaped',
    '<p>&lt;a href="x"&gt;<script>run()</script></p>',
    '<p>&lt;a href=&quot;x&quot;&gt;</p>',
  ],
])('%s', (_title, html, expected) => expect(toBasicHtml(html)).toBe(expected));
