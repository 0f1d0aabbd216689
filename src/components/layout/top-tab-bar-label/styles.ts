import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(({ focused }: { focused: boolean }) => ({
  label: {
    marginHorizontal: 3,
    fontSize: 16,
    textAlign: 'center',
    color: color(focused ? 'topTabBar.label.active' : 'topTabBar.label.inactive'),
    ...(focused && { fontWeight: 'bold' }),
  },
}));
