import type { LucideIconData } from 'lucide-react-native';
import { createElement, type ElementType, type ReactElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { color } from '../theme-const';
import { Circle, Path, Rect, Svg } from './shapes';

export type SpriteProps = { style?: StyleProp<TextStyle>; width?: number; height?: number };

/** Works as a component or as a plain function call, since it uses no order-dependent hook. */
export type Sprite = (props: SpriteProps) => ReactElement;

function measure({ style, width, height }: SpriteProps, ownWidth: number, ownHeight: number) {
  const { color: tint, width: styleWidth, height: styleHeight, ...box } = StyleSheet.flatten(style) ?? {};
  const wide = width || (typeof styleWidth === 'number' && styleWidth) || 0;
  const high = height || (typeof styleHeight === 'number' && styleHeight) || 0;
  return {
    tint: typeof tint === 'string' ? tint : (color('text') ?? '#282828'),
    frame: {
      width: wide || (high ? (high * ownWidth) / ownHeight : ownWidth),
      height: high || (wide ? (wide * ownHeight) / ownWidth : ownHeight),
      style: [box],
    },
  };
}

type LineOptions = {
  /** Its size when none is asked for. */
  size?: number;
  /** How thick its lines are at that size, in points. */
  weight?: number;
  /** Crops the empty margin, in units of the 24-unit view box, so that small icons fill their size. */
  crop?: number;
  /** How strongly the shape is filled with its own colour. */
  fill?: number;
  /** How strongly the shape is darkened, so that its light lines show on any picture. */
  shade?: number;
};

const SHAPES: Record<string, ElementType> = { circle: Circle, path: Path, rect: Rect };

/** A line icon of the library, whose module runs when the icon is first rendered. */
export function line(
  icon: () => LucideIconData,
  { size = 24, weight = 1.75, crop = 0, fill = 0, shade = 0 }: LineOptions = {},
): Sprite {
  const view = 24 - 2 * crop;
  // They inherit their colours from the parent, so they can be created once.
  let shapes: ReactNode;
  return (props) => {
    shapes ??= icon().node.map(([name, attributes]) => createElement(SHAPES[name]!, attributes));
    const { tint, frame } = measure(props, size, size);
    return (
      <Svg
        {...frame}
        viewBox={`${crop} ${crop} ${view} ${view}`}
        stroke={tint}
        strokeWidth={(weight * view) / size}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill={shade ? '#000000' : fill ? tint : 'none'}
        fillOpacity={shade || fill || 1}
        aria-hidden
      >
        {shapes}
      </Svg>
    );
  };
}

/** One of our own icons, rendered in the given colour. */
export function drawing(width: number, height: number, draw: (tint: string) => ReactNode): Sprite {
  return (props) => {
    const { tint, frame } = measure(props, width, height);
    return (
      <Svg {...frame} viewBox={`0 0 ${width} ${height}`} fill="none" aria-hidden>
        {draw(tint)}
      </Svg>
    );
  };
}
