/*
 * Feeds malformed, hostile and very large HTML to the parser and compares the resulting tree,
 * written back as markup, with the expected string. The large inputs also check nesting depth and
 * CPU time, for the parser as well as for the text helpers that receive raw HTML. The last tests
 * cover the CSS conversion, which decides what remains of the `style` attributes that the parser
 * keeps.
 */
import { getStoreInfoFromDescription, stripHtml } from '@/helpers/html';
import { convertCss } from './css';
import { type HtmlNode, isElement, parseHtml } from './parse-html';

/** Converts the parsed tree back to HTML, with "|" for line breaks. */
const toMarkup = (nodes: HtmlNode[]): string =>
  nodes
    .map((node) => {
      // The parser turns line breaks in the source into spaces, so a "|" stands for a `<br>` or
      // for a block that was dropped.
      if (!isElement(node)) return node.data.replace(/\n/g, '|');
      const attribs = Object.entries(node.attribs).map(([key, value]) => ` ${key}=${value}`);
      // Every element gets a closing tag and unquoted attributes, which is why the expected
      // strings contain `</img>` and `href=x`.
      return `<${node.name}${attribs.join('')}>${toMarkup(node.children)}</${node.name}>`;
    })
    .join('');

// An empty block leaves a line break only between inline contents. In
// `<p></p>One<p></p><p></p>Two`, the first one has nothing before it and leaves nothing, and the
// next two share a single break. A lone non-breaking space counts as empty only in tags with
// one-letter names and no attributes, so the `div` keeps it.
test.each([
  ['<p>One</p>\n   <p>Two</p>  ', '<p>One</p><p>Two</p>'],
  ['<b>Bold</b>\n <i>words</i> and <u> more </u> ', '<b>Bold</b> <i>words</i> and <u>more</u>'],
  ['<p>&nbsp;</p><div>&nbsp;</div><b>&nbsp;</b>', '<div>\u00a0</div>'],
  ['<p>a <br /> b<br></p><p></p><p><br></p>', '<p>a|b</p>'],
  ['Dry clean only<p></p>Made in <b>Italy</b><p> </p>', 'Dry clean only|Made in <b>Italy</b>'],
  ['<p></p>One<p></p><p></p>Two', 'One|Two'],
  [
    'One<details><summary>More</summary>Two</details>Three',
    'One<details><summary>More</summary>Two</details>Three',
  ],
  ['<ul><li>One<li>Two <p>x<p>y</ul>Z', '<ul><li>One</li><li>Two<p>x</p><p>y</p></li></ul>Z'],
  [
    '<table><tr><td>1<td>2<tr><td>3</table>',
    '<table><tr><td>1</td><td>2</td></tr><tr><td>3</td></tr></table>',
  ],
  ['<p>a <a href="x"><img src="b.png"></a> c</p>', '<p>a<a href=x><img src=b.png></img></a>c</p>'],
  ['a < b &amp; c > d &#39;e&#39; &euro;5</i>', "a < b & c > d 'e' €5"],
  ['<h1>Open <b>end', '<h1>Open <b>end</b></h1>'],
  [
    '<!-- <p>no</p> --><!doctype html><html><head><title>no</title></head><body>yes</body></html>',
    '<html><body>yes</body></html>',
  ],
])('parses %j like a browser', (html, tree) => {
  expect(toMarkup(parseHtml(html))).toBe(tree);
});

// The contents of a removed element are collected in an array outside the tree, so the link inside
// the nested `svg` disappears too. `style` survives on allowed elements, because `convertCss`
// filters it later.
test.each([
  ['a<script>alert("</b>")</script>b<style>p {}</style>', 'ab'],
  ['a<script>if (a<b && "c")</script>b<!-- <script> -->c', 'abc'],
  ['<b>z<svg><svg></svg><a href="x">y</a></svg></b>', '<b>z</b>'],
  ['<img src="a.png" onerror="alert(1)" class="b">', '<img src=a.png></img>'],
  ['<a href=x title=y id="z" target=_blank onclick=go()>w</a>', '<a href=x target=_blank>w</a>'],
  [
    '<iframe src="https://v.test/1" width="9" allow="camera"></iframe>',
    '<iframe src=https://v.test/1></iframe>',
  ],
  ['<p title="a > b" style=\'color: "red"\'>c</p>', '<p style=color: "red">c</p>'],
  ['<script>never closed <p>x</p>', ''],
])('removes everything unsafe or invisible from %j', (html, tree) => {
  expect(toMarkup(parseHtml(html))).toBe(tree);
});

test('returns no nodes if the HTML is missing or blank', () => {
  // Blank HTML does produce a text node at first, but collapsing the white space empties it and
  // the clean-up drops it.
  expect([parseHtml(undefined), parseHtml(null), parseHtml('  ')]).toEqual([[], [], []]);
});

// `<constructor>` is also the name of a property that plain objects inherit, so looking up its
// closing rule without `Object.hasOwn` would return a function. The unfinished `<a` tag makes the
// parser report a closing tag that was never opened, which must not remove the root.
test.each([
  [
    "<img alt=Men's src=a.png>Shirts for <b>women's</b> days",
    "<img alt=Men's src=a.png></img>Shirts for <b>women's</b> days",
  ],
  ['<p>&emsp;&emsp;內容 &hearts; &copy 2026</p>', '<p>\u2003\u2003內容 ♥ © 2026</p>'],
  ['<ul><li><b>One<li>Two</ul>', '<ul><li><b>One</b></li><li>Two</li></ul>'],
  ['a<span style="color:red; DISPLAY: none">b<br></span><p hidden>c</p>d', 'ad'],
  ['<constructor>a</constructor> b <a href="cut', '<constructor>a</constructor> b'],
])('keeps all visible text of the malformed HTML %j', (html, tree) => {
  expect(toMarkup(parseHtml(html))).toBe(tree);
});

test('keeps the text of thousands of unclosed tags, but limits their nesting depth', () => {
  // The 0 covers lists without elements, for which `Math.max` would return -Infinity.
  const getDepth = (nodes: HtmlNode[]): number =>
    Math.max(0, ...nodes.filter(isElement).map(({ children }) => 1 + getDepth(children)));
  // Each repeat leaves two elements open, so the parser reaches its limit of 256 open elements and
  // restarts about every 128 repeats. No "x" may be lost or doubled at these points.
  const nodes = parseHtml(`${'<div><b>x<script>no</script>'.repeat(3000)}end`);
  expect(getDepth(nodes)).toBeLessThan(50);
  // Blocks beyond the depth limit leave line breaks in place of their tags, so remove those before
  // comparing the text.
  expect(stripHtml(toMarkup(nodes)).replaceAll('|', '')).toBe(`${'x'.repeat(3000)}end`);
});

test.each([
  '<b>',
  '<li><p>',
  '<b></i>',
  '<',
  '<!--',
  '<a "',
  '<a href="tel:1">',
  '&amp',
  '<br>',
  'x<i> </i>',
])('parses 200 KB of %j within a second', (unit) => {
  // `repeat` rounds a fractional count down, so a unit of 7 characters is repeated 28,571 times.
  const html = unit.repeat(200_000 / unit.length);
  // Measure the CPU time, which doesn't depend on how busy the machine is.
  const parseStart = process.cpuUsage();
  parseHtml(html);
  // `cpuUsage` returns the microseconds since the given start, so the limit is one second.
  expect(process.cpuUsage(parseStart).user).toBeLessThan(1_000_000);
  const stripStart = process.cpuUsage();
  stripHtml(html);
  getStoreInfoFromDescription('phone', html);
  expect(process.cpuUsage(stripStart).user).toBeLessThan(1_000_000);
});

// `1.2.3px` matches the pattern of digits and dots, but `Number` turns it into NaN, which fails
// the check for a size above 0.
test.each(['0px', '0.0pt', '1.2.3px'])('ignores the invalid font size %s', (size) => {
  expect(convertCss(`font-size: ${size}`)).toEqual({});
});

// An alpha of 0.1 is below the half that counts as opaque, so even black is dropped. `none` looks
// like a colour name to the pattern, but it yields no colour and therefore an alpha of 0. The
// spaces inside `rgb(20, 40, 60)` must not split the value.
test.each([
  ['#c00', '#c00'],
  ['red url(sale.png) no-repeat', 'red'],
  ['url(sale.png) rgb(20, 40, 60)', 'rgb(20, 40, 60)'],
  ['#ffe', undefined],
  ['yellow', undefined],
  ['rgba(0, 0, 0, 0.1)', undefined],
  ['none', undefined],
])('keeps the colour of "background: %s" only if white text is readable on it', (value, expected) => {
  expect(convertCss(`background: ${value}`).backgroundColor).toBe(expected);
});
