export { CAPPED_FONT_SCALE, Text, type TextProps } from './Text';
