import { cardStyleOf, fillOf, layoutOf, moveOf, REST } from './deck-rules';

const size = { width: 400, height: 800 };

test.each([
  [200, null],
  [201, 'like'],
  [-200, null],
  [-201, 'dislike'],
])('a card let go at %i: %s', (dx, move) => {
  expect(moveOf(dx, size.width)).toBe(move);
});

test('a drag tilts the top card, brings up the next one and fills one button', () => {
  const pose = { ...REST, x: -100, y: 30 };
  expect(cardStyleOf(0, pose, size).transform).toEqual([
    { rotate: '-5deg' },
    { translateX: -100 },
    { translateY: 30 },
    { scale: 1 },
  ]);
  expect([-1, 0, 1, 2].map((depth) => cardStyleOf(depth, pose, size).opacity)).toEqual([0, 1, 0.5, 0]);
  expect([fillOf('dislike', -100, 400), fillOf('like', -100, 400), fillOf('like', 900, 400)]).toEqual([
    0.5, 0, 1,
  ]);
});

test('an undo ends with the card before exactly where the top card lies', () => {
  expect(cardStyleOf(-1, { ...REST, undo: 1 }, size)).toEqual(cardStyleOf(0, REST, size));
});

test('in a low window the buttons stay clear of the card', () => {
  const { top, buttons } = layoutOf({ width: 480, height: 600 });
  expect(top - buttons).toBeGreaterThanOrEqual(56);
});
