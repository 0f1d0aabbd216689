import { popupFrame, ROW } from './popup-frame';

// The column of a wide browser window, and a field in it.
const space = { top: 0, left: 400, width: 430, height: 600 };
const field = { top: 100, left: 420, width: 300, height: 44 };

test.each([
  ['two rows high beneath the field', field, 2, { top: 149, height: 2 * ROW }],
  ['never higher than four rows', field, 7, { top: 149, height: 4 * ROW }],
  ['above a field at the foot', { ...field, top: 500 }, 2, { top: 500 - 2 * ROW - 5 }],
  ['beneath where neither side has space', { ...field, height: 420 }, 4, { top: 525 }],
])('the list is %s', (_, around, rows, frame) => {
  expect(popupFrame(around, space, rows)).toMatchObject({ left: 19, width: 300, ...frame });
});
