import { color } from '@/theme';

/** Returns the style of the `rounded` tag, which highlights the important details of a payment text. */
export const getInfoBoxStyle = () =>
  ({
    padding: 15,
    marginBottom: 20,
    borderRadius: 4,
    lineHeight: 20,
    textAlign: 'center',
    backgroundColor: color('dialog.info.background'),
  }) as const;
