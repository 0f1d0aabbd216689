/*
 * Checks `parseHtml` by comparing strings: each input is parsed, and `write` turns the resulting
 * tree back into markup. Attribute values come out without quotes and an `img` gets a closing tag,
 * so an expected string describes the tree and need not be valid HTML. The first table covers
 * structure, white space and entities, the second what is dropped.
 */
import { type HtmlNode, isElement, parseHtml } from './parse';

/** The tree as markup again, with "|" for a line break. */
const write = (nodes: HtmlNode[]): string =>
  nodes
    .map((node) => {
      if (!isElement(node)) return node.data.replace(/\n/g, '|');
      const attribs = Object.entries(node.attribs).map(([key, value]) => ` ${key}=${value}`);
      return `<${node.name}${attribs.join('')}>${write(node.children)}</${node.name}>`;
    })
    .join('');

// In `<p>a <br /> b<br></p>` the breaks join the text as "a \n b\n"; the spaces around the first
// go and the last break is cut, which leaves "a|b". A lone no-break space is dropped with a `p` or
// `b`, but a `div` keeps it.
test.each([
  ['<p>One</p>\n   <p>Two</p>  ', '<p>One</p><p>Two</p>'],
  ['<b>Bold</b>\n <i>words</i> and <u> more </u> ', '<b>Bold</b> <i>words</i> and <u>more</u>'],
  ['<p>&nbsp;</p><div>&nbsp;</div><b>&nbsp;</b>', '<div>\u00a0</div>'],
  ['<p>a <br /> b<br></p><p></p><p><br></p>', '<p>a|b</p>'],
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
])('%j is read as a browser reads it', (html, tree) => {
  expect(write(parseHtml(html))).toBe(tree);
});

// The nested `svg` shows that closing the inner one does not end the dropping: `y` still belongs
// to the outer one.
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
])('%j keeps only what may be shown', (html, tree) => {
  expect(write(parseHtml(html))).toBe(tree);
});

// The two spaces do become a text node, which is trimmed to nothing and then filtered out.
test('nothing is no text', () => {
  expect([parseHtml(undefined), parseHtml(null), parseHtml('  ')]).toEqual([[], [], []]);
});
