/*
 * Styles the footnotes with the `textInfo` color and 20 padding.
 */
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  footnotes: { padding: 20, fontSize: 14, lineHeight: 20, color: color('textInfo') },
}));
