import { createElement, type SVGProps } from 'react';
// @ts-expect-error `unstable_createElement` only exists in React Native for Web.
import { type StyleProp, StyleSheet, unstable_createElement, type ViewStyle } from 'react-native';

// Browsers render SVG natively, so the web build omits `react-native-svg`. This makes the bundle smaller and
// the icons faster.
export const Circle = 'circle';
export const G = 'g';
export const Path = 'path';
export const Rect = 'rect';

/** Sets a sans-serif font, because SVG text otherwise uses the browser's default font with serifs. */
export const Text = (props: SVGProps<SVGTextElement>) =>
  createElement('text', { fontFamily: 'sans-serif', ...props });

interface SvgProps extends Omit<SVGProps<SVGSVGElement>, 'style'> {
  style?: StyleProp<ViewStyle>;
}

export const Svg = ({ style, ...props }: SvgProps) =>
  unstable_createElement('svg', { ...props, style: StyleSheet.flatten(style) });
