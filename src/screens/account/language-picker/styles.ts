import { color, styleFactory } from '@/theme';

export default styleFactory(() => ({
  footnotes: { padding: 20, fontSize: 14, lineHeight: 20, color: color('textInfo') },
}));
