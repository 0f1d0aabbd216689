import { color, hexToRgba, styleFactory } from '@/theme';

export default styleFactory(() => ({
  box: { overflow: 'hidden' },
  bar: { position: 'absolute', backgroundColor: hexToRgba(color('line'), 0.55) },
}));
