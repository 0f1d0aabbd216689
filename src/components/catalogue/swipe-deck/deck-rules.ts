export type Move = 'like' | 'dislike' | 'undo';

/** The deck's animated state: the top card's offset, and the progress of an undo from 0 to 1. */
export interface Pose {
  x: number;
  y: number;
  undoProgress: number;
}

export interface Size {
  width: number;
  height: number;
}

export const REST_POSE: Pose = { x: 0, y: 0, undoProgress: 0 };
export const MOVE_DURATION = 250;
/** The distance in points from which a touch counts as a drag instead of a tap. */
export const MIN_DRAG_DISTANCE = 4;

/**
 * Returns the move for a card that is released at the horizontal offset `dx`, or null if the card springs
 * back.
 */
export function getMove(dx: number, width: number): Move | null {
  'worklet';
  if (Math.abs(dx) <= width / 2) return null;
  return dx > 0 ? 'like' : 'dislike';
}

/** Returns the deck's pose at the end of a move. A swiped card keeps its vertical offset. */
export function getTargetPose(move: Move, y: number, width: number): Pose {
  'worklet';
  if (move === 'undo') return { x: 0, y: 0, undoProgress: 1 };
  return { x: (move === 'like' ? 1.2 : -1.2) * width, y, undoProgress: 0 };
}

/** Returns how far the card has been swiped, from -1 for a dislike to 1 for a like. */
function getSwipeProgress(x: number, width: number) {
  'worklet';
  return Math.min(Math.max(x / (width / 2), -1), 1);
}

/** Returns the opacity of the like or dislike button's fill colour, which increases during a swipe. */
export function getButtonFillOpacity(move: Move, x: number, width: number) {
  'worklet';
  return Math.max(getSwipeProgress(move === 'like' ? x : -x, width), 0);
}

/**
 * Returns a card's style. `depth` is 0 for the top card, 1 for the next card, and -1 for the previous card,
 * which an undo brings back.
 */
export function getCardStyle(depth: number, { x, y, undoProgress }: Pose, { width, height }: Size) {
  'worklet';
  const swipeProgress = getSwipeProgress(x, width);
  // Hide all cards below the next card. Otherwise, they would show through while the next card fades in.
  let cardState = {
    opacity: depth === 1 ? Math.abs(swipeProgress) : 0,
    angle: 0,
    x: 0,
    y: 0,
    scale: 0.8 + 0.2 * Math.abs(swipeProgress),
  };
  if (depth === 0) cardState = { opacity: 1, angle: 10 * swipeProgress, x, y, scale: 1 };
  if (depth < 0) {
    const returnProgress = depth === -1 ? undoProgress : 0;
    cardState = {
      opacity: returnProgress,
      angle: 0,
      x: 0,
      y: 1.2 * height * (1 - returnProgress),
      scale: 2 - returnProgress,
    };
  }
  return {
    opacity: cardState.opacity,
    transform: [
      { rotate: `${cardState.angle}deg` },
      { translateX: cardState.x },
      { translateY: cardState.y },
      { scale: cardState.scale },
    ],
  };
}

/**
 * Returns the card's height, its distance from the top and the buttons' distance from the bottom. In a short
 * window, the card shrinks to make room for the buttons.
 */
export function getDeckLayout({ width, height }: Size) {
  const cardHeight = Math.min(Math.max(height - 300, 1.2 * width), height - 170);
  const cardTop = (height - cardHeight) / 2;
  return { cardHeight, cardTop, buttonsBottom: (cardTop - 45) / 2 };
}
