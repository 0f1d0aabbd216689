import type { ViewStyle } from 'react-native';

const EDGES = ['top', 'bottom', 'left', 'right'] as const;
const POSITION_WORDS: string[] = [...EDGES, 'middle', 'center'];
/** Half the width of the favourite button's touch area. */
const HALF_BUTTON_SIZE = 22;

/**
 * Returns the style that positions the favourite button on the image. `position` names up to two edges, such
 * as "right|top". `offset` is the distance from these edges in points.
 */
export function getFavouritePosition(position = 'right|top', offset = -5): ViewStyle {
  const validWords = position.split(/[\s|,/\-_:]/).filter((word) => POSITION_WORDS.includes(word));
  const positionWords = [...new Set(validWords)].slice(0, 2);
  if (!positionWords.length) return { top: offset, right: offset };

  const edgeOffsets: ViewStyle = Object.fromEntries(
    EDGES.filter((edge) => positionWords.includes(edge)).map((edge) => [edge, offset]),
  );
  if (!positionWords.includes('middle') && !positionWords.includes('center')) return edgeOffsets;
  const isAtTopOrBottom = positionWords.includes('top') || positionWords.includes('bottom');
  const isAtSide = positionWords.includes('left') || positionWords.includes('right');
  return {
    ...edgeOffsets,
    ...(!isAtSide && { left: '50%', marginLeft: -HALF_BUTTON_SIZE }),
    ...(!isAtTopOrBottom && { top: '50%', marginTop: -HALF_BUTTON_SIZE }),
  };
}
