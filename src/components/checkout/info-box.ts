import { color } from '@/theme';

/** Returns the style for our custom HTML tag `<rounded>`, which highlights important payment details. */
export const getInfoBoxStyle = () =>
  ({
    padding: 15,
    marginBottom: 20,
    borderRadius: 4,
    lineHeight: 20,
    textAlign: 'center',
    backgroundColor: color('dialog.info.background'),
  }) as const;
