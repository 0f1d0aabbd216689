/*
 * Checks that attributes, link tags, images and scripts disappear, while allowed tags, line
 * breaks, link text and escaped characters survive.
 */
import { plainFormatting } from './plain-formatting';

test.each([
  ['<p>On <b style="font-size:90px">our</b><br>way</p>', '<p>On <b>our</b><br>way</p>'],
  ['<p><a href="https://x.example">Pay here</a><img src="https://x.example/a.png"></p>', '<p>Pay here</p>'],
  ['<p>&lt;a href="x"&gt;<script>run()</script></p>', '<p>&lt;a href=&quot;x&quot;&gt;</p>'],
])('%s', (html, plain) => expect(plainFormatting(html)).toBe(plain));
