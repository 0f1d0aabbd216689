/*
 * Styles the side button, its icon and its badge, with margins that the caller can shift through
 * `offset`.
 */
import { color, createStyleFactory, showHitAreaInDevMode } from '@/theme';

export type ButtonOffset = Partial<Record<'top' | 'bottom' | 'left' | 'right', unknown>>;

/**
 * Offsets are untyped, so 12 becomes a margin of 12, but the string `'12'` sets none.
 */
const toMargin = (value: unknown) => (typeof value === 'number' ? value : undefined);

export default createStyleFactory(({ offset }: { offset?: ButtonOffset }) => ({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    marginTop: toMargin(offset?.top),
    marginBottom: toMargin(offset?.bottom),
    marginLeft: toMargin(offset?.left),
    marginRight: toMargin(offset?.right),
    ...showHitAreaInDevMode(),
  },
  icon: { color: color('app.header.icon') },
  badge: { top: -3, right: -5, backgroundColor: color('headerSideButtonBadge') },
}));
