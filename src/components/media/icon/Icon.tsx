/*
 * Draws an icon from the `Sprites` table by name. `Icon` flattens its style and passes it to
 * `getIcon`, which takes the size out of the style and calls the sprite function, or returns
 * `null` for an unknown name.
 */
import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { type SpriteName, type SpriteProps, Sprites } from '@/theme/sprites';

export interface IconProps {
  /** The name of an icon. Names that come from settings may not exist in the icon set. */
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
  const { width: styleWidth, height: styleHeight, ...otherStyles } = style;
  const props: SpriteProps = { style: otherStyles };
  // `||` makes a width of 0 fall back to the style. A size such as "50%" is then left out, since
  // only numbers are passed on.
  const iconWidth = width || styleWidth;
  const iconHeight = height || styleHeight;
  if (typeof iconWidth === 'number' && iconWidth) props.width = iconWidth;
  if (typeof iconHeight === 'number' && iconHeight) props.height = iconHeight;
  return Sprites[name](props);
}

export function Icon({ name, style, width, height, fallbackName }: IconProps): ReactElement | null {
  const flatStyle = StyleSheet.flatten(style) ?? {};
  // The fallback gets the same style and size as the icon it replaces.
  return getIcon(name, flatStyle, width, height) ?? getIcon(fallbackName, flatStyle, width, height);
}
