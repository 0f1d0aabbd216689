import { getPopupFrame, ROW_HEIGHT } from './popup-frame';

// Simulate a wide browser window, in which the app is a centred column. The list is positioned within that
// column.
const columnFrame = { top: 0, left: 400, width: 430, height: 600 };
const fieldFrame = { top: 100, left: 420, width: 300, height: 44 };

test.each([
  [
    'places the list below the field if there is enough space',
    fieldFrame,
    2,
    { top: 149, height: 2 * ROW_HEIGHT },
  ],
  ['limits the list height to four rows', fieldFrame, 7, { top: 149, height: 4 * ROW_HEIGHT }],
  [
    'places the list above a field at the bottom of the screen',
    { ...fieldFrame, top: 500 },
    2,
    { top: 500 - 2 * ROW_HEIGHT - 5 },
  ],
  [
    'places the list below the field if it fits neither above nor below',
    { ...fieldFrame, height: 420 },
    4,
    { top: 525 },
  ],
])('%s', (_title, anchorFrame, rows, expectedFrame) => {
  expect(getPopupFrame(anchorFrame, columnFrame, rows)).toMatchObject({
    left: 19,
    width: 300,
    ...expectedFrame,
  });
});
