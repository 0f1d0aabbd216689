import type { ViewStyle } from 'react-native';

const EDGES = ['top', 'bottom', 'left', 'right'] as const;
const POSITION_WORDS: string[] = [...EDGES, 'middle', 'center'];
/** Half the width of the favourite button's touch area. */
const HALF_BUTTON_SIZE = 22;

/**
 * Returns the style that positions the favourite button on the image. `position` names up to two edges, such
 * as "right|top", and `offset` is the distance from them.
 */
export function getFavouritePosition(position = 'right|top', offset = -5): ViewStyle {
  const validWords = position.split(/[\s|,/\-_:]/).filter((word) => POSITION_WORDS.includes(word));
  const words = [...new Set(validWords)].slice(0, 2);
  if (!words.length) return { top: offset, right: offset };

  const edgeOffsets: ViewStyle = Object.fromEntries(
    EDGES.filter((edge) => words.includes(edge)).map((edge) => [edge, offset]),
  );
  if (!words.includes('middle') && !words.includes('center')) return edgeOffsets;
  const isAtTopOrBottom = words.includes('top') || words.includes('bottom');
  const isAtSide = words.includes('left') || words.includes('right');
  return {
    ...edgeOffsets,
    ...(!isAtSide && { left: '50%', marginLeft: -HALF_BUTTON_SIZE }),
    ...(!isAtTopOrBottom && { top: '50%', marginTop: -HALF_BUTTON_SIZE }),
  };
}
