import { getHeading, getIncludedBenefits, getIntroduction, removeHeadings } from './rank-html';

const shortDescription =
  '<h1><b>Tea</b> &amp; cake</h1><h2>New</h2>\n<ol><li>A</li></ol>and\n<ol><li>B</li></ol><ul><li>C</li></ul><p>End</p>';

test("extracts the headings, benefits and introduction from a rank's short description", () => {
  expect([
    getHeading(shortDescription, 'h1'),
    getHeading(shortDescription, 'h2'),
    getHeading(null, 'h1'),
  ]).toEqual(['Tea & cake', 'New', '']);
  expect(removeHeadings(shortDescription)).toMatch(/^\n<ol>/);
  expect(getIncludedBenefits(shortDescription)).toBe('<ol><li>A</li></ol>and\n<ol><li>B</li></ol>');
  expect(getIntroduction(shortDescription)).toBe('<h1><b>Tea</b> &amp; cake</h1><p>End</p>');
});
