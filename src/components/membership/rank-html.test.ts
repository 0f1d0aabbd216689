import { getHeading, getIncludedBenefits, getIntroduction, removeHeadings } from './rank-html';

const html =
  '<h1><b>Tea</b> &amp; cake</h1><h2>New</h2>\n<ol><li>A</li></ol>and\n<ol><li>B</li></ol><ul><li>C</li></ul><p>End</p>';

test("extracts the headings, benefits and introduction from a rank's short description", () => {
  expect([getHeading(html, 'h1'), getHeading(html, 'h2'), getHeading(null, 'h1')]).toEqual([
    'Tea & cake',
    'New',
    '',
  ]);
  expect(removeHeadings(html)).toMatch(/^\n<ol>/);
  expect(getIncludedBenefits(html)).toBe('<ol><li>A</li></ol>and\n<ol><li>B</li></ol>');
  expect(getIntroduction(html)).toBe('<h1><b>Tea</b> &amp; cake</h1><p>End</p>');
});
