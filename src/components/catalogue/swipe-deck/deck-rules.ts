export type Move = 'like' | 'dislike' | 'undo';

/** The deck's animated state: the top card's displacement, and how far the card before it has come back (0 to 1). */
export interface Pose {
  x: number;
  y: number;
  undo: number;
}

export interface Size {
  width: number;
  height: number;
}

export const REST: Pose = { x: 0, y: 0, undo: 0 };
export const MOVE_DURATION = 250;
/** A finger that has moved less has tapped. */
export const TAP_DISTANCE = 4;

/** What a release at this displacement means; nothing when the card goes back. */
export function moveOf(dx: number, width: number): Move | null {
  'worklet';
  if (Math.abs(dx) <= width / 2) return null;
  return dx > 0 ? 'like' : 'dislike';
}

/** Where a move ends. A card that is thrown keeps the height at which it was let go. */
export function targetOf(move: Move, y: number, width: number): Pose {
  'worklet';
  if (move === 'undo') return { x: 0, y: 0, undo: 1 };
  return { x: (move === 'like' ? 1.2 : -1.2) * width, y, undo: 0 };
}

/** From -1, at the threshold of a dislike, to 1 at that of a like. */
function leaning(x: number, width: number) {
  'worklet';
  return Math.min(Math.max(x / (width / 2), -1), 1);
}

/** The opacity of the colour in the like or the dislike button. */
export function fillOf(move: Move, x: number, width: number) {
  'worklet';
  return Math.max(leaning(move === 'like' ? x : -x, width), 0);
}

/** The style of the card `depth` places below the top one; -1 is the one that an undo brings back. */
export function cardStyleOf(depth: number, { x, y, undo }: Pose, { width, height }: Size) {
  'worklet';
  const lean = leaning(x, width);
  // Only the next card fades in: those below it would show through.
  let look = {
    opacity: depth === 1 ? Math.abs(lean) : 0,
    angle: 0,
    x: 0,
    y: 0,
    scale: 0.8 + 0.2 * Math.abs(lean),
  };
  if (depth === 0) look = { opacity: 1, angle: 10 * lean, x, y, scale: 1 };
  if (depth < 0) {
    const back = depth === -1 ? undo : 0;
    look = { opacity: back, angle: 0, x: 0, y: 1.2 * height * (1 - back), scale: 2 - back };
  }
  return {
    opacity: look.opacity,
    transform: [
      { rotate: `${look.angle}deg` },
      { translateX: look.x },
      { translateY: look.y },
      { scale: look.scale },
    ],
  };
}

/** The card's height and the offsets of card and buttons. In a short window the card shrinks to clear the buttons. */
export function layoutOf({ width, height }: Size) {
  const card = Math.min(Math.max(height - 300, 1.2 * width), height - 170);
  const top = (height - card) / 2;
  return { card, top, buttons: (top - 45) / 2 };
}
