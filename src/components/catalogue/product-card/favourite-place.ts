import type { ViewStyle } from 'react-native';

const EDGES = ['top', 'bottom', 'left', 'right'] as const;
const WORDS: string[] = [...EDGES, 'middle', 'center'];
/** Half of the heart's touch area. */
const HALF = 22;

/** The heart's position on the image, from a text such as "right|top" and an offset from those edges. */
export function favouritePlace(position = 'right|top', offset = -5): ViewStyle {
  const named = position.split(/[\s|,/\-_:]/).filter((word) => WORDS.includes(word));
  const words = [...new Set(named)].slice(0, 2);
  if (!words.length) return { top: offset, right: offset };

  const place: ViewStyle = Object.fromEntries(
    EDGES.filter((edge) => words.includes(edge)).map((edge) => [edge, offset]),
  );
  if (!words.includes('middle') && !words.includes('center')) return place;
  const isAtTopOrBottom = words.includes('top') || words.includes('bottom');
  const isAtSide = words.includes('left') || words.includes('right');
  return {
    ...place,
    ...(!isAtSide && { left: '50%', marginLeft: -HALF }),
    ...(!isAtTopOrBottom && { top: '50%', marginTop: -HALF }),
  };
}
