import { color } from '@/theme';

/** The look of the `rounded` tag, in which the texts around a payment set off their facts. */
export const getInfoBoxStyle = () =>
  ({
    padding: 15,
    marginBottom: 20,
    borderRadius: 4,
    lineHeight: 20,
    textAlign: 'center',
    backgroundColor: color('dialog.info.background'),
  }) as const;
