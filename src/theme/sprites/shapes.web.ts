import { createElement, type SVGProps } from 'react';
// @ts-expect-error Only React Native for Web has the second.
import { type StyleProp, StyleSheet, unstable_createElement, type ViewStyle } from 'react-native';

// A browser renders SVG natively; leaving out the library makes the first page and each icon lighter.
export const Circle = 'circle';
export const G = 'g';
export const Path = 'path';
export const Rect = 'rect';

/** Without a font of its own it would have the browser's, with serifs. */
export const Text = (props: SVGProps<SVGTextElement>) =>
  createElement('text', { fontFamily: 'sans-serif', ...props });

interface DrawingProps extends Omit<SVGProps<SVGSVGElement>, 'style'> {
  style?: StyleProp<ViewStyle>;
}

export const Svg = ({ style, ...props }: DrawingProps) =>
  unstable_createElement('svg', { ...props, style: StyleSheet.flatten(style) });
