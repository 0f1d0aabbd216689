import type { LucideIconData } from 'lucide-react-native';
import { createElement, type ElementType, type ReactElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { color } from '../theme-const';
import { Circle, Path, Rect, Svg } from './shapes';

export type SpriteProps = { style?: StyleProp<TextStyle>; width?: number; height?: number };

/** Renders an icon. Must not call any hook except `use`, because `Icon` calls sprites as plain functions. */
export type Sprite = (props: SpriteProps) => ReactElement;

function resolveStyle({ style, width, height }: SpriteProps, defaultWidth: number, defaultHeight: number) {
  const {
    color: tint,
    width: styleWidth,
    height: styleHeight,
    ...otherStyles
  } = StyleSheet.flatten(style) ?? {};
  const requestedWidth = width || (typeof styleWidth === 'number' && styleWidth) || 0;
  const requestedHeight = height || (typeof styleHeight === 'number' && styleHeight) || 0;
  return {
    tint: typeof tint === 'string' ? tint : (color('text') ?? '#282828'),
    svgProps: {
      width:
        requestedWidth || (requestedHeight ? (requestedHeight * defaultWidth) / defaultHeight : defaultWidth),
      height:
        requestedHeight || (requestedWidth ? (requestedWidth * defaultHeight) / defaultWidth : defaultHeight),
      style: [otherStyles],
    },
  };
}

type LineIconOptions = {
  /** Default width and height. */
  size?: number;
  /** Stroke width in points, at the default size. */
  weight?: number;
  /**
   * Margin to crop from each side of the 24-unit view box. Small icons need this, because their shapes would
   * otherwise fill only the centre of the icon.
   */
  crop?: number;
  /** Opacity of a fill in the icon's own colour. */
  fill?: number;
  /** Opacity of a black fill, which keeps light icons visible on any photo. */
  shade?: number;
};

const SHAPE_COMPONENTS: Record<string, ElementType> = { circle: Circle, path: Path, rect: Rect };

/** Creates an icon from the icon library. Loads the icon's data when the icon is first rendered. */
export function createLineIcon(
  getIconData: () => LucideIconData,
  { size = 24, weight = 1.75, crop = 0, fill = 0, shade = 0 }: LineIconOptions = {},
): Sprite {
  const viewSize = 24 - 2 * crop;
  // The shapes inherit their colours from `Svg`, so all renders can share the same elements.
  let shapes: ReactNode;
  return (props) => {
    shapes ??= getIconData().node.map(([name, attributes]) =>
      createElement(SHAPE_COMPONENTS[name]!, attributes),
    );
    const { tint, svgProps } = resolveStyle(props, size, size);
    return (
      <Svg
        {...svgProps}
        viewBox={`${crop} ${crop} ${viewSize} ${viewSize}`}
        stroke={tint}
        strokeWidth={(weight * viewSize) / size}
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

/**
 * Creates a sprite from our own shapes. `renderShapes` receives the `color` of the sprite's style, or the
 * theme's text colour if the style has none.
 */
export function createSprite(
  width: number,
  height: number,
  renderShapes: (tint: string) => ReactNode,
): Sprite {
  return (props) => {
    const { tint, svgProps } = resolveStyle(props, width, height);
    return (
      <Svg {...svgProps} viewBox={`0 0 ${width} ${height}`} fill="none" aria-hidden>
        {renderShapes(tint)}
      </Svg>
    );
  };
}
