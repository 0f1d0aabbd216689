import { headingOf, includedBenefitsOf, introductionOf, withoutHeadings } from './rank-html';

const html =
  '<h1><b>Tea</b> &amp; cake</h1><h2>New</h2>\n<ol><li>A</li></ol>and\n<ol><li>B</li></ol><ul><li>C</li></ul><p>End</p>';

test('a short description is taken apart into its headings, benefits and introduction', () => {
  expect([headingOf(html, 'h1'), headingOf(html, 'h2'), headingOf(null, 'h1')]).toEqual([
    'Tea & cake',
    'New',
    '',
  ]);
  expect(withoutHeadings(html)).toMatch(/^\n<ol>/);
  expect(includedBenefitsOf(html)).toBe('<ol><li>A</li></ol>and\n<ol><li>B</li></ol>');
  expect(introductionOf(html)).toBe('<h1><b>Tea</b> &amp; cake</h1><p>End</p>');
});
