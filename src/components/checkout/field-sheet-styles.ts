import { createStyleFactory } from '@/theme';

/** For the sheets with one field and one button: promo code, delivery note, redeem code. */
export const fieldSheetStyles = createStyleFactory(() => ({
  content: { padding: 16 },
  footer: { borderTopWidth: 0, paddingTop: 0 },
}));
