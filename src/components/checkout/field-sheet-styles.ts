import { createStyleFactory } from '@/theme';

/** Styles for the sheets that have a single field and a button, such as the one for promo codes. */
export const fieldSheetStyles = createStyleFactory(() => ({
  content: { padding: 16 },
  footer: { borderTopWidth: 0, paddingTop: 0 },
}));
