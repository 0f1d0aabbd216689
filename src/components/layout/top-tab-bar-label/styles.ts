import { color, styleFactory } from '@/theme';

export default styleFactory(({ focused }: { focused: boolean }) => ({
  label: {
    marginHorizontal: 3,
    fontSize: 16,
    textAlign: 'center',
    color: color(focused ? 'topTabBar.label.active' : 'topTabBar.label.inactive'),
    ...(focused && { fontWeight: 'bold' }),
  },
}));
