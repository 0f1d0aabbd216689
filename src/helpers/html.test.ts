/*
 * Checks how the HTML helpers remove tags, find elements and convert character references. The
 * inputs favour markup on which a simple regular expression would fail, such as a ">" inside an
 * attribute or a tag that never ends. Stripping and searching share one tokenizer, so a change to
 * it affects both groups of tests.
 */
import { decodeHtml, escapeHtml, getStoreInfoFromDescription, getTextFromHtml, stripHtml } from './html';

// Only markup goes: "&amp;" stays encoded, a "<" before a space is text, and the apostrophe in the
// unquoted `Men's` doesn't start a quoted value.
test.each([
  ['a <b class="x"\n id="y">bold</b> &amp; plain', 'a bold &amp; plain'],
  ['<a title="1 > 0">link</a><!-- <b>old</b> -->', 'link'],
  ["<i>it's</i> here <b>that's</b> all", "it's here that's all"],
  ['3 < 4 and 5 > 4', '3 < 4 and 5 > 4'],
  ["<img alt=Men's>Shirts <b>and</b> women's", "Shirts and women's"],
  ['cut <a href="x', 'cut '],
  [null, ''],
])('removes the tags from %s', (html, text) => {
  expect(stripHtml(html)).toBe(text);
});

/**
 * The commented-out `time` element must not count, so index 0 is "10:00 – 18:00" and index 1 is
 * "Sunday closed".
 */
const storeDescription = `
<!-- <time>closed</time> -->
<address class="main">Shop 1<br />
K&amp;L Tower</address>
<time>10:00 – 18:00</time>
<article>Dogs welcome</article>
<a class="tel" href="tel:+85221234567" target="_blank">2123 <b>4567</b></a>
<a href='mailto:hello@shop.example'>Write to us</a>
<time>Sunday closed</time>`;

test('returns the inner HTML of an element by its tag name', () => {
  expect(getTextFromHtml(storeDescription, 'address')).toBe('Shop 1<br />\nK&amp;L Tower');
  expect(getTextFromHtml(storeDescription, 'time', 1)).toBe('Sunday closed');
  expect(getTextFromHtml(storeDescription, 'time', 2)).toBeNull();
  // The tag name "a" must not match "address".
  expect(getTextFromHtml('<address>x</address>', 'a')).toBeNull();
  expect(getTextFromHtml(undefined, 'h1')).toBeNull();
});

test('finds the phone number, e-mail address and opening hours in a store description', () => {
  expect(getStoreInfoFromDescription('phone', storeDescription)).toEqual([
    { url: 'tel:+85221234567', content: '2123 <b>4567</b>' },
  ]);
  expect(getStoreInfoFromDescription('email', storeDescription)).toEqual([
    { url: 'mailto:hello@shop.example', content: 'Write to us' },
  ]);
  expect(getStoreInfoFromDescription('time', storeDescription)).toEqual([
    { content: '10:00 – 18:00' },
    { content: 'Sunday closed' },
  ]);
  expect(getStoreInfoFromDescription('phone', null)).toEqual([]);
});

test('escapes all special HTML characters', () => {
  const name = `<img src=x onerror="alert('1')"> & co`;
  expect(escapeHtml(name)).not.toMatch(/[<>"']/);
  // The round trip would fail if the "&" of a new reference such as "&lt;" were escaped again.
  expect(decodeHtml(escapeHtml(name))).toBe(name);
  expect(escapeHtml(null)).toBe('');
});

test('decodes each character reference only once', () => {
  // "&amp;lt;" must become "&lt;" and not "<". A number beyond the Unicode range gives U+FFFD, and
  // the tag survives because `decodeHtml` escapes each "<" before it parses the text.
  expect(
    decodeHtml(
      '&amp;lt; caf&eacute;&nbsp;&yuml;&#39;&#x4e2d; &rsquo; &unknown; &#99999999; &emsp;&rarr; <b> AT&T',
    ),
  ).toBe("&lt; café\u00a0ÿ'中 ’ &unknown; \ufffd \u2003→ <b> AT&T");
});
