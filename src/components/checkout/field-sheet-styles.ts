import { createStyleFactory } from '@/theme';

/** Styles for bottom sheets with a single field and a button, such as the delivery note sheet. */
export const fieldSheetStyles = createStyleFactory(() => ({
  content: { padding: 16 },
  footer: { borderTopWidth: 0, paddingTop: 0 },
}));
