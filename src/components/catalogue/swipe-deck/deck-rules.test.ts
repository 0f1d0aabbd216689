/*
 * Checks the deck's geometry as plain functions, without rendering or animating anything.
 */
import { getButtonFillOpacity, getCardStyle, getDeckLayout, getMove, REST_POSE } from './deck-rules';

const deckSize = { width: 400, height: 800 };

// Pins both sides of the threshold: exactly half of 400 still springs back, and one point more is
// a move.
test.each([
  [200, null],
  [201, 'like'],
  [-200, null],
  [-201, 'dislike'],
])("requires a swipe across more than half of the deck's width (%i of 400 points: %s)", (dx, move) => {
  expect(getMove(dx, deckSize.width)).toBe(move);
});

// At -100 of 400 points, the progress is -100 / 200 = -0.5. That gives a tilt of 10 * -0.5 = -5
// degrees and half opacity for the next card. An offset of 900 would give 4.5 but is clamped to 1.
test('tilts the top card, fades in the next card and fills the dislike button during a drag to the left', () => {
  const pose = { ...REST_POSE, x: -100, y: 30 };
  expect(getCardStyle(0, pose, deckSize).transform).toEqual([
    { rotate: '-5deg' },
    { translateX: -100 },
    { translateY: 30 },
    { scale: 1 },
  ]);
  expect([-1, 0, 1, 2].map((depth) => getCardStyle(depth, pose, deckSize).opacity)).toEqual([0, 1, 0.5, 0]);
  expect([
    getButtonFillOpacity('dislike', -100, 400),
    getButtonFillOpacity('like', -100, 400),
    getButtonFillOpacity('like', 900, 400),
  ]).toEqual([0.5, 0, 1]);
});

test('returns the previous card to the top of the deck on undo', () => {
  expect(getCardStyle(-1, { ...REST_POSE, undoProgress: 1 }, deckSize)).toEqual(
    getCardStyle(0, REST_POSE, deckSize),
  );
});

// Here the card's height is capped at 600 - 170 = 430, so its top is at 85 and the buttons sit at
// 20, which leaves 65 points.
test('keeps the buttons from overlapping the card in a short window', () => {
  const { cardTop, buttonsBottom } = getDeckLayout({ width: 480, height: 600 });
  expect(cardTop - buttonsBottom).toBeGreaterThanOrEqual(56);
});
