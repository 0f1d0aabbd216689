import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { type SpriteName, type SpriteProps, Sprites } from '@/theme/sprites';

export interface IconProps {
  /** A name in the icon set; a name from a setting may not exist there. */
  name?: SpriteName | (string & {});
  style?: StyleProp<TextStyle>;
  width?: number;
  height?: number;
  fallbackName?: SpriteName | (string & {});
}

export function iconExists(name?: string): name is SpriteName {
  return name !== undefined && Object.hasOwn(Sprites, name);
}

export function getIcon(name: string | undefined, style: TextStyle, width?: number, height?: number) {
  if (!iconExists(name)) return null;
  const { width: styleWidth, height: styleHeight, ...rest } = style;
  const props: SpriteProps = { style: rest };
  const wide = width || styleWidth;
  const high = height || styleHeight;
  if (typeof wide === 'number' && wide) props.width = wide;
  if (typeof high === 'number' && high) props.height = high;
  return Sprites[name](props);
}

export function Icon({ name, style, width, height, fallbackName }: IconProps): ReactElement | null {
  const flat = StyleSheet.flatten(style) ?? {};
  return getIcon(name, flat, width, height) ?? getIcon(fallbackName, flat, width, height);
}
