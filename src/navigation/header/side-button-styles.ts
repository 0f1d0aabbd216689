import { color, createStyleFactory, showHitAreaInDevMode } from '@/theme';

export type Offset = Partial<Record<'top' | 'bottom' | 'left' | 'right', unknown>>;

const margin = (value: unknown) => (typeof value === 'number' ? value : undefined);

export default createStyleFactory(({ offset }: { offset?: Offset }) => ({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    marginTop: margin(offset?.top),
    marginBottom: margin(offset?.bottom),
    marginLeft: margin(offset?.left),
    marginRight: margin(offset?.right),
    ...showHitAreaInDevMode(),
  },
  icon: { color: color('app.header.icon') },
  badge: { top: -3, right: -5, backgroundColor: color('headerSideButtonBadge') },
}));
