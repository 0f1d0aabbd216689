import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  toolbarButton: { flexGrow: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', padding: 4 },
  text: { fontFamily: ThemeConst.fontFamilyButton, color: color('list.toolbar.text') },
  filterBadge: {
    position: 'absolute',
    right: -3,
    top: 10,
    width: 5,
    height: 5,
    borderRadius: 3,
    backgroundColor: color('badge.background'),
  },
  iconBox: { width: 16, height: 16, marginLeft: 8, alignItems: 'center', justifyContent: 'center' },
  icon: { color: color('list.toolbar.icon') },
  readMore: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    marginLeft: 20,
    marginBottom: 10,
  },
  readMoreText: {
    marginLeft: 10,
    fontSize: 14,
    lineHeight: 21,
    letterSpacing: 0.5,
    color: color('text'),
  },
}));
